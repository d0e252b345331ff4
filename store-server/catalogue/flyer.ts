/*
 * Builds the flyer page as an HTML string and lists the pages that the shop shows in a frame. The
 * flyer prices each shelf item at the main centre, keeps the products whose offer suits the weekly
 * or the club variant, and renders one list entry for each. Its title comes from the frame list,
 * so the button and the page that it opens carry the same words.
 */
import type { InjecaoIframe, Oferta, Produto } from '../../src/core/records/produto.ts';
import { CD_PADRAO } from '../seed/filial.ts';
import { naLoja } from './products.ts';
import { ITENS } from './shelf.ts';

const PAGINA = '/api-admin/v1/org/194/loja/encarte';

/** The pages that the shop shows in a frame. */
export const frames = (address: string): InjecaoIframe[] => [
  {
    id: 1,
    url: `${address}${PAGINA}`,
    descricao_botao: 'Encarte da semana',
    icone_botao: 'estrela.svg',
    necessita_login: false,
  },
  {
    id: 2,
    url: `${address}${PAGINA}?clube=1`,
    descricao_botao: 'Clube de ofertas',
    icone_botao: 'coracao.svg',
    necessita_login: true,
  },
  {
    id: 3,
    url: `${address}/parceiros/vagas`,
    descricao_botao: 'Vagas abertas',
    icone_botao: '0',
    necessita_login: false,
  },
  { id: 4, url: '', descricao_botao: 'Em breve', icone_botao: 'sino.svg', necessita_login: false },
];

const reais = new Intl.NumberFormat('pt-BR', { style: 'currency', currency: 'BRL' });

function anuncio(produto: Produto, oferta: Oferta): string {
  // Weighed goods are advertised by the kilo and the rest by the piece. With a label of 40,00 and
  // a piece of 0.5 kg, the old price shown is 40,00 and not the 20,00 of the piece.
  const pesado = produto.unidade_sigla === 'KG';
  const [antes, agora] = pesado
    ? [produto.preco_original, oferta.preco_original]
    : [oferta.preco_antigo, oferta.menor_preco];
  return `
  <li>
    <img src="/arquivos/produtos/${produto.imagem}" alt="" loading="lazy">
    ${produto.descricao}
    <small>${oferta.nome}</small>
    <s>${reais.format(antes)}</s>
    <strong>${reais.format(agora)}${pesado ? ' /kg' : ''}</strong>
  </li>`;
}

/** The offers on one page, as the paper flyer has them; the club's are for who has logged in. */
export function encarte(clube: boolean): string {
  // Picked by position, so the weekly flyer must stay first in the list and the club second. Only
  // the caption is read, hence the empty address.
  const { descricao_botao: titulo } = frames('')[clube ? 1 : 0];
  // The flag also asks for the exclusive offers; without them no product could pass the club's
  // test below.
  const anuncios = ITENS.map((item) => naLoja(item, CD_PADRAO, clube)).map((produto) => {
    const { oferta } = produto;
    // Outside the club an offer must lower the price of the piece. One that only gives something
    // else away has equal prices and is left out.
    const mostrar = clube
      ? oferta?.classe_oferta === 'oferta-exclusiva'
      : oferta && oferta.menor_preco < oferta.preco_antigo;
    return oferta && mostrar ? anuncio(produto, oferta) : '';
  });
  return `<!doctype html>
<html lang="pt-BR">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${titulo}</title>
<style>
  body { margin: 0; padding: 16px; font: 15px/1.4 system-ui, sans-serif; background: #fff7ed; color: #292524 }
  h1 { margin: 0 0 16px; font-size: 24px; color: #b42318 }
  ul { display: grid; grid-template-columns: repeat(auto-fill, minmax(140px, 1fr)); gap: 12px; margin: 0; padding: 0; list-style: none }
  li { padding: 12px; border-radius: 12px; background: #fff }
  img { display: block; width: 100%; aspect-ratio: 1 }
  small, s, strong { display: block }
  strong { font-size: 20px; color: #b42318 }
</style>
<h1>${titulo}</h1>
<ul>${anuncios.join('')}</ul>
</html>`;
}
