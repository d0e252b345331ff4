/*
 * Registers the routes by which a customer logs in, changes or recovers a password and proves a
 * mobile number. A code lives in the customer's `pin`: enviarCodigo writes it and conferirCodigo
 * uses it up, both for confirming a number and for logging in by phone. Recovering a password
 * spans both functions: acesso stores a key in `state.chaves`, and the routes of acessoWs look it
 * up and finally delete it. In acesso a refusal is thrown, so the code after it doesn't run, while
 * acessoWs answers with a plain `message`.
 */
import type { FastifyInstance } from 'fastify';
import { randomUUID } from 'node:crypto';
import type {
  AlteracaoSenha,
  LoginRequest,
  RecuperarSenhaRequest,
  SolicitacaoPin,
} from '../../src/core/records/cliente';
import { ok, refuse, refuseWithToast } from '../answers.ts';
import { bearerToken, clienteLogado, entrar } from '../owner.ts';
import { type Call, FILIAL, site } from '../routes.ts';
import { digitos, encontrar, registro } from '../rules/cliente.ts';
import type { ClienteGuardado, State } from '../state.ts';

/** The code in every text message that this store would send. */
const CODIGO_SMS = '123456';
/**
 * Two minutes in milliseconds, the unit of Date.now(), to which it is added.
 */
const VALIDADE_SMS = 2 * 60_000;

interface LoginPorCelular {
  cpf: string;
  telefone_celular: string;
  codigo: string;
}

