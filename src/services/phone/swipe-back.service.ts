import { inject, Service } from '@angular/core';
import { Plataforma } from '@core/enums';
import { PhonePlugins } from './phone-plugins';

/** Whether a finger from the left edge leads back, on the phones that know that. */
@Service()
export class SwipeBackService {
  private readonly plugins = inject(PhonePlugins);

  allow(allowed: boolean) {
    if (this.plugins.platform === Plataforma.IOS) void this.plugins.swipeBack.allow({ allowed });
  }
}
