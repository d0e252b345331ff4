import { HttpClient, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { IsApp } from '@core/settings/tokens';
import { MessageService } from '@ui/message/message.service';
import { firstValueFrom } from 'rxjs';
import { AppUpdateService } from '../phone/app-update.service';
import { httpErrorInterceptor } from './http-error.interceptor';

const errors = [{ message: 'Nome inválido' }, { message: 'CPF inválido' }];

describe('a failed request', () => {
  const openErrorMessage = vi.fn();
  let navigate: ReturnType<typeof vi.spyOn>;

  const fail = async (status: number, body: object | string | null, isApp = true, host = 'api') => {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        provideHttpClient(withInterceptors([httpErrorInterceptor])),
        provideHttpClientTesting(),
        { provide: IsApp, useValue: isApp },
        { provide: MessageService, useValue: { openErrorMessage } },
      ],
    });
    openErrorMessage.mockReset();
    navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    const url = `https://${host}.loja.com.br/x`;
    const answer = firstValueFrom(TestBed.inject(HttpClient).get(url));
    const request = TestBed.inject(HttpTestingController).expectOne(url);
    if (status) request.flush(body, { status, statusText: 'no' });
    else request.error(new ProgressEvent('error'));
    await expect(answer).rejects.toMatchObject({ status });
    return openErrorMessage.mock.calls[0]?.[0];
  };

  it.each([
    [0, null, 'Erro de conexão à Internet. Favor tentar novamente.'],
    [400, { errors }, undefined],
    [400, { errors, message: 'x' }, 'Nome inválido, CPF inválido'],
    [400, { message: 'x' }, 'A requisição não pode ser concluida.'],
    [401, { error: 'Sessão expirada' }, 'Sessão expirada'],
    [404, null, 'Não encontrado.'],
    [422, { error: { message: 'Sem estoque' } }, 'Sem estoque'],
    [500, { error: 'SQL…' }, 'Erro interno do servidor.'],
    [502, '<html>', 'Erro desconhecido.'],
  ])('with status %i and the body %j says "%s"', async (status, body, expected) => {
    expect(await fail(status, body)).toBe(expected);
  });

  it('opens the not-found page in the storefront', async () => {
    expect(await fail(404, null, false)).toBeUndefined();
    expect(navigate).toHaveBeenCalledWith('/pagina-nao-encontrada');
  });

  it.each([
    ['ws', true],
    ['api-loja', false],
  ])('with a conflict at "%s" demands an update: %s', async (host, demanded) => {
    await fail(409, null, true, host);
    expect(await firstValueFrom(TestBed.inject(AppUpdateService).openDialog$)).toBe(demanded);
    expect(openErrorMessage).toHaveBeenCalledOnce();
  });
});
