/*
 * Serves what is kept about a customer: registration and edits, addresses, coupons and referral
 * discounts. Apart from the registration, its pre-check and the campaign, the handlers work on the
 * stored customer that clienteLogado returns, and changes to it are changes to the shared state.
 * Registering and editing both pass through conferirCadastro, which refuses duplicates. Writing an
 * address goes through conferirEndereco first and umPrincipal last. New customers and new
 * addresses draw their ids from the same counter in the state.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Endereco } from '../../src/core/records/cliente';
import { ok, refuse, refuseWithToast } from '../answers.ts';
import { clienteLogado, entrar } from '../owner.ts';
import { type Call, FILIAL, site } from '../routes.ts';
import { type Cadastro, endereco, novoCliente, registro } from '../rules/cliente.ts';
import { cuponsDisponiveis } from '../rules/descontos.ts';
import { atendido } from '../seed/ceps.ts';
import { TERMOS } from '../seed/paginas.ts';
import type { ClienteGuardado, State } from '../state.ts';

type NovoCliente = Cadastro & { password: string; endereco?: Partial<Endereco> };

/** The customer's record, addresses and coupons. */
export function clientes(api: FastifyInstance, state: State) {
  /** The record with what only its owner gets: the link for friends, and a word on the cashback. */
  const completo = (request: FastifyRequest, { cliente, saldoCashback }: ClienteGuardado) => ({
    ...cliente,
    url_codigo: `${site(request)}/cadastrar?codigo=${cliente.codigo}`,
    ...(saldoCashback !== undefined && { informacoes_cashback: 'Ganhe 2% em cada compra.' }),
  });

  api.get('/loja/cliente/index', (request) => ok(completo(request, clienteLogado(request, state))));

  /** No two customers share an e-mail address or a document. */
  function conferirCadastro(id: number, dados: Cadastro) {
    const novo = registro(id, dados);
    // The customer being edited is left out, or keeping one's own e-mail would count as a
    // duplicate. Callers that register someone have no id yet and pass 0.
    const outros = state.clientes.filter(({ cliente }) => cliente.id !== id);
    // An empty field is not a duplicate. Without the first test, two customers who both lack a
    // cnpj would match, since undefined equals undefined.
    const repetido = (campo: 'email' | 'cpf' | 'cnpj') =>
      novo[campo] && outros.some(({ cliente }) => cliente[campo] === novo[campo]);
    // All conflicts are gathered before refusing, so a form with both a taken e-mail and a taken
    // cpf gets the two messages at once.
    const errors = [
      ...(repetido('email') ? [{ message: 'E-mail já cadastrado' }] : []),
      ...(repetido('cpf') ? [{ message: 'CPF já cadastrado' }] : []),
      ...(repetido('cnpj') ? [{ message: 'CNPJ já cadastrado' }] : []),
    ];
    if (errors.length) refuse(400, { message: 'Cadastro inválido', errors });
    return novo;
  }

  api.post<Call<Cadastro>>(`${FILIAL}/clientes/validar/pre-cadastro`, ({ body }) => {
    conferirCadastro(0, body);
    return ok(true);
  });

  api.post<Call<NovoCliente>>(`${FILIAL}/clientes/add`, (request) => {
    const { body, params } = request;
    // Runs before the counter moves and before the push, so a refused registration stores nothing
    // and uses up no id. The record it returns is not needed, as novoCliente builds its own.
    conferirCadastro(0, body);
    const novo = novoCliente(state.proximoId++, body, body.password);
    novo.filiais = [Number(params.filialId)];
    novo.termosAprovados = TERMOS.id;
    if (body.endereco) novo.enderecos = [endereco(state.proximoId++, body.endereco)];
    state.clientes.push(novo);
    return { success: true, cliente: completo(request, novo), token: entrar(state, novo) };
  });

  api.put<Call<Cadastro & { password: string }>>('/loja/clientes/edit', (request) => {
    const guardado = clienteLogado(request, state);
    // The password only confirms the edit. It is split off so that it does not get merged into the
    // customer's record.
    const { password, ...dados } = request.body;
    if (password !== guardado.senha) refuseWithToast('Senha incorreta.');
    // Fields that were sent replace the stored ones, and the rest stay. The assignment happens
    // only if conferirCadastro returns, so a duplicate leaves the old record untouched.
    guardado.cliente = conferirCadastro(guardado.cliente.id, { ...guardado.cliente, ...dados });
    return { success: true, cliente: completo(request, guardado) };
  });

  api.get('/loja/clientes/cadastro_incompleto', (request) =>
    ok(!clienteLogado(request, state).cliente.telefone_celular),
  );
  api.put('/loja/clientes/aceite_cookies', (request) => ok(!!clienteLogado(request, state)));

  // Holds the stored customer object itself, not an id. This works because an edit replaces
  // guardado.cliente but keeps guardado the same object.
  const exclusoes = new WeakSet<ClienteGuardado>();
  api.post('/loja/clientes/solicitacoes/filial/:filialId', (request) => {
    const guardado = clienteLogado(request, state);
    // The repeated request is refused with status 200, so callers have to read the body to tell it
    // from an accepted one.
    if (exclusoes.has(guardado))
      refuse(200, { message: 'Já existe uma solicitação em andamento.' });
    exclusoes.add(guardado);
    return ok(true);
  });

  const enderecos = (request: FastifyRequest) => clienteLogado(request, state).enderecos;

  /** No house has the number 0. */
  function conferirEndereco({ numero }: Endereco) {
    // Compares as a number, so '0' and '00' are both refused, while a text such as 'S/N' becomes
    // NaN and passes.
    if (Number(numero) === 0) refuse(400, 'Número não encontrado nesta rua.');
  }

  api.get('/loja/clientes/enderecos', (request) => ok(enderecos(request)));
  api.get(`${FILIAL}/clientes/enderecos/getEnderecosEntrega`, (request) =>
    ok(enderecos(request).filter(({ cep }) => atendido(cep))),
  );
  api.post<Call<Endereco>>(`${FILIAL}/clientes/enderecos/adicionar`, (request) => {
    conferirEndereco(request.body);
    const novo = endereco(state.proximoId++, request.body);
    // The getter returns the stored array, not a copy, so this push is what saves the address.
    enderecos(request).push(novo);
    return ok(umPrincipal(enderecos(request), novo));
  });
  api.post<Call<Endereco>>('/loja/clientes/enderecos/:id', (request) => {
    conferirEndereco(request.body);
    const lista = enderecos(request);
    const i = lista.findIndex(({ id }) => id === Number(request.params.id));
    if (i < 0) refuseWithToast('Endereço não encontrado.');
    // The id is taken from the stored address, and fields that were not sent keep their old
    // values. A new object takes the old one's place, so umPrincipal must be given lista[i] as
    // read after this line.
    lista[i] = endereco(lista[i].id, { ...lista[i], ...request.body });
    return ok(umPrincipal(lista, lista[i]));
  });
  api.delete<Call>('/loja/clientes/enderecos/:id', (request) => {
    const cliente = clienteLogado(request, state);
    const { id } = request.params;
    cliente.enderecos = cliente.enderecos.filter((endereco) => endereco.id !== Number(id));
    return ok(true);
  });

  api.get('/loja/clientes/cupom_credito', (request) => ok(clienteLogado(request, state).cupons));
  api.get('/loja/clientes/cupom_credito/disponiveis', (request) =>
    ok(cuponsDisponiveis(clienteLogado(request, state))),
  );

  api.get(`${FILIAL}/campanha-indicacoes`, () => ok(state.campanha));
  api.get(`${FILIAL}/campanha-indicacao-descontos`, (request) =>
    ok(clienteLogado(request, state).descontosIndicacao),
  );
}

/** The latest address to be made the main one takes that from the others. */
function umPrincipal(enderecos: Endereco[], ultimo: Endereco): Endereco {
  // An address that is not marked as main changes nothing in the others. The comparison is by
  // object identity, so ultimo must be the very object in the array; an equal copy would clear
  // every mark.
  if (ultimo.principal) {
    enderecos.forEach((endereco) => (endereco.principal = endereco === ultimo));
  }
  return ultimo;
}
