/*
 * Pins how a failure becomes the title and code of a dialog. A bare code and a body with
 * `errorCode` give the same answer, and a code without a text of its own gets the general one.
 */
import { ApiErrorMessages } from './api-error-messages';

describe('ApiErrorMessages', () => {
  it.each([
    ['AUTH_FAIL', 'Login Inválido', 'AUTH_FAIL'],
    [{ error: { errorCode: 'AUTH_FAIL' } }, 'Login Inválido', 'AUTH_FAIL'],
    [{ error: { errorCode: 'OUTRO' } }, 'Erro de comunicação', 'OUTRO'],
    [{ error: { message: 'Não' } }, 'Erro de comunicação', 'ERROR_UNKNOWN'],
    [{ error: null }, 'Erro de comunicação', 'ERROR_UNKNOWN'],
    ['', 'Erro de comunicação', ''],
  ])('answers %j with "%s"', (failure, title, errorCode) => {
    expect(ApiErrorMessages.getApiError(failure)).toMatchObject({ title, errorCode });
  });

  it('knows the codes of the program itself', () => {
    expect(ApiErrorMessages.getAppError('INVALID_DATA').title).toBe('Dados inválidos');
    expect(ApiErrorMessages.getAppError('OUTRO').title).toBe('Erro Desconhecido');
    expect(ApiErrorMessages.getAppError().title).toBe('Erro Desconhecido');
  });

  // Changes one result and reads the next; without the spread in `getAppError` the new title would
  // land in the shared table.
  it('hands out copies', () => {
    ApiErrorMessages.getAppError().title = 'Mudado';
    expect(ApiErrorMessages.getAppError().title).toBe('Erro Desconhecido');
  });
});
