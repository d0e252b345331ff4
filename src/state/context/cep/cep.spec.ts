import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import type { EnderecoCep } from '@core/records/filial';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { CepApiService } from '@services/store/cep-api.service';
import { MessageService } from '@ui/message/message.service';
import { firstValueFrom, Observable, of, throwError } from 'rxjs';
import { FilialFacade } from '../filial/filial.facade';
import { CepStoreModule } from './cep-store.module';
import { CepEffects } from './cep.effects';
import { CepFacade } from './cep.facade';

const JA_CADASTRADA = 'Solicitação já cadastrada para este CEP.';
const endereco: EnderecoCep = {
  cep: '35500-001',
  logradouro: 'Rua Goiás',
  bairro: 'Centro',
  cidade: 'Divinópolis',
  sigla: 'MG',
};
const failure = (error?: string) =>
  throwError(() => new HttpErrorResponse({ status: 400, error: { error } }));

describe('a postcode', () => {
  const validar = vi.fn<(cep: string, filialId: number) => Observable<unknown>>();
  const solicitar = vi.fn<(filialId: number, cep: string, email: string) => Observable<unknown>>();
  const openSuccessMessage = vi.fn();
  let facade: CepFacade;

  beforeEach(() => {
    vi.resetAllMocks();
    TestBed.configureTestingModule({
      imports: [CepStoreModule],
      providers: [
        provideStore(),
        provideEffects(CepEffects),
        { provide: FilialFacade, useValue: { filial$: of({ id: 5 }) } },
        {
          provide: CepApiService,
          useValue: { validarCepAtendidoPelaFilial: validar, addSolicitacaoCep: solicitar },
        },
        { provide: MessageService, useValue: { openSuccessMessage } },
      ],
    });
    facade = TestBed.inject(CepFacade);
  });

  it.each([
    [endereco, 'Rua Goiás - Centro - Divinópolis/MG'],
    [{ ...endereco, logradouro: '' }, '35500-001 - Centro - Divinópolis/MG'],
  ])('that is served tells its address', async (endereco, line) => {
    validar.mockReturnValue(of({ cepAtendido: true, apenasRetirada: false, endereco }));
    facade.validarCepAtendidoPelaFilial('35500001');
    expect(validar).toHaveBeenCalledWith('35500001', 5);
    expect(await firstValueFrom(facade.enderecoDoCepFormatado$)).toBe(line);
  });

  it('keeps nothing of the one before, and counts as not served after a failure', async () => {
    validar.mockReturnValueOnce(of({ cepAtendido: true, apenasRetirada: true, endereco }));
    validar.mockReturnValueOnce(failure());
    facade.validarCepAtendidoPelaFilial('35500001');
    facade.validarCepAtendidoPelaFilial('01000000');
    expect(await firstValueFrom(facade.getData$)).toEqual({
      cep: '01000000',
      cepAtendido: false,
      apenasRetirada: null,
      solicitacaoDeCepEnviada: null,
    });
  });

  it.each([
    ['recorded', of({ id: 1 }), true, 1, null],
    ['not recorded', of(null), false, 0, null],
    ['known already', failure(JA_CADASTRADA), false, 0, JA_CADASTRADA],
  ])('asked for by e-mail: %s', async (_, answer$, sent, toasts, error) => {
    solicitar.mockReturnValue(answer$);
    facade.addSolicitacaoCep('01000000', 'ana@exemplo.com.br');
    expect(await firstValueFrom(facade.solicitacaoDeCepEnviada$)).toBe(sent);
    expect(await firstValueFrom(facade.error$)).toBe(error);
    expect(openSuccessMessage).toHaveBeenCalledTimes(toasts);
  });
});
