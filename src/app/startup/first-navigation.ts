import { NavigationEnd, Router } from '@angular/router';
import { navigationSettled } from '@core/navigation/navigation-settled';

/** Phones drop the page while the customer pays in the bank's app: the purchase is an order by now. */
const PAGAMENTO = /^\/(checkout\/)?pagamento\b/;

/**
 * A first address that is refused (a payment page reloaded after paying) or can't be loaded would
 * leave a blank page: the shop opens at its start instead, or with the customer's orders.
 */
export function openSomething(router: Router) {
  navigationSettled(router).subscribe((event) => {
    if (event instanceof NavigationEnd) return;
    const isPagamento = 'url' in event && PAGAMENTO.test(event.url);
    const page = isPagamento ? '/minha-conta/historico-de-compras' : '/';
    // The router believes itself at "/" already.
    void router.navigateByUrl(page, { onSameUrlNavigation: 'reload' });
  });
}
