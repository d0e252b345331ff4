import type { InjectOptions } from 'fastify';
import { createServer } from './server.ts';

const API = '/api-admin/v1/org/194';

/** Short names for the beginnings of the paths; a number after "C" names a centre. */
const address = (path: string) =>
  path
    .replace(/^C(\d*)\//, (_, cd) => `${API}/filial/5/centro_distribuicao/${cd || 12}/loja/`)
    .replace(/^F\//, `${API}/filial/5/loja/`)
    .replace(/^L\//, `${API}/loja/`)
    .replace(/^W\//, '/ws/loja/');

/** For the tests: a store of their own, and programs that call it, each with its session. */
export async function openStore(parameters?: object) {
  const app = await createServer({ port: 0 });
  const inject = (options: InjectOptions) =>
    app.inject({ ...options, headers: { 'content-type': 'application/json', ...options.headers } });
  await inject({ method: 'POST', url: '/_test/reset', payload: parameters });

  return (sessao: string) => {
    let token = '';
    /** "POST F/logar" and its body; gives the answer's body with its status. */
    const call = async (call: string, payload?: object) => {
      const [method, path] = call.split(' ');
      const headers = { 'sessao-id': sessao, authorization: `Bearer ${token}` };
      const answer = await inject({
        method: method as 'GET',
        url: address(path),
        headers,
        payload,
      });
      return { status: answer.statusCode, ...answer.json() };
    };
    const login = async (nome: string) => {
      const usuario = `${nome}@loja.localhost`;
      token = (await call('POST F/logar', { usuario, password: '123456' })).data;
    };
    const add = (mercadoria_id: number, quantidade: number, cd = '') =>
      call(`POST C${cd}/carrinhos/atualizar_item/omnichannel`, {
        mercadoria_id,
        quantidade,
        observacao: '',
        tipo: 1,
      });
    return { call, login, add };
  };
}
