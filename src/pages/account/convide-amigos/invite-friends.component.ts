/*
 * Shows the referral campaign and its rewards from inputs alone and loads nothing itself. Data and
 * failure arrive separately for the campaign and for the rewards, so one half can fail while the
 * other stands. Copying, sharing and retrying are only announced through outputs; the parent
 * carries them out.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { DataPipe } from '@core/format/data.pipe';
import { formatReais } from '@core/format/text';
import type { CampanhaIndicacao, DescontoIndicacao } from '@core/records/cliente';
import { ImagesPath } from '@core/settings/tokens';
import { ButtonComponent } from '@ui/button/button.component';
import { EmptyComponent } from '@ui/empty-state/empty.component';
import { HtmlComponent } from '@ui/html/html.component';
import { RippleDirective } from '@ui/ripple/ripple.directive';
import { ScreenTitleComponent } from '@ui/screen-title/screen-title.component';
import { BaseSkeletonComponent } from '@ui/skeleton/base-skeleton.component';
import { CupomComponent } from '@widgets/checkout/cupom.component';
import { FalhaComponent } from '@widgets/listing/falha.component';

@Component({
  selector: 'orv-invite-friends',
  imports: [
    BaseSkeletonComponent,
    ButtonComponent,
    CupomComponent,
    DataPipe,
    EmptyComponent,
    FalhaComponent,
    HtmlComponent,
    RippleDirective,
    ScreenTitleComponent,
  ],
  templateUrl: './invite-friends.component.html',
  styleUrl: './invite-friends.component.scss',
  host: { '[class.desktop]': 'isDesktop()' },
})
export class InviteFriendsComponent {
  /** Null until it is known; without a title there is none. */
  readonly campaign = input<CampanhaIndicacao | null>(null);
  readonly campaignFailed = input(false);
  /** Null until they are known. */
  readonly rewards = input<readonly DescontoIndicacao[] | null>(null);
  /**
   * Kept apart from rewards because a null there only says that nothing is known, not that the
   * load has failed.
   */
  readonly rewardsFailed = input(false);
  readonly isDesktop = input(false);

  readonly copyCode = output<string>();
  readonly shareCode = output<string>();
  readonly retryClick = output();

  /**
   * True for a titled campaign or at least one reward. A campaign without a title and with rewards
   * [] gives false, but the same campaign with failed rewards gives true. While the campaign is
   * still null, failed rewards alone do not count.
   */
  protected readonly showRewards = computed(
    () =>
      !!this.campaign()?.titulo ||
      !!this.rewards()?.length ||
      (!!this.campaign() && this.rewardsFailed()),
  );
  protected readonly formatReais = formatReais;
  protected readonly dateFormat = 'dd/MM/yyyy HH:mm';
  /**
   * inject is allowed here because field initialisers run while the component is being
   * constructed.
   */
  protected readonly invitation = `${inject(ImagesPath)}invitation.svg`;
  protected readonly giftCard = `${inject(ImagesPath)}gift-card.svg`;
}
