import { Component } from '@angular/core';
import { RippleDirective } from '../ripple/ripple.directive';
import { TabItemBaseDirective } from './tab-item-base.directive';

/** A row of the side menu. */
@Component({
  selector: 'orv-tab-item-horizontal',
  imports: [RippleDirective],
  templateUrl: './tab-row.html',
  styleUrl: './tab-row.scss',
})
export class TabItemHorizontalComponent extends TabItemBaseDirective {}
