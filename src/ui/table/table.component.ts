import { NgTemplateOutlet } from '@angular/common';
import { Component, contentChild, TemplateRef, viewChild, ViewEncapsulation } from '@angular/core';

/** The header row of a table. */
@Component({
  selector: 'orv-table-head',
  template: '<ng-template><ng-content /></ng-template>',
})
export class TableHeadComponent {
  readonly content = viewChild.required(TemplateRef);
}

/** The rows of a table. */
@Component({
  selector: 'orv-table-body',
  template: '<ng-template><ng-content /></ng-template>',
})
export class TableBodyComponent {
  readonly content = viewChild.required(TemplateRef);
}

/** A table that scrolls below its header row. The page writes the rows of both as `<tr>`. */
@Component({
  selector: 'orv-table',
  imports: [NgTemplateOutlet],
  template: `
    <div class="table-container" tabindex="0">
      <!-- Some browsers forget what tables are that they don't lay out themselves. -->
      <table role="table">
        <thead role="rowgroup">
          <ng-container [ngTemplateOutlet]="tableHeadContent()?.content()" />
        </thead>
        <tbody role="rowgroup">
          <ng-container [ngTemplateOutlet]="tableBodyContent()?.content()" />
        </tbody>
      </table>
    </div>
  `,
  styleUrl: './table.component.scss',
  // The rows come from the page.
  encapsulation: ViewEncapsulation.None,
})
export class TableComponent {
  readonly tableHeadContent = contentChild(TableHeadComponent);
  readonly tableBodyContent = contentChild(TableBodyComponent);
}
