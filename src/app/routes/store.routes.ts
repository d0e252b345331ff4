/*
 * Lists the shop's addresses, each row either loading a page or redirecting an older address to a
 * present one. The guards come mostly from three shared lists that build on one another or are
 * combined in the row, and their order is their priority when several refuse. The router tries
 * rows from the top, so a longer address such as 'institucional/paginas/fale-conosco' stands above
 * 'institucional', whose module could otherwise take the rest of it. A redirect carries over the
 * parameters its target names and drops the others: 'clientes/cadastro/:cep' loses its cep.
 */
import { Routes } from '@angular/router';
import { ConviteListaGuard } from '@pages/lists/convite/convite-lista.guard';
import { CarrinhoNaoVazioGuard } from '@state/cart/carrinho/carrinho-nao-vazio.guard';
import { SelecaoCdObrigatoriaGuard } from '@state/context/centro-distribuicao/selecao-cd-obrigatoria.guard';
import { AuthGuard } from '@state/context/cliente/auth.guard';
import { ExigeAutenticacaoGuard } from '@state/context/cliente/exige-autenticacao.guard';
import { TelefoneValidadoGuard } from '@state/context/cliente/telefone-validado.guard';
import { CompraEmProcessoGuard } from '@state/context/compra-em-processo/compra-em-processo.guard';
import { FilialSemEcommerceGuard } from '@state/context/filial/filial-sem-ecommerce.guard';
import { CadastroIncompletoDesktopGuard } from './cadastro-incompleto-desktop.guard';
import { OfertaExclusivaGuard } from './oferta-exclusiva.guard';
import { ProdutoSlugGuard } from './produto-slug.guard';
import { moved, page } from './route-kit';
import { SiteLojaGuard } from './site-loja.guard';

/** Whoever may look at the branch. */
const visit = [ExigeAutenticacaoGuard, SelecaoCdObrigatoriaGuard];
/** Whoever may buy in it. */
const shop = [...visit, FilialSemEcommerceGuard];
/** Whoever may go on to pay. */
const checkout = [CompraEmProcessoGuard, TelefoneValidadoGuard, FilialSemEcommerceGuard];

/**
 * The fixed parent in the breadcrumbs of 'receitas' and 'resumo-compra'. The rows share this one
 * object, so whoever reads a row's data must not change it.
 */
const home = { label: 'Home', link: '/' };
/**
 * Links to '/' and not to '/loja', because the guards settle which home the branch has. With
 * exibe_home_omni and filial_sem_ecommerce both off, '/' becomes 'home' and HomeOmniGuard sends it
 * on to '/loja'. With exibe_home_omni on, '/' stays on 'home', and on the storefront SiteLojaGuard
 * would turn '/loja' back to '/' anyway.
 */
const loja = { label: 'Loja', link: '/' };

/**
 * Shared by three child rows, so the page must cope with a missing departamento or secao. Their
 * parent passes null as its module because page() keeps children only then; with a loader it would
 * drop them. The parent has no component, so the children inherit its breadcrumb, and its shop
 * guards stand before them all.
 */
const departamentos = () =>
  import('@pages/catalogue/departamentos/classificacao-mercadologica-container.module');
/**
 * Opens with or without a chave in the address. Neither row has a guard, and one that demands a
 * login could shut out the very customer who has lost the password.
 */
const recuperarSenha = () =>
  import('@pages/access/recuperar-senha/recuperar-senha-container.module');
/**
 * The bare address asks AuthGuard, the one with a parameter asks no guard, so the page can't take
 * for granted that AuthGuard has let the visitor in. The hyphen in 'tipo-validacao' means that the
 * parameter has to be read with brackets, as params['tipo-validacao'].
 */
const validarTelefone = () =>
  import('@pages/access/validar-celular/validar-numero-celular-container.module');
/**
 * Serves the address with a name and the one without. In the shorter row ProdutoSlugGuard comes
 * first, so its redirect wins over a refusal by the shop guards: 'produto/1101-cafe' becomes
 * '/produto/1101/cafe', where the longer row asks those guards again. Both rows set noReuse, so
 * that a change in the query alone opens a new page too.
 */
const produto = () => import('@pages/catalogue/produto/produto-container.module');
/**
 * Serves the list of ingredients with and without the 'comprar' piece, so that parameter may be
 * missing. Both rows have the same guards; a change to one most likely belongs in the other.
 */
const ingredientes = () => import('@pages/lists/receitas/ingredientes-receita-container.module');

