import { Component } from '@angular/core';
import { RippleDirective } from '../ripple/ripple.directive';
import { TabItemBaseDirective } from './tab-item-base.directive';

/** A row of the side menu below a heading. */
@Component({
  selector: 'orv-tab-sub-item',
  imports: [RippleDirective],
  templateUrl: './tab-row.html',
  styleUrl: './tab-row.scss',
  host: { class: 'sub' },
})
export class TabSubItemComponent extends TabItemBaseDirective {}
