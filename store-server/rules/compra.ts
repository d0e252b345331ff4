import { CompraStatus, CompraTipo, MomentoPagamento } from '../../src/core/enums.ts';
import type { Endereco } from '../../src/core/records/cliente';
import type { CompraPagamento, CompraProduto } from '../../src/core/records/compra';
import type { Horario, TipoEntrega } from '../../src/core/records/entrega';
import type { FormaPagamento } from '../../src/core/records/pagamento';
import { filialDoCentro } from '../seed/filial.ts';
import type { CarrinhoGuardado, CompraGuardada, State } from '../state.ts';
import { cabecalho, centro, type Item, itens } from './carrinho.ts';
import { endereco } from './cliente.ts';
import { dataEscrita } from './datas.ts';
import { centavos } from './precos.ts';

type Direito =
  | 'efetuar_cancelamento'
  | 'efetuar_troca'
  | 'efetuar_devolucao'
  | 'comprar_novamente'
  | 'concluir_compra';

/** What the customer reads of a status, and what they may do with the order then. */
const SITUACOES: Partial<Record<CompraStatus, [texto: string, ...Direito[]]>> = {
  [CompraStatus.EM_PROCESSO_DE_COMPRA]: [
    'Aguardando pagamento',
    'concluir_compra',
    'efetuar_cancelamento',
  ],
  [CompraStatus.AGUARDANDO_ATENDIMENTO]: [
    'Pedido recebido',
    'efetuar_cancelamento',
    'comprar_novamente',
  ],
  [CompraStatus.EM_SEPARACAO]: ['Em separação', 'comprar_novamente'],
  [CompraStatus.EM_ENTREGA]: ['Saiu para entrega', 'comprar_novamente'],
  [CompraStatus.ENTREGUE]: ['Entregue', 'efetuar_troca', 'efetuar_devolucao', 'comprar_novamente'],
  [CompraStatus.FINALIZADA]: ['Finalizada', 'comprar_novamente'],
  [CompraStatus.CANCELADA]: ['Cancelada', 'comprar_novamente'],
};

export function situacao(status: CompraStatus) {
  const [status_cliente, ...direitos] = SITUACOES[status] ?? ['Em andamento'];
  return {
    compra_status_id: status,
    status_cliente,
    efetuar_cancelamento: direitos.includes('efetuar_cancelamento'),
    efetuar_troca: direitos.includes('efetuar_troca'),
    efetuar_devolucao: direitos.includes('efetuar_devolucao'),
    comprar_novamente: direitos.includes('comprar_novamente'),
    concluir_compra: direitos.includes('concluir_compra'),
  };
}

/** The fee for picking and packing; large purchases are free of it. */
export const taxaServico = (valor: number) => ({
  valor_taxa: valor < 150 ? 2.9 : 0,
  mensagem: 'Separação e embalagem dos produtos. Grátis em compras a partir de R$ 150,00.',
});

export interface NovaCompra {
  id: number;
  carrinho: CarrinhoGuardado;
  /** The customer's; a purchase for pickup may do without. */
  endereco?: Endereco;
  tipo: TipoEntrega;
  horario?: Horario;
  criada?: Date;
}

/** An order made from a cart: what was chosen is copied, so that later changes leave it alone. */
export function novaCompra(dados: NovaCompra): CompraGuardada {
  const { id, carrinho, endereco, tipo, horario, criada = new Date() } = dados;
  const { preco, quantidade, loja_autonoma } = cabecalho(carrinho);
  const frete = centavos((tipo.frete ?? 0) - tipo.desconto);
  const taxa_de_servico = taxaServico(preco).valor_taxa;
  const entrega = horario && `${horario.date}T${horario.intervalo.slice(0, 5)}:00-03:00`;
  return {
    clienteId: Number(carrinho.dono),
    linhas: carrinho.linhas,
    respostas: [],
    recusas: 0,
    consultas: 0,
    compra: {
      id,
      filial_id: filialDoCentro(carrinho.cdId),
      centro_distribuicao_id: carrinho.cdId,
      centro_distribuicao: centro(carrinho.cdId),
      loja_autonoma,
      created: criada.toISOString(),
      data_entrega: new Date(entrega ?? criada).toISOString(),
      data_entregue: null,
      data_entrega_formatada: horario?.label ?? dataEscrita(criada),
      tipo_compra: CompraTipo.COMPRAS,
      track: null,
      total_itens: quantidade,
      produtos: itens(carrinho).map(produtoComprado),
      // The campaigns haven't heard of it yet.
      adwords: false,
      valor_inicial: preco,
      valor_final: centavos(preco + frete + taxa_de_servico),
      valor_descontos: 0,
      valor_acrescimos: 0,
      valor_alteracoes: 0,
      frete,
      taxa_de_servico,
      compra_pagamentos: [],
      compra_descontos: [],
      endereco: endereco && !tipo.retirada ? endereco : enderecoDaLoja(carrinho.cdId, endereco?.id),
      // Of all its slots only the chosen one belongs to an order.
      tipo_entrega: {
        ...tipo,
        horarios_formatados: [],
        horarios_formatados_calendario: [],
        horario_selecionado: horario ?? null,
      },
      ...situacao(CompraStatus.EM_PROCESSO_DE_COMPRA),
    },
  };
}

/** Where a purchase is picked up, under the number of the customer's own address. */
function enderecoDaLoja(cdId: number, id = 0): Endereco {
  const { nome_site, endereco: loja } = centro(cdId);
  return endereco(id, { ...loja, titulo: nome_site, sigla: loja.estado });
}

function produtoComprado(item: Item): CompraProduto {
  const { produto_id, descricao, imagem, link, quantidade, disponivel, departamento } = item;
  const { unidade_sigla, possui_unidade_diferente, quantidade_unidade_diferente } = item;
  const preco = item.oferta?.preco_antigo ?? item.preco_base;
  const preco_total = centavos(item.preco * quantidade);
  return {
    id: produto_id,
    produto_id,
    descricao,
    imagem,
    link,
    unidade_sigla,
    possui_unidade_diferente,
    quantidade_unidade_diferente,
    disponivel,
    departamento,
    quantidade,
    preco,
    preco_venda: centavos(item.preco),
    preco_total,
    // Its offer is in the price already.
    desconto: 0,
    brinde: !!item.brinde,
  };
}

/** An order is paid in one way, so that the payment can go by the order's number. */
export const pagamento = (
  id: number,
  forma: FormaPagamento,
  valor: number,
  mais: Partial<CompraPagamento> = {},
): CompraPagamento => ({
  id,
  valor,
  juros: 0,
  parcelas: 1,
  cc_number: null,
  carteira_digital: forma.carteira_digital,
  online: forma.pagamento === MomentoPagamento.PRE_PAGO,
  created: new Date().toISOString(),
  qr_code: null,
  qr_code_text: null,
  deep_link: null,
  forma_pagamento: { ...forma, logo: forma.logomarca },
  ...mais,
});

/** A customer has at most one purchase that is begun and not sent. */
export const emProcesso = ({ compras }: State, clienteId?: number) =>
  compras.find(
    ({ clienteId: de, compra }) =>
      de === clienteId && compra.compra_status_id === CompraStatus.EM_PROCESSO_DE_COMPRA,
  );

/** After too many refused cards a purchase can only be paid on delivery. */
export const semPagamentoOnline = ({ contexto }: State, compra?: CompraGuardada) =>
  (compra?.recusas ?? 0) >= Number(contexto.parametros.limite_tentativas_pre_pago);
