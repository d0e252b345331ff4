/*
 * Runs the service with a stubbed store and a dialog whose answers are queued beforehand. Each
 * case checks the result and also the number of questions, so a partner asked needlessly fails the
 * test as well.
 */
import { TestBed } from '@angular/core/testing';
import { FidelidadeFacade } from '@state/purchase/fidelidade/fidelidade.facade';
import { DialogService, Resposta } from '@ui/dialog/dialog.service';
import { of } from 'rxjs';
import { ParceirosFidelidadeService } from './parceiros-fidelidade.service';

/**
 * Has all that a question needs: active, the flag and a text.
 */
const pergunta = {
  ativo: true,
  confirmacao_cadastro: '1',
  texto_confirmacao_cadastro: '<b>Sim?</b>',
};
/**
 * The first two lack something and are not asked: parado is inactive, calado has no text.
 */
const PARCEIROS = {
  parado: { ...pergunta, ativo: false },
  calado: { ativo: true, confirmacao_cadastro: '1' },
  primeiro: pergunta,
  segundo: pergunta,
};

// Answers are used up in the order of the keys: 'sim' goes to primeiro, 'nao' to segundo. In the
// second case 'fechou' at primeiro ends it all, and segundo is not asked.
it.each([
  [PARCEIROS, ['sim', 'nao'], { parado: false, calado: true, primeiro: true, segundo: false }],
  [PARCEIROS, ['fechou'], undefined],
  [null, [], {}],
] as const)(
  'asks only partners who want to be asked (%#)',
  async (parceiros, respostas, expected) => {
    const perguntar = vi.fn<() => Promise<Resposta>>();
    for (const resposta of respostas) perguntar.mockResolvedValueOnce(resposta);
    TestBed.configureTestingModule({
      providers: [
        { provide: FidelidadeFacade, useValue: { fidelidadeConfiguracoes$: of(parceiros) } },
        { provide: DialogService, useValue: { perguntar } },
      ],
    });
    const service = TestBed.inject(ParceirosFidelidadeService);
    expect(await service.generateUserExports()).toEqual(expected);
    expect(perguntar).toHaveBeenCalledTimes(respostas.length);
  },
);
