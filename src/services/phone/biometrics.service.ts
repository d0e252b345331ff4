import { inject, Service } from '@angular/core';
import type { AvailableResult } from '@capgo/capacitor-native-biometric';
import { EnvironmentService } from '@core/settings/environment.service';
import { IsApp } from '@core/settings/tokens';
import { PhonePlugins } from './phone-plugins';

export interface BiometricCredentials {
  username: string;
  password: string;
}

/** Kinds of check that need no sensor: none at all, and the lock of the screen. */
const WITHOUT_SENSOR = [0, 7];

const NOT_RECOGNISED = '10';

const PROMPT = {
  reason: 'Para login facilitado',
  title: 'Login com biometria',
  subtitle: 'Confirme a biometria para entrar',
  negativeButtonText: 'Cancelar',
  // Android counts within the prompt, and gives up after the first try unless told otherwise.
  maxAttempts: 5,
};

/** The customer's user name and password in the phone's own safe, behind a finger or a face. */
@Service()
export class BiometricsService {
  private readonly biometrics = inject(PhonePlugins).biometrics;
  private readonly environmentService = inject(EnvironmentService);
  private readonly isApp = inject(IsApp);

  isAvailable() {
    return this.check(({ isAvailable }) => isAvailable);
  }

  /** The phone has a sensor, and knows no finger or face yet. */
  isAvailableButNotSet() {
    return this.check(
      ({ isAvailable, biometryType }) => !isAvailable && !WITHOUT_SENSOR.includes(biometryType),
    );
  }

  async login(): Promise<BiometricCredentials | undefined> {
    return (await this.isAvailable()) ? this.verifyIdentify() : undefined;
  }

  /** Asks again as long as the finger or face is not recognised. */
  async verifyIdentify(): Promise<BiometricCredentials | undefined> {
    const credentials = await this.getCredentials();
    if (!credentials) return undefined;
    try {
      await this.biometrics.verifyIdentity(PROMPT);
      return credentials;
    } catch (error) {
      const { code } = error as { code?: string };
      return code === NOT_RECOGNISED ? this.verifyIdentify() : undefined;
    }
  }

  async getCredentials(): Promise<BiometricCredentials | undefined> {
    if (!(await this.isAvailable())) return undefined;
    return this.biometrics.getCredentials(this.server()).catch(() => undefined);
  }

  /** Takes the place of the pair stored before. */
  setCredentials(username: string, password: string) {
    return this.done(async () => {
      // An iPhone would keep a pair for each user name, and answer with any of them.
      await this.biometrics.deleteCredentials(this.server());
      await this.biometrics.setCredentials({ ...this.server(), username, password });
    });
  }

  deleteCredentials() {
    return this.done(() => this.biometrics.deleteCredentials(this.server()));
  }

  private server() {
    return { server: this.environmentService.getHost() };
  }

  private async check(decide: (result: AvailableResult) => boolean) {
    return this.isApp && this.biometrics.isAvailable().then(decide, () => false);
  }

  private async done(change: () => Promise<void>) {
    if (!(await this.isAvailable())) return false;
    return change().then(
      () => true,
      () => false,
    );
  }
}
