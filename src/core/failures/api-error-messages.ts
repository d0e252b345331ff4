/*
 * Turns a failure code into the title and message of a dialog. Both entry points look the code up
 * in their section of one constant table through `find`, which falls back to the section's general
 * text, and return a fresh copy so that callers can't alter the table.
 */
import type { Failure } from './failure';

export interface ApiErrorMessage {
  title: string;
  message: string;
}

/**
 * Any code may be absent, so a lookup can give undefined; ERROR_UNKNOWN is required because `find`
 * ends there.
 */
type Section = Partial<Record<string, ApiErrorMessage>> & { ERROR_UNKNOWN: ApiErrorMessage };

/** What failures with a code say in their dialog: codes of the services, and the program's own. */
const API_MESSAGES: Record<'api' | 'app', Section> = {
  api: {
    AUTH_FAIL: {
      title: 'Login Inválido',
      message:
        'Por favor, verifique se você está digitando o usuário e a senha corretamente e tente novamente.',
    },
    NO_INITIAL_JWT: {
      title: 'Ops! Algo deu errado',
      message:
        'Desculpe, não foi possível autenticar suas credenciais. Verifique seu nome de usuário e senha, tente novamente. Se o problema persistir, por favor, contate o nosso suporte.',
    },
    ERROR_UNKNOWN: {
      title: 'Erro de comunicação',
      message:
        'Estamos enfrentando dificuldades para nos comunicar com nossos servidores no momento. Por favor, verifique sua conexão com a internet e tente novamente. Se o problema persistir, entre em contato com o nosso suporte ou tente novamente mais tarde.',
    },
  },
  app: {
    INVALID_DATA: {
      title: 'Dados inválidos',
      message: 'Por favor, verifique os dados informados',
    },
    ERROR_UNKNOWN: {
      title: 'Erro Desconhecido',
      message: 'Ocorreu um erro desconhecido. Por favor, entre em contato com o suporte',
    },
  },
};

export class ApiErrorMessages {
  static getApiError(
    failure: string | Pick<Failure, 'error'>,
  ): ApiErrorMessage & { errorCode: string } {
    const errorCode = typeof failure === 'string' ? failure : getErrorCode(failure.error);
    // The code goes back as it came, even with the fallback text: 'OUTRO' reads 'Erro de
    // comunicação' but keeps `errorCode` 'OUTRO'.
    return { ...find('api', errorCode), errorCode };
  }

  static getAppError(code?: string): ApiErrorMessage {
    return { ...find('app', code) };
  }
}

function getErrorCode(body: unknown) {
  // Only null and undefined are replaced, so an empty `errorCode` stays empty.
  return (body as { errorCode?: string } | null | undefined)?.errorCode ?? 'ERROR_UNKNOWN';
}

function find(section: keyof typeof API_MESSAGES, code = 'ERROR_UNKNOWN') {
  return API_MESSAGES[section][code] ?? API_MESSAGES[section].ERROR_UNKNOWN;
}