/** Login, passwords and codes by text message. */
export function acesso(api: FastifyInstance, state: State) {
  api.post<Call<LoginRequest>>(`${FILIAL}/logar`, ({ body }) => {
    const cliente = encontrar(state, body.usuario);
    // A customer marked with a partner ends here whatever the password. Setting a new one through
    // the e-mail's link deletes the mark, and the login then goes on to compare passwords.
    if (cliente?.parceiro) {
      refuse(400, { error: { marketplace: cliente.parceiro, message: 'Crie uma senha.' } });
    }
    // The `return` is what tells TypeScript that `cliente` exists below. A bare call of `refuse`
    // would stop the program just as well, but not narrow the type.
    if (!cliente || cliente.senha !== body.password) {
      return refuse(401, 'Autorização negada. Credenciais inválidas.');
    }
    return ok(entrar(state, cliente));
  });

  api.post<Call<AlteracaoSenha>>('/loja/clientes/alterar-senha', (request) => {
    const cliente = clienteLogado(request, state);
    const { password, password_new, password_confirm } = request.body;
    // Both checks throw, so the stored password changes only after the two have passed.
    if (password !== cliente.senha) refuseWithToast('Senha atual incorreta.');
    if (password_new !== password_confirm) refuseWithToast('As senhas não são iguais.');
    cliente.senha = password_new;
    return ok(true);
  });

  /** What an e-mail or a text message would carry is printed where the shop was started. */
  function enviar(para: string, texto: string) {
    console.warn(`${para}: ${texto}`);
    state.mensagens.push(texto);
  }

  api.post<Call<RecuperarSenhaRequest>>(`${FILIAL}/clientes/recuperar-senha`, (request) => {
    const { contato, documento } = request.body;
    const cliente = encontrar(state, documento);
    const contatos = [cliente?.cliente.email, cliente?.cliente.telefone_celular];
    if (!cliente || !contatos.includes(contato.toLowerCase())) {
      return refuseWithToast('Não encontramos um cadastro com estes dados.');
    }
    const chave = randomUUID();
    // The key leads to the stored customer itself, so the reset can write the password without
    // another search.
    state.chaves.set(chave, cliente);
    enviar(contato, `${site(request)}/clientes/redefinirSenha/${chave}`);
    return ok(true);
  });

  function enviarCodigo(cliente: ClienteGuardado, telefone: string): SolicitacaoPin {
    // A new request replaces the earlier pin, so the time starts again and the code then proves
    // the newest number. The pin must be set before validacao reads it.
    cliente.pin = { telefone: digitos(telefone), expira: Date.now() + VALIDADE_SMS };
    enviar(telefone, CODIGO_SMS);
    return validacao(cliente);
  }

  // A number waiting for its code comes before the registered one. Just after sending, expire_at
  // lies about 120 seconds after current_time; without a pin the two are practically the same, so
  // no time is left.
  const validacao = ({ telefoneValidado, pin, cliente }: ClienteGuardado): SolicitacaoPin => ({
    telefone_celular: pin?.telefone ?? cliente.telefone_celular ?? '',
    telefone_celular_validado: telefoneValidado,
    expire_at: new Date(pin?.expira ?? Date.now()).toISOString(),
    current_time: new Date().toISOString(),
  });

  /** The number that the right code proves. A code is good for one use. */
  function conferirCodigo(cliente: ClienteGuardado, codigo: string): string {
    // Taken out first because the number is still needed after the pin is deleted. A wrong code
    // throws before the deletion, so the pin stays usable until it expires.
    const { pin } = cliente;
    if (!pin || pin.expira < Date.now()) {
      return refuse(400, 'Código expirado! Peça um novo código para continuar.');
    }
    if (codigo !== CODIGO_SMS) refuse(400, 'Código inválido! Confira os números e tente de novo.');
    delete cliente.pin;
    cliente.telefoneValidado = true;
    return pin.telefone;
  }

  api.get(`${FILIAL}/clientes/pin_ativo`, () =>
    ok({ pin_ativo: state.contexto.parametros.pin_ativo }),
  );
  api.post<Call<{ telefone_celular: string }>>(`${FILIAL}/clientes/solicitar_sms_pin`, (request) =>
    ok(enviarCodigo(clienteLogado(request, state), request.body.telefone_celular)),
  );
  api.get(`${FILIAL}/clientes/otp`, (request) => ok(validacao(clienteLogado(request, state))));
  api.post<Call<{ token: string }>>(`${FILIAL}/clientes/otp/validar`, (request) => {
    const cliente = clienteLogado(request, state);
    const telefone_celular = conferirCodigo(cliente, request.body.token);
    // The registered number changes only here, once the code has proved it. Until then the new one
    // waits in the pin.
    cliente.cliente = registro(cliente.cliente.id, { ...cliente.cliente, telefone_celular });
    return ok({ telefone_celular });
  });
  api.post(`${FILIAL}/clientes/otp/invalidar`, (request) => {
    // Login by phone asks for this flag, so it is refused until a code is confirmed again.
    clienteLogado(request, state).telefoneValidado = false;
    return ok(true);
  });

  api.post<Call<LoginPorCelular>>(`${FILIAL}/solicitar_pin_para_login`, ({ body }) => {
    const cliente = encontrar(state, body.cpf);
    const telefone = digitos(body.telefone_celular);
    if (!state.contexto.parametros.pin_ativo) refuse(400, 'Login por celular não permitido');
    if (!cliente || cliente.cliente.telefone_celular !== telefone) {
      return refuse(400, 'Telefone celular não cadastrado para este CPF');
    }
    if (!cliente.telefoneValidado) refuse(400, 'Telefone celular não validado');
    // What is not validated yet is this login.
    return ok({ ...enviarCodigo(cliente, telefone), telefone_celular_validado: false });
  });
  api.post<Call<LoginPorCelular>>(`${FILIAL}/validar_pin_para_login`, ({ body }) => {
    const cliente = encontrar(state, body.cpf);
    if (!cliente) return refuse(400, 'CPF não cadastrado! Confira os números e tente de novo.');
    // Throws on a missing, expired or wrong code, so no token is made in those cases.
    conferirCodigo(cliente, body.codigo);
    return ok({ token: entrar(state, cliente) });
  });
}

/** The end of a login, and the new password behind the link of an e-mail. */
export function acessoWs(ws: FastifyInstance, state: State) {
  ws.post('/loja/clientes/logout', (request) => {
    state.tokens.delete(bearerToken(request));
    return { success: true };
  });

  ws.get<Call>('/loja/clientes/redefinir-senha/:chave', ({ params }) => {
    // Opening the link doesn't use up the key; only a successful change of password does.
    const cliente = state.chaves.get(params.chave)?.cliente;
    return cliente
      ? { cliente: { id: cliente.id, email: cliente.email, chave_acesso: params.chave } }
      : { message: 'O link expirou.' };
  });
  ws.post<Call<AlteracaoSenha>>('/loja/clientes/redefinir-senha/:chave', ({ params, body }) => {
    const cliente = state.chaves.get(params.chave);
    if (!cliente) return { message: 'O link expirou.' };
    // Returns before the key is deleted, so the customer can correct the passwords and send them
    // again with the same link.
    if (body.password_new !== body.password_confirm)
      return { message: 'As senhas não são iguais.' };
    cliente.senha = body.password_new;
    delete cliente.parceiro;
    state.chaves.delete(params.chave);
    return { cliente: { captchaToken: 'senha-nova' }, message: 'Senha alterada com sucesso!' };
  });
}
