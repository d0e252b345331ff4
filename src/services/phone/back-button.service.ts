import { Location } from '@angular/common';
import { DOCUMENT, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { DialogService } from '@ui/dialog/dialog.service';
import { ModalService } from '@ui/modal/modal.service';
import { PageService } from '@ui/page/page.service';
import { CodeScannerService } from './code-scanner.service';
import { PhonePlugins } from './phone-plugins';

/** Screens from which the button leaves the app. */
const HOME_SCREENS = ['/home', '/loja'];

/** Android's back button closes what is on top before it leaves a screen. */
@Service()
export class BackButtonService {
  private readonly app = inject(PhonePlugins).app;
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly modalService = inject(ModalService);
  private readonly dialogService = inject(DialogService);
  private readonly pageService = inject(PageService);
  private readonly codeScannerService = inject(CodeScannerService);
  private readonly document = inject(DOCUMENT);
  private readonly routeHandler = new Map<string, () => void>();

  registerListener() {
    void this.app.addListener('backButton', () => this.onBackButton());
  }

  /** One press does one thing. */
  onBackButton() {
    const path = this.getCurrentRoute();
    if (this.codeScannerService.isScanning()) void this.codeScannerService.exitScan();
    else if (this.dialogService.isOpened()) this.dialogService.clearIfAllowed();
    else if (this.modalService.isOpened()) void this.modalService.clearIfAllowed();
    else if (this.pageService.isOpened()) this.pageService.closePage();
    else if (this.isCovered()) return;
    else if (HOME_SCREENS.includes(path)) void this.app.exitApp();
    else if (this.routeHandler.has(path)) this.routeHandler.get(path)?.();
    else this.location.back();
  }

  /** While the shop is loading or offline, no press leads to another page. */
  private isCovered() {
    return !!this.document.querySelector('.orv-container[inert]');
  }

  /** Without the query. */
  getCurrentRoute() {
    return this.router.url.split('?')[0];
  }

  /** The handler acts in place of a step back while exactly this path is shown. */
  addRouteHandler(path: string, handler: () => void) {
    this.routeHandler.set(path, handler);
  }

  removeRouteHandler(path: string) {
    this.routeHandler.delete(path);
  }
}
