/*
 * Runs the postcode facade with its store and effects against a faked API, branch and message
 * service. Calls go in through the facade, and the checks read its streams, the promises it
 * returns and the arguments that reached the API. The branch always has id 5, so that number in an
 * API call shows that the branch was added on the way. The mocks are shared by all tests and
 * emptied before each.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Refusal } from '@core/failures/failure';
import type { EnderecoCep } from '@core/records/filial';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { CepApiService } from '@services/store/cep-api.service';
import { MessageService } from '@ui/message/message.service';
import { firstValueFrom, Observable, of, Subject, throwError } from 'rxjs';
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
/**
 * Builds the error anew for each subscription, and puts the text where the services do: in the
 * field `error` of the body.
 */
const failure = (error?: string) =>
  throwError(() => new HttpErrorResponse({ status: 400, error: { error } }));

describe('a postcode', () => {
  // The two calls take their arguments in different orders: this one the postcode first, the next
  // one the branch first.
  const validar = vi.fn<(cep: string, filialId: number) => Observable<unknown>>();
  const solicitar = vi.fn<(filialId: number, cep: string, email: string) => Observable<unknown>>();
  const openSuccessMessage = vi.fn();
  let facade: CepFacade;

  beforeEach(() => {
    // The mocks outlive a single test. Without this, answers set earlier and counted calls would
    // carry over, and the count of toasts below would add up from row to row.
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

  // The second row has no street, so `formatEndereco` puts the postcode in its place: '' ||
  // '35500-001'.
  it.each([
    [endereco, 'Rua Goiás - Centro - Divinópolis/MG'],
    [{ ...endereco, logradouro: '' }, '35500-001 - Centro - Divinópolis/MG'],
  ])('that is served tells its address', async (endereco, line) => {
    // `of` answers at once, so the address is in the store by the time it is read below.
    validar.mockReturnValue(of({ cepAtendido: true, apenasRetirada: false, endereco }));
    facade.validarCepAtendidoPelaFilial('35500001');
    expect(validar).toHaveBeenCalledWith('35500001', 5);
    expect(await firstValueFrom(facade.enderecoDoCepFormatado$)).toBe(line);
  });

  it('is the one asked about last, however late the answers come', async () => {
    // Each question gets an answer of its own, kept in the order of asking, so the test can choose
    // when and in which order they arrive.
    const respostas: Subject<unknown>[] = [];
    validar.mockImplementation(() => {
      const resposta = new Subject();
      respostas.push(resposta);
      return resposta;
    });
    const responder = (pergunta: number) =>
      respostas[pergunta].next({ cepAtendido: true, apenasRetirada: true, endereco });
    const dados = () => firstValueFrom(facade.getData$);
    const nada = { cepAtendido: null, apenasRetirada: null };

    facade.validarCepAtendidoPelaFilial('04101300');
    facade.validarCepAtendidoPelaFilial('01000000');
    // The answer for 04101300 comes while the state holds 01000000. It must change nothing, not
    // even `cepAtendido`.
    responder(0);
    expect(await dados()).toEqual({ cep: '01000000', ...nada });
    responder(1);
    expect(await dados()).toMatchObject({ cep: '01000000', apenasRetirada: true });

    facade.validarCepAtendidoPelaFilial('07000000');
    // A failure keeps the postcode and leaves both answers null, as the start of the check had set
    // them. Only the status and the error change.
    respostas[2].error(new HttpErrorResponse({ status: 0 }));
    expect(await dados()).toEqual({ cep: '07000000', ...nada });
    expect(await firstValueFrom(facade.error$)).toContain('Erro de conexão');

    // The reset sets the postcode to '', so the fourth answer, for 07000000, no longer matches and
    // can't bring the postcode back.
    facade.validarCepAtendidoPelaFilial('07000000');
    facade.cepReset();
    responder(3);
    expect(await dados()).toEqual({ cep: '', ...nada });
  });

  it('that somebody only asks about leaves the one in use, until it is taken over', async () => {
    const consulta = { cepAtendido: true, apenasRetirada: false, endereco };
    validar.mockReturnValueOnce(of(consulta)).mockReturnValueOnce(failure());
    expect(await facade.consultar('35500001')).toEqual({ consulta });
    expect((await facade.consultar('01000000')).falha).toBeInstanceOf(HttpErrorResponse);
    // `consultar` dispatches nothing, so after one answer and one failure the store still holds
    // its initial postcode.
    expect(await firstValueFrom(facade.cep$)).toBe('');
    facade.setConsulta('35500001', consulta);
    // The same object, not just an equal one: the reducer hands the address on as it came.
    expect(await firstValueFrom(facade.enderecoDoCep$)).toBe(endereco);
  });

  // Each row gives the API's answer, the failure that the promise resolves with and the number of
  // success toasts. An empty answer counts as a refusal although the request itself succeeded.
  it.each([
    ['recorded', of({ id: 1 }), undefined, 1],
    ['not recorded', of(null), expect.any(Refusal), 0],
    ['known already', failure(JA_CADASTRADA), expect.any(HttpErrorResponse), 0],
  ])('asked for by e-mail: %s', async (_, answer$, falha, toasts) => {
    solicitar.mockReturnValue(answer$);
    // The promise resolves also when the request fails, so one check serves all rows; `undefined`
    // stands for success.
    expect(await facade.addSolicitacaoCep('01000000', 'ana@exemplo.com.br')).toEqual(falha);
    expect(solicitar).toHaveBeenCalledExactlyOnceWith(5, '01000000', 'ana@exemplo.com.br');
    expect(openSuccessMessage).toHaveBeenCalledTimes(toasts);
  });
});
