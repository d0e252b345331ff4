import { inject, Service } from '@angular/core';
import { ActivatedRouteSnapshot, Data } from '@angular/router';
import { NavigationService } from '@core/navigation/navigation.service';
import { ComponentStore } from '@ngrx/component-store';
import { skip } from 'rxjs';

export interface Breadcrumb {
  /** An address without a slash in front, or "/". */
  link: string;
  label: string;
}

/** What a route says of its place in the trail. */
export type RouteBreadcrumb =
  | string
  | {
      label?: string;
      /** Always stands before this one. */
      fixedParent?: Breadcrumb;
      /** The label is the second piece of the link. */
      getFromParentLink?: boolean;
    };

interface Screen {
  data: Data;
  pathFromRoot: Pick<ActivatedRouteSnapshot, 'url'>[];
  customLink?: string;
}

/** The short trail of where the customer came from. */
@Service()
export class BreadcrumbStore extends ComponentStore<{ breadcrumbs: Breadcrumb[] }> {
  private readonly navigation = inject(NavigationService);
  private following = false;
  private longest = 2;

  readonly breadcrumbs$ = this.select(({ breadcrumbs }) => breadcrumbs);

  constructor() {
    super({ breadcrumbs: [] });
  }

  /** Adds a screen, and from the first call on every screen that follows. */
  init({ data, pathFromRoot, customLink }: Screen, longest = 2) {
    this.longest = longest;
    this.add(data, customLink ?? linkOf(pathFromRoot));
    if (this.following) return;
    this.following = true;
    this.navigation.deepestRoute$
      .pipe(skip(1))
      .subscribe((route) => this.add(route.data, linkOf(route.pathFromRoot)));
  }

  /** The n-th crumb from the end. */
  getFromLastBreadcrumbItem(n = 1): Breadcrumb | undefined {
    return this.get().breadcrumbs.at(-n);
  }

  private add(data: Data, link: string) {
    const breadcrumb = data['breadcrumb'] as RouteBreadcrumb | undefined;
    if (!breadcrumb) return;
    this.patchState(({ breadcrumbs }) => ({
      breadcrumbs: trail(breadcrumbs, breadcrumb, link, this.longest),
    }));
  }
}

export function trail(
  crumbs: Breadcrumb[],
  breadcrumb: RouteBreadcrumb,
  link: string,
  longest: number,
): Breadcrumb[] {
  const { label, fixedParent, getFromParentLink } =
    typeof breadcrumb === 'string' ? { label: breadcrumb } : breadcrumb;
  const fromLink = getFromParentLink ? (link.split('/')[1] ?? '') : '';
  const crumb = { link, label: label ?? fromLink };
  if (fixedParent) return [fixedParent, crumb];
  if (crumbs.length > 1 && crumbs.at(-1)?.link === link) return crumbs;
  return [...crumbs, crumb].slice(-longest);
}

/** The first piece of each route that has one. */
const linkOf = (routes: Screen['pathFromRoot']) =>
  routes.flatMap(({ url }) => url[0]?.path ?? []).join('/');
