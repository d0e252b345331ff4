/*
 * Runs the dialogs that follow a login by password and acts on their answers by storing
 * credentials or navigating. After a success, the credentials in the biometric store are compared
 * with those just used. After a failure, the error's body decides between a new password for a
 * partner's customer and an explanation with a way to support. The answers acted upon are 'sim'
 * and 'nao'; anything else leaves things as they are.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { ApiErrorMessages } from '@core/failures/api-error-messages';
import { Failure, getFailureMessage, Refusal, semResposta } from '@core/failures/failure';
import { texto } from '@core/html/texto';
import { LayoutUtilsService } from '@core/layout/layout-utils.service';
import { LinkInternoUtils } from '@core/navigation/link-interno-utils';
import type { LoginRequest } from '@core/records/cliente';
import type { ApiResponse } from '@core/records/comum';
import { BiometricsService } from '@services/phone/biometrics.service';
import { DialogService } from '@ui/dialog/dialog.service';

/** What the customer is asked or told after a login by password. */
@Service()
export class LoginDialogsService {
  private readonly dialogService = inject(DialogService);
  private readonly router = inject(Router);
  private readonly layoutUtils = inject(LayoutUtilsService);
  private readonly biometricsService = inject(BiometricsService);

  /** Offers the login by fingerprint or face to whoever has just logged in without it. */
  async salvarBiometria({ usuario, password }: LoginRequest) {
    const stored = await this.biometricsService.getCredentials();
    // For the user already stored there is no question: the same password needs nothing, and a
    // changed one replaces the old, with which the login by biometrics would send an outdated
    // password.
    if (stored?.username === usuario) {
      if (stored.password === password) return;
      await this.biometricsService.setCredentials(usuario, password);
    } else if (await this.biometricsService.isAvailable()) {
      // Also reached when another user is stored: with ana's credentials there and bia logging in,
      // bia is asked, and her answer decides what becomes of the stored ones.
      await this.offerBiometrics(usuario, password);
    } else if (await this.biometricsService.isAvailableButNotSet()) {
      // Only informs, since the device has no biometrics registered yet. The answer isn't read and
      // nothing is stored.
      await this.dialogService.perguntar({
        title: 'Login com biometria disponível',
        subTitle:
          'Nesse app temos login por biometria. Caso deseje utilizar, por favor cadastre sua biometria em seu aparelho.',
        buttonConfirmText: 'Ok',
      });
    }
  }

  async showFailure(failure: Failure) {
    const parceiro = getMarketplace(failure);
    await (parceiro ? this.askNewPassword(parceiro) : this.explain(failure));
  }

  /** No answer is no refusal: what was sent may have been done, and then the login works. */
  async oferecerLogin(subTitle: string) {
    const answer = await this.dialogService.perguntar({
      title: 'A loja não respondeu',
      subTitle,
      buttonConfirmText: 'Ir para o login',
      buttonCancelText: 'Voltar',
    });
    if (answer === 'sim') await this.router.navigateByUrl('/login');
  }

  private async offerBiometrics(usuario: string, password: string) {
    const answer = await this.dialogService.perguntar({
      title: 'Login com biometria',
      subTitle: 'Deseja habilitar o login com biometria para esta conta?',
      buttonConfirmText: 'Sim',
      buttonCancelText: 'Não',
    });
    if (answer === 'sim') await this.biometricsService.setCredentials(usuario, password);
    // A refusal removes whatever is stored, even from another account. Closing the dialog without
    // an answer removes nothing.
    if (answer === 'nao') await this.biometricsService.deleteCredentials();
  }

  /** Customers of a partner have an account here, but no password yet. */
  private async askNewPassword(parceiro: string) {
    const answer = await this.dialogService.perguntar({
      title: 'Criar Senha',
      subTitle: texto`Prezado(a), você já tem cadastro conosco  pelo nosso parceiro ${parceiro}. Para prosseguir, redefina sua senha para uso nesta plataforma.`,
      buttonConfirmText: 'Redefinir Senha',
    });
    if (answer === 'sim') await this.router.navigateByUrl('/clientes/redefinirSenha');
  }

  /** A refusal other than that of a wrong password speaks for itself. */
  private async explain(failure: Failure) {
    const isWrongPassword = ApiErrorMessages.getApiError(failure).errorCode === 'AUTH_FAIL';
    // Without an answer, or with a wrong password, no reason is taken from the failure, and title
    // and message both come from its own entry. Any other refusal shows its own message under the
    // title of the 'NO_INITIAL_JWT' entry.
    const reason = semResposta(failure) || isWrongPassword ? '' : getFailureMessage(failure);
    const { title, message } = ApiErrorMessages.getApiError(reason ? 'NO_INITIAL_JWT' : failure);
    const answer = await this.dialogService.perguntar({
      title,
      subTitle: reason ? texto`${reason}` : message,
      buttonConfirmText: 'Tentar novamente',
      buttonCancelText: isWrongPassword ? '' : 'Contatar suporte',
    });
    // 'nao' stands for the second button, which here means contacting support. The link depends on
    // the layout, desktop or not.
    if (answer === 'nao') {
      await this.router.navigateByUrl(
        LinkInternoUtils.getLinkInterno('pag_fale_conosco', this.layoutUtils.isDesktop()),
      );
    }
  }
}

function getMarketplace(failure: Failure) {
  // A Refusal holds `error` itself, while other failures hold the response's body one level
  // deeper, and that may be null.
  const body =
    failure instanceof Refusal ? failure : (failure.error as Partial<ApiResponse> | null);
  const error = body?.error;
  // An error given as text names no partner. Without a partner's name `showFailure` goes on to
  // `explain`.
  return typeof error === 'object' ? String(error.marketplace ?? '') : '';
}
