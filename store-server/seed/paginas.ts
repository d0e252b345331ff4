/*
 * Holds the shop's fixed texts: the terms of use, the institutional pages, the conditions for
 * exchanges and returns, small partner pages and the scripts of outside services. The pages come
 * from a function because some of them carry links that need the server's address, while the
 * constants are ready once the module loads. Those links lead to PARCEIROS by key, as
 * /parceiros/vagas and /parceiros/mapa do, so a key renamed there must be renamed in the page too.
 * The keys of SCRIPTS are tied in the same way to the captcha.js and antifraude.js addresses in
 * settings.ts.
 */
import type { PaginaInstitucional, TermosUso } from '../../src/core/records/atendimento';
import { frames } from '../catalogue/flyer.ts';
import { LOJA } from '../settings.ts';
import { FILIAL_ID } from './filial.ts';

/**
 * A plain constant, unlike the pages below, since its HTML holds no link that depends on the
 * server's address. The indentation inside the template string is part of the text, but HTML
 * collapses it when the text is shown.
 */
export const TERMOS: TermosUso = {
  id: 4,
  texto: `
    <h2>Termos de uso</h2>
    <p>Ao usar o site e o aplicativo do Quitandix, você concorda com as regras abaixo.</p>
    <h3>Compras</h3>
    <p>Preços e ofertas valem para a loja escolhida e podem mudar até a conclusão da compra.</p>
    <h3>Bebidas alcoólicas</h3>
    <p>A venda é proibida para menores de 18 anos.</p>
    <h3>Seus dados</h3>
    <p>Usamos os seus dados para entregar as suas compras e melhorar o nosso atendimento.</p>`,
};

/**
 * Fills in what an ordinary page has in common: shown everywhere, of type "interna", with the
 * title repeated as subtitle. The spread of mais comes last, so a page can override any of these
 * defaults. Page 8 does so with aplicacao and exibir_aplicativo, and page 5 with tipo. Moved
 * further up, mais would lose to the defaults.
 */
const pagina = (
  id: number,
  titulo: string,
  slug: string,
  conteudo: string,
  mais: Partial<PaginaInstitucional> = {},
): PaginaInstitucional => ({
  id,
  filial_id: FILIAL_ID,
  titulo,
  subtitulo: titulo,
  slug,
  conteudo,
  exibir_aplicativo: true,
  aplicacao: 'todos',
  tipo: 'interna',
  ...mais,
});

/** What the customer accepts with an exchange or a return. */
export const TEXTOS: Partial<Record<string, string>> = {
  'termos-de-trocas': '<p>Trocamos produtos com defeito em até 30 dias, com a nota fiscal.</p>',
  'termos-de-devolucao': '<p>Você pode devolver produtos fechados em até 7 dias.</p>',
};

/** Outside pages, by the name under which this server shows them. */
export const PARCEIROS: Partial<Record<string, [titulo: string, texto: string]>> = {
  vagas: ['Trabalhe Conosco', 'Há vagas para repositores e operadores de caixa.'],
  carteira: ['Carteira digital', 'Pagamento autorizado. Volte para a loja.'],
  mapa: ['Nossas lojas', 'Vila Mariana, Pinheiros e uma loja autônoma no Centro.'],
  'busca-cep': ['Busca CEP', 'Digite o nome da rua para saber o CEP.'],
  rastreio: ['Rastreio da entrega', 'O entregador está a 10 minutos do seu endereço.'],
};

export const paginas = (address: string): PaginaInstitucional[] => [
  pagina(
    1,
    'Quem Somos',
    'quem-somos',
    `<p>O Quitandix nasceu em 1982, de uma barraca de frutas na Vila Mariana.</p>
     <p>Hoje são duas lojas, uma loja autônoma e a mesma pergunta de sempre: <em>o que está bom hoje?</em></p>`,
  ),
  pagina(
    2,
    'Política de Privacidade',
    'politica-de-privacidade',
    `<p>Guardamos só o que é preciso para entregar as suas compras: nome, documento, contato e endereço.</p>
     <p>Você pode pedir a exclusão da sua conta a qualquer momento, em <strong>Meu Perfil</strong>.</p>`,
  ),
  pagina(
    3,
    'Simulador de Frete',
    'simulador-de-frete',
    '<p>Veja quanto custa receber as suas compras em casa.</p>',
  ),
  pagina(4, 'Fale Conosco', 'fale-conosco', ''),
  pagina(5, 'Clube de Vantagens', 'clube-de-vantagens', '', {
    tipo: 'iframe',
    injecao_iframe_id: 2,
    injecao_iframe: { url: frames(address)[1].url, exigir_login: true },
  }),
  pagina(6, 'Trabalhe Conosco', 'trabalhe-conosco', '', {
    tipo: 'externa',
    link: `${address}/parceiros/vagas`,
  }),
  pagina(
    7,
    'Como Comprar',
    'como-comprar',
    // As it comes out of an editor of former times.
    `<style>h3 { color: #b42318 } td { padding: 8px; border: 1px solid #ccc }</style>
     <h3>Passo a passo</h3>
     <ol><li>Escolha a loja</li><li>Encha o carrinho</li><li>Receba em casa ou retire</li></ol>
     <table width="1400" style="width: 1400px"><tr><td>Entrega</td><td>Todos os dias, das 8h às 20h</td></tr></table>
     <iframe src="${address}/parceiros/mapa" width="1200" height="260" frameborder="0" title="Nossas lojas"></iframe>
     <p onclick="document.title = 'handler'">Dúvidas? Fale com a gente.</p>
     <script>document.title = 'script'</script>`,
  ),
  pagina(8, 'Cookies', 'cookies', '<p>Usamos cookies para lembrar do seu carrinho.</p>', {
    aplicacao: 'site',
    exibir_aplicativo: false,
  }),
  pagina(9, 'Notificações', 'notificacoes', '<p>Avisamos quando a sua compra sai da loja.</p>', {
    aplicacao: 'aplicativo',
  }),
  pagina(10, 'Ofertas da Semana', 'ofertas-da-semana', '', {
    tipo: 'externa',
    link: `${address.replace('localhost', LOJA.domainKey)}/ofertas`,
  }),
];

/** What outside services run in the program's pages. */
export const SCRIPTS: Partial<Record<string, string>> = {
  // Counts the orders that the branch's advertisements have led to.
  'conversion_async.js': 'globalThis.conversoes = (globalThis.conversoes ?? 0) + 1;',
  // Each visit of the payment page loads it again.
  'antifraude.js': `{
    const [, campo] = csdp.q.find(([comando]) => comando === 'outputsessionid');
    document.getElementById(campo).value = crypto.randomUUID();
  }`,
  'captcha.js': `
    const caixas = [];
    globalThis.grecaptcha = {
      render(lugar, { callback }) {
        const rotulo = lugar.appendChild(document.createElement('label'));
        const caixa = rotulo.appendChild(document.createElement('input'));
        caixa.type = 'checkbox';
        caixa.onchange = () => callback(caixa.checked ? 'pessoa' : '');
        rotulo.append(' Não sou um robô');
        return caixas.push(caixa) - 1;
      },
      reset: (numero) => void (caixas[numero].checked = false),
    };
    orvCaptchaReady();`,
};
