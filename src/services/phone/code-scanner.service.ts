import { DOCUMENT, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { BarcodeFormat } from '@capacitor-mlkit/barcode-scanning';
import { DialogService } from '@ui/dialog/dialog.service';
import { PhonePlugins } from './phone-plugins';

/** On the body while a code is being scanned; the screens are hidden, for the camera is behind them. */
const SCANNER_ACTIVE = 'scanner-active';

const BARCODES = ['EAN_8', 'EAN_13', 'CODE_39', 'CODE_93', 'CODE_128'] as BarcodeFormat[];
const QR_CODES = ['QR_CODE'] as BarcodeFormat[];

/** Reads codes with the phone's camera, which shows its picture behind the program. */
@Service()
export class CodeScannerService {
  private readonly scanner = inject(PhonePlugins).scanner;
  private readonly dialogService = inject(DialogService);
  private readonly router = inject(Router);
  private readonly body = inject(DOCUMENT).body;
  /** Ends the scan under way with nothing read. */
  private giveUp?: () => void;
  private started?: Promise<unknown>;

  /** Answers nothing when the customer left, or may not use the camera; fails when the scan does. */
  scanBarcode() {
    return this.scan(BARCODES);
  }

  scanQRCode() {
    return this.scan(QR_CODES);
  }

  isScanning() {
    return this.body.classList.contains(SCANNER_ACTIVE);
  }

  async exitScan() {
    this.body.classList.remove(SCANNER_ACTIVE);
    this.giveUp?.();
    // A camera that is still starting would miss the order to stop.
    await this.started;
    await this.scanner.removeAllListeners();
    await this.scanner.stopScan();
  }

  async prepareScan() {
    const { supported } = await this.scanner.isSupported();
    if (supported && (await this.checkPermission())) this.body.classList.add(SCANNER_ACTIVE);
  }

  async checkPermission() {
    let { camera } = await this.scanner.checkPermissions();
    if (camera.startsWith('prompt')) ({ camera } = await this.scanner.requestPermissions());
    if (camera !== 'granted') void this.offerSettings();
    return camera === 'granted';
  }

  private async offerSettings() {
    const answer = await this.dialogService.perguntar({
      title: 'Permissão necessária',
      subTitle: 'Precisamos da sua permissão para usar a câmera para escanear códigos',
      buttonConfirmText: 'Configurações',
    });
    if (answer === 'sim') await this.scanner.openSettings();
  }

  private async scan(formats: BarcodeFormat[]) {
    await this.prepareScan();
    if (!this.isScanning()) return undefined;
    // A link or a notification opens its page in place of the scanner.
    const opened = this.router.events.subscribe(() => this.giveUp?.());
    try {
      return await this.read(formats);
    } finally {
      opened.unsubscribe();
      await this.exitScan();
    }
  }

  private read(formats: BarcodeFormat[]) {
    const { scanner } = this;
    return new Promise<string | undefined>((resolve, reject) => {
      this.giveUp = () => resolve(undefined);
      this.started = Promise.all([
        scanner.addListener('barcodesScanned', ({ barcodes }) => resolve(barcodes[0]?.rawValue)),
        scanner.addListener('scanError', ({ message }) => reject(new Error(message))),
        scanner.startScan({ formats }),
      ]).catch(reject);
    });
  }
}
