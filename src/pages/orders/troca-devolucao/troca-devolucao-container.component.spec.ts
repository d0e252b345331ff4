/*
 * Checks when the container keeps its step component and when it puts a new one in place. The
 * facades are stubs fed by two subjects, the step component gives way to an empty one with the
 * same selector, and leaving and entering are played as Ionic events on the page's element.
 * Whether the choices live on is read from the identity of that inner element.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { TipoEntregaFacade } from '@state/delivery/tipo-entrega/tipo-entrega.facade';
import { TrocaDevolucaoFacade } from '@state/orders/troca-devolucao/troca-devolucao.facade';
import { BehaviorSubject, EMPTY, of } from 'rxjs';
import { TrocaDevolucaoContainerComponent } from './troca-devolucao-container.component';
import { TrocaDevolucaoComponent } from './troca-devolucao.component';

/** Holds what the customer has chosen. */
@Component({ selector: 'orv-troca-devolucao', template: '' })
class PassosComponent {}

it('begins a new request after one that was sent, though the page was covered by then', () => {
  // The id has to equal the route's '70' as a number, or the container would treat the purchase as
  // another page's.
  const compra$ = new BehaviorSubject<object | null>({ id: 70, endereco: {} });
  const isFinished$ = new BehaviorSubject(false);
  const getCompra = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      {
        provide: TrocaDevolucaoFacade,
        useValue: {
          compra$,
          isFinished$,
          hasError$: of(false),
          loading$: of(false),
          getCompra,
          getTextoPorSlug: () => EMPTY,
        },
      },
      {
        provide: TipoEntregaFacade,
        useValue: { tipoEntregaPadrao$: EMPTY, tipoEntregaPadraoStatus$: EMPTY },
      },
      {
        provide: ActivatedRoute,
        useValue: { snapshot: { paramMap: convertToParamMap({ id: '70' }) } },
      },
    ],
  }).overrideComponent(TrocaDevolucaoContainerComponent, {
    remove: { imports: [TrocaDevolucaoComponent] },
    add: { imports: [PassosComponent], schemas: [CUSTOM_ELEMENTS_SCHEMA] },
  });
  const fixture = TestBed.createComponent(TrocaDevolucaoContainerComponent);
  const page: HTMLElement = fixture.nativeElement;
  // Change detection runs first, so the element returned belongs to the latest state.
  const escolhas = () => {
    fixture.detectChanges();
    return page.querySelector('orv-troca-devolucao');
  };
  const primeira = escolhas();
  const sair = () => page.dispatchEvent(new Event('ionViewWillLeave'));
  const voltar = () => page.dispatchEvent(new Event('ionViewWillEnter'));

  // First round: the purchase is gone on return and is asked for again, but nothing was sent, so
  // the same element must remain.
  sair();
  // Another purchase's.
  compra$.next(null);
  voltar();
  compra$.next({ id: 70, endereco: {} });
  expect(escolhas()).toBe(primeira);

  // Second round: the sending ends while the page is out of view, and the return has to replace
  // the element.
  sair();
  isFinished$.next(true);
  voltar();
  // With the flag down again, the new element can come from the raised counter alone and not from
  // the closing step.
  isFinished$.next(false);
  expect(escolhas()).not.toBe(primeira);
  // One call on creation and one for each of the two returns: 1 + 1 + 1 = 3.
  expect(getCompra).toHaveBeenCalledTimes(3);
});