/**
 * Spread into a row's options, not into its data. page() tests for undefined and not for a falsy
 * value, so this false does reach the data, and a row that says nothing has no such key. Three
 * states have to be told apart: true, false and absent.
 */
const noCompra = { compraEmProcesso: false };
/**
 * Used by 'pagamento' alone. That row and 'resumo-compra' share the checkout guards,
 * CompraEmProcessoGuard among them, yet carry opposite values here, so the two constants can't be
 * moved into the shared list or swapped.
 */
const compra = { compraEmProcesso: true };

/* prettier-ignore */
export const STORE_ROUTES: Routes = [
  page('login', () => import('@pages/access/login/login-container.module')),
  moved('clientes/cadastro', 'cadastrar'),
  moved('clientes/cadastro/:cep', 'cadastrar'),
  page('cadastrar', () => import('@pages/access/cadastro/cadastro-container.module')),
  page('menu', () => import('@pages/support/menu/main-menu-container.module'), { guards: visit, tab: true, breadcrumb: 'Menu', data: { headerDesktopIsVisible: false, footerDesktopIsVisible: false } }),
  page('televendas', () => import('@pages/access/televendas/televendas-container.module')),
  page('termos-uso', () => import('@pages/access/termos-uso/termos-uso-container.module'), { guards: visit }),
  moved('produtos/departamento/:departamento', 'departamentos/:departamento'),
  moved('produtos/departamento/:departamento/:secao', 'departamentos/:departamento/:secao'),
  page('departamentos', null, {
    guards: shop,
    tab: true,
    breadcrumb: { getFromParentLink: true, fixedParent: loja },
    children: [
      page('', departamentos, { tab: true }),
      page(':departamento', departamentos, { tab: true }),
      page(':departamento/:secao', departamentos, { tab: true }),
    ],
  }),
  page('receitas', () => import('@pages/lists/receitas/lista-receitas-container.module'), { guards: shop, tab: true, breadcrumb: { label: 'Receita', fixedParent: home } }),
  moved('receitas/:id/:slug', 'receita/:id'),
  page('receita/:id', () => import('@pages/lists/receitas/receita-container.module'), { guards: shop, tab: true }),
  page('receita/:id/ingredientes/:lista_id', ingredientes, { guards: shop, tab: true }),
  page('receita/:id/ingredientes/:lista_id/comprar/:comprar', ingredientes, { guards: shop, tab: true }),
  page('entrega-retirada/endereco/:acao', () => import('@pages/delivery/alterar-endereco/alterar-endereco-container.module'), { guards: [AuthGuard, FilialSemEcommerceGuard, CadastroIncompletoDesktopGuard] }),
  page('entrega-retirada', () => import('@pages/delivery/entrega-retirada/entrega-retirada-container.module'), { guards: [FilialSemEcommerceGuard, CadastroIncompletoDesktopGuard] }),
  moved('institucional/paginas/fale-conosco', 'institucional/fale-conosco'),
  page('institucional', () => import('@pages/support/institucional/institucional-container.module'), { data: { footerResponsivoIsVisible: false } }),
  page('clientes/redefinirSenha', recuperarSenha),
  page('clientes/redefinirSenha/:chave', recuperarSenha),
  page('sobre', () => import('@pages/support/sobre/sobre-container.module'), { guards: visit }),
  moved('buscas', 'busca'),
  page('busca', () => import('@pages/catalogue/busca/busca-container.module'), { guards: shop, tab: true, breadcrumb: { label: 'Busca', fixedParent: loja } }),
  page('compartilhar-lista/:slug', () => import('@pages/lists/convite/convite-lista-container.module'), { guards: [ConviteListaGuard, AuthGuard, FilialSemEcommerceGuard] }),
  page('filtro', () => import('@pages/catalogue/filtro/filtro-container.module'), { guards: shop }),
  page('nao-encontrado', () => import('@pages/catalogue/nao-encontrado/nao-encontrado-container.module'), { guards: shop }),
  page('fale-conosco', () => import('@pages/support/fale-conosco/fale-conosco-container.module'), { tab: true }),
  page('colecoes', () => import('@pages/catalogue/colecoes/colecoes-container.module'), { guards: shop, tab: true, breadcrumb: 'Coleções' }),
  moved('produtos/colecoes/:id/:slug', 'colecoes/:id/:slug'),
  page('colecoes/:id/:slug', () => import('@pages/catalogue/colecoes/colecao-container.module'), { guards: shop, tab: true }),
  page('tag/:tag/:tag_id', () => import('@pages/catalogue/vitrines/tag-produtos-container.module'), { guards: shop, tab: true }),
  page('loja', () => import('@pages/home/home-ecommerce/home-ecommerce-container.module'), { guards: [...shop, SiteLojaGuard], tab: true, breadcrumb: 'Loja' }),
  page('carrinho', () => import('@pages/cart/carrinho/carrinho-container.module'), { guards: [...shop, CompraEmProcessoGuard], tab: true, breadcrumb: 'Carrinho', ...noCompra }),
  page('produto/:id', produto, { guards: [ProdutoSlugGuard, ...shop], tab: true, data: { noReuse: true } }),
  page('produto/:id/:slug', produto, { guards: shop, tab: true, data: { noReuse: true } }),
  moved('produtos/detalhe/:id', 'produto/:id'),
  moved('produtos/detalhe/:id/:slug', 'produto/:id/:slug'),
  page('produtoImagem', () => import('@pages/catalogue/zoom/produto-zoom-container.module'), { guards: visit }),
  moved('checkout/carrinho', 'resumo-compra'),
  page('resumo-compra', () => import('@pages/payment/resumo-compra/resumo-compra-container.module'), { guards: [AuthGuard, SelecaoCdObrigatoriaGuard, CarrinhoNaoVazioGuard, ...checkout, CadastroIncompletoDesktopGuard], breadcrumb: { label: 'Carrinho', fixedParent: home }, ...noCompra }),
  page('destaques', () => import('@pages/catalogue/ofertas/oferta-container.module'), { guards: [...shop, OfertaExclusivaGuard], tab: true, breadcrumb: 'Destaques' }),
  moved('produtos/ofertas/tags/:tag', 'oferta/:tag'),
  page('oferta/:tag', () => import('@pages/catalogue/ofertas/oferta-container.module'), { guards: [...shop, OfertaExclusivaGuard], tab: true }),
  page('ofertas-detalhes/:id', () => import('@pages/catalogue/ofertas/ofertas-detalhes-container.module'), { guards: shop, tab: true }),
  page('ofertas', () => import('@pages/catalogue/ofertas/ofertas-container.module'), { guards: shop, tab: true, breadcrumb: { label: 'Ofertas', fixedParent: loja } }),
  page('resumo-compra/perguntas/:insercao', () => import('@pages/payment/perguntas/perguntas-container.module'), { guards: [...shop, CompraEmProcessoGuard], ...noCompra }),
  moved('checkout/pagamento', 'pagamento'),
  page('pagamento', () => import('@pages/payment/pagamento/pagamento-container.module'), { guards: [...visit, ...checkout], ...compra }),
  page('substituir-produto', () => import('@pages/cart/substituir-produto/substituir-produto-container.module'), { guards: shop }),
  moved('produtos/mais-vendidos/:departamento', 'mais-vendidos'),
  page('mais-vendidos', () => import('@pages/catalogue/vitrines/mais-vendidos-container.module'), { guards: shop, tab: true, breadcrumb: { label: 'Mais Vendidos', fixedParent: loja } }),
  page('iframe/:iframeId', () => import('@pages/support/iframe/iframe-container.module'), { guards: [ExigeAutenticacaoGuard], tab: true }),
  moved('verificar-celular', 'validar-telefone'),
  page('validar-telefone', validarTelefone, { guards: [AuthGuard] }),
  page('validar-telefone/:tipo-validacao', validarTelefone),
  moved('checkout/resumo/:compra', 'compra-finalizada/:compra'),
  page('compra-finalizada/:compra', () => import('@pages/payment/compra-finalizada/compra-resumo-final-container.module'), { guards: [AuthGuard], tab: true }),
  page('carrinho-antigo', () => import('@pages/cart/carrinho-antigo/carrinho-antigo-container.module'), { guards: [ExigeAutenticacaoGuard, FilialSemEcommerceGuard], tab: false }),
  page('vitrines/:id', () => import('@pages/catalogue/vitrines/vitrines-container.module'), { guards: shop, tab: true, breadcrumb: { label: 'Vitrines', fixedParent: loja } }),
  page('produtos-patrocinados', () => import('@pages/catalogue/vitrines/produtos-patrocinados-container.module'), { guards: shop, tab: true, breadcrumb: { label: 'Produtos Patrocinados', fixedParent: loja } }),
  moved('minhas-listas/criadas-por-mim', 'minha-conta/minhas-listas'),
  moved('minhas-listas/produtos/:lista', 'minha-conta/minhas-listas/detalhes/:lista'),
  page('pagina-nao-encontrada', () => import('@pages/support/pagina-nao-encontrada/pagina-nao-encontrada.module'), { tab: true }),
];
