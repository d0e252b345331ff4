/*
 * Runs scans against a fake camera and checks that the shop comes back however a scan ends: with a
 * code, by leaving, or by a failure. The plugin's events are sent by hand, once the camera was
 * told to start.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { DialogService } from '@ui/dialog/dialog.service';
import { eventually } from '../../testing/eventually';
import { pluginEvents } from '../../testing/plugin-events';
import { browserPlugins } from './browser-plugins';
import { CodeScannerService } from './code-scanner.service';
import { PhonePlugins } from './phone-plugins';

describe('CodeScannerService', () => {
  const events = pluginEvents();
  const perguntar = vi.fn();
  let scanner: PhonePlugins['scanner'];
  let service: CodeScannerService;

  beforeEach(() => {
    const plugins = browserPlugins();
    scanner = {
      ...plugins.scanner,
      ...events,
      // The browser's plugins answer false here, which would end each scan before the permission
      // is looked at. With `prompt` and then `granted` below, a scan also passes through the
      // request.
      isSupported: async () => ({ supported: true }),
      checkPermissions: vi.fn().mockResolvedValue({ camera: 'prompt' }),
      requestPermissions: vi.fn().mockResolvedValue({ camera: 'granted' }),
      openSettings: vi.fn(),
      startScan: vi.fn().mockResolvedValue(undefined),
      stopScan: vi.fn().mockResolvedValue(undefined),
    };
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        { provide: PhonePlugins, useValue: { ...plugins, scanner } },
        { provide: DialogService, useValue: { perguntar } },
      ],
    });
    service = TestBed.inject(CodeScannerService);
  });

  // Several awaits lie between the call and the start of the camera. The service adds its
  // listeners before it calls `startScan`, so from then on an event finds them.
  const cameraIsOn = () => eventually(() => expect(scanner.startScan).toHaveBeenCalled());

  // The steps are functions because `service` exists only once `beforeEach` has run.
  it.each([
    ['a code', () => events.send('barcodesScanned', { barcodes: [{ rawValue: '789' }] }), '789'],
    ['the back button', () => void service.exitScan(), undefined],
    ['a link', () => void TestBed.inject(Router).navigateByUrl('/'), undefined],
    ['a failure of the camera', () => events.send('scanError', { message: 'broken' }), 'broken'],
  ])('shows the shop again after %s', async (_, happens, expected) => {
    // Turns a failure into its message, so that one comparison serves all rows: `789`, undefined
    // or `broken`.
    const read = service.scanBarcode().catch((error: Error) => error.message);
    await cameraIsOn();
    expect(service.isScanning()).toBe(true);
    happens();
    expect(await read).toBe(expected);
    // Holds at once, since the scan settles only after its cleanup was awaited.
    expect(service.isScanning()).toBe(false);
    expect(scanner.stopScan).toHaveBeenCalled();
  });

  it('shows the shop again when the camera does not start', async () => {
    // The rejected start must fail the scan and still let the cleanup take the class off the body.
    vi.mocked(scanner.startScan).mockRejectedValue(new Error('busy'));
    await expect(service.scanQRCode()).rejects.toThrow('busy');
    expect(service.isScanning()).toBe(false);
  });

  it('leads to the settings of a phone that refuses the camera, and reads nothing', async () => {
    // `denied` skips the request and goes straight to the dialog. The scan doesn't wait for that
    // dialog, hence the `eventually` below.
    vi.mocked(scanner.checkPermissions).mockResolvedValue({ camera: 'denied' });
    perguntar.mockResolvedValue('sim');
    expect(await service.scanBarcode()).toBeUndefined();
    await eventually(() => expect(scanner.openSettings).toHaveBeenCalled());
    expect(scanner.startScan).not.toHaveBeenCalled();
  });
});
