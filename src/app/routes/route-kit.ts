import { Type } from '@angular/core';
import { Data, Route, Routes } from '@angular/router';
import type { RouteBreadcrumb } from '@state/context/layout/breadcrumb.store';

/** What a row of the route table says besides its address and its page. */
interface Options {
  /** Asked together; the first that refuses decides where to go. */
  guards?: Type<unknown>[];
  leave?: Type<unknown>[];
  /** The tab bar is shown. */
  tab?: boolean;
  breadcrumb?: RouteBreadcrumb;
  /** The page is for a customer with a purchase in progress, or only for one without. */
  compraEmProcesso?: boolean;
  data?: Data;
  children?: Routes;
}

/** Loaded on the first visit. */
type Module = () => Promise<Type<unknown> | { default: Type<unknown> }>;

export function page(path: string, module: Module | null, options: Options = {}): Route {
  const { guards, leave, tab, breadcrumb, compraEmProcesso, data, children } = options;
  return {
    path,
    ...(module ? { loadChildren: module } : { children }),
    canActivate: guards,
    canDeactivate: leave,
    data: {
      ...(tab !== undefined && { bottomNavigationIsVisible: tab }),
      ...(breadcrumb && { breadcrumb }),
      ...(compraEmProcesso !== undefined && { compraEmProcesso }),
      ...data,
    },
  };
}

/** An address of former times. */
export const moved = (path: string, redirectTo: string): Route => ({ path, redirectTo });
