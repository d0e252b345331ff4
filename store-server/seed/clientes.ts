/*
 * Builds the seven customers that the shop starts with, each through novoCliente with personal
 * data, a password and the state that sets the customer apart. The list is a function because its
 * dates count from the moment of the call. Lists and notifications import from here while this
 * module imports from them; that circle holds only because each side reads the other's values
 * inside functions, not while the modules load. Ids are given by hand and do not repeat between
 * customers: addresses from 2001, coupons from 3001, cards from 4001.
 */
import { addDays } from 'date-fns/addDays';
import { subYears } from 'date-fns/subYears';
import { TipoOferta } from '../../src/core/enums.ts';
import type { Cupom, Endereco } from '../../src/core/records/cliente';
import type { Json } from '../../src/core/records/comum';
import { endereco, novoCliente } from '../rules/cliente.ts';
import type { ClienteGuardado } from '../state.ts';
import { movimentos } from './cashback.ts';
import { FILIAL_ID } from './filial.ts';
import { CHURRASCO, MES, produtos } from './listas.ts';
import { deTodoTipo, notificacao } from './notificacoes.ts';
import { TERMOS } from './paginas.ts';

/**
 * Her orders are numbered down from 5000 in the order of DE_ANA, and two records here rely on
 * that: coupon 3003 names 4998, the delivered order from six days ago, and her first notification
 * names 4999, the one on its way. A row put in or taken out at the top of DE_ANA makes both point
 * to another order.
 */
export const ANA = 1001;
/**
 * Owns two shopping lists and takes part in one of Ana's, but gets no orders, since compras makes
 * them for Ana and Fábio alone.
 */
export const BRUNO = 1002;
/**
 * Owns the six lists with ids 6005 to 6010, among them an empty one and one without a name, and
 * gets a notification of each kind from deTodoTipo.
 */
export const ELISA = 1006;
/**
 * His two hundred orders are six written out in DE_FABIO and 194 from antigas, with ids from 7200
 * down to 7001. He needs at least one address, because historico takes the first for every order.
 */
export const FABIO = 1007;

/** So many days from now, as the services send dates. */
export const dias = (quantos: number) => addDays(new Date(), quantos).toISOString();

/**
 * Shared by five customers, who spread it and change what differs: Bruno's copy has number 100 and
 * keeps the street and the postcode. The copies also keep `principal: true`, so use it once per
 * customer, or two addresses would both claim to be the main one. The postcode begins with 04,
 * which gets deliveries from the default centre and pickup at the mall, but no delivery from the
 * small centre downtown.
 */
const casa: Partial<Endereco> = {
  titulo: 'Casa',
  cep: '04101300',
  logradouro: 'Rua Vergueiro',
  numero: '2949',
  complemento: 'Apto 82',
  bairro: 'Vila Mariana',
  cidade: 'São Paulo',
  sigla: 'SP',
  referencia: 'Em frente à praça',
  principal: true,
};
/**
 * Has no `principal`, so it can stand beside a copy of `casa`. Its postcode begins with 01, which
 * the small centre downtown delivers to as well.
 */
const trabalho: Partial<Endereco> = {
  titulo: 'Trabalho',
  cep: '01310100',
  logradouro: 'Avenida Paulista',
  numero: '1578',
  bairro: 'Bela Vista',
  cidade: 'São Paulo',
  sigla: 'SP',
};

/**
 * An address made for the sake of its postcode; the city and state stay those of `trabalho`, even
 * for a postcode outside the area. consultarCep reads the first two digits: 07010000 gives 7, so
 * pickup only, and 13010000 gives 13, so nothing at all. 05800000 gives 5 and counts as served,
 * yet entregaEm refuses it for every centre.
 */
const lugar = (id: number, titulo: string, cep: string, logradouro: string) =>
  endereco(id, { ...trabalho, titulo, cep, logradouro, numero: '45', bairro: 'Centro' });

/**
 * `validade` counts in days from now, and the coupon was created thirty days before it ends. With
 * 25 it was created five days ago; with -2 it is 32 days old and ended the day before yesterday.
 * `compra_id` stays null unless the coupon is tied to an order. For a coupon without an end,
 * spread the result and set `validade` to null afterwards, as Elisa's second one does: the sum
 * needs a number.
 */
const cupom = (
  id: number,
  valor: number,
  validade: number,
  descricao: string,
  compra_id: number | null = null,
): Json<Cupom> => ({
  id,
  valor,
  validade: dias(validade),
  created: dias(validade - 30),
  compra_id,
  cupom_motivo: { descricao },
  observacoes: descricao,
  codigo: `CUPOM${id}`,
});

/** All log in with this password. */
const SENHA = '123456';

/** A customer for each kind of road through the shop. */
export const clientes = (): ClienteGuardado[] => [
  novoCliente(
    ANA,
    {
      nome: 'Ana',
      sobrenome: 'Souza',
      email: 'ana@loja.localhost',
      cpf: '39053344705',
      sexo: 'F',
      data_nascimento: '1988-04-12',
      telefone_celular: '11987654321',
      telefone_fixo: '1132654321',
      comunicacao_email: true,
    },
    SENHA,
    {
      filiais: [FILIAL_ID],
      telefoneValidado: true,
      termosAprovados: TERMOS.id,
      saldoCashback: 37.5,
      enderecos: [endereco(2001, casa), endereco(2002, trabalho)],
      favoritos: [...MES, ...produtos('Manteiga com Sal; Queijo Minas; Uva Preta; Iogurte Grego')],
      cupons: [
        cupom(3001, 10, 25, 'Pedido com atraso'),
        cupom(3002, 5, 6, 'Aniversário'),
        cupom(3003, 8, 12, 'Produto em falta', 4998),
        cupom(3004, 12, -2, 'Promoção de inverno'),
      ],
      descontosIndicacao: [
        {
          valor_desconto: 15,
          motivo: 'Bruno fez a primeira compra',
          validade: dias(20),
          created: dias(-10),
        },
      ],
      cartoes: [
        { id: 4001, numero_cartao: '**** **** **** 4242', bandeira: 'visa', adquirente_id: 3 },
        {
          id: 4002,
          numero_cartao: '**** **** **** 5100',
          bandeira: 'mastercard',
          adquirente_id: 3,
        },
        // Refused by its bank.
        { id: 4003, numero_cartao: '**** **** **** 0002', bandeira: 'elo', adquirente_id: 3 },
        // Of a brand that the branch has given up.
        { id: 4004, numero_cartao: '**** **** **** 7731', bandeira: 'hipercard', adquirente_id: 3 },
        { id: 4005, numero_cartao: '**** **** **** 1881', bandeira: 'visa', adquirente_id: 3 },
      ],
      notificacoes: [
        notificacao(1, 'Seu pedido saiu para entrega', 'Acompanhe o trajeto.', false, {
          model: 'DetalheDoPedido',
          foreign_key: 4999,
        }),
        notificacao(2, 'Feira fresquinha', 'Frutas e legumes com 20% de desconto.', false, {
          model: 'Oferta',
          oferta: {
            tag: 'feira-da-semana',
            tipo_oferta_id: TipoOferta.CATEGORIA_DE_PRODUTOS,
            oferta_id: 12,
            data_final: dias(5),
          },
        }),
        notificacao(3, 'Arroz mais barato', 'Aproveite para encher a despensa.', true, {
          model: 'Produto',
          produto: { id: MES[0], link: 'arroz' },
        }),
        notificacao(4, 'Seu carrinho está esperando', 'Os preços podem mudar.', true, {}),
      ],
    },
  ),

  // Has not accepted the latest terms, and is new to the telesales operators' branch.
  novoCliente(
    BRUNO,
    {
      nome: 'Bruno',
      sobrenome: 'Lima',
      email: 'bruno@loja.localhost',
      cpf: '52998224725',
      sexo: 'M',
      data_nascimento: '1979-11-30',
      telefone_celular: '11912345678',
    },
    SENHA,
    { enderecos: [endereco(2003, { ...casa, numero: '100' })], favoritos: CHURRASCO },
  ),

  // Under age, and without a mobile number or an address.
  novoCliente(
    1003,
    {
      nome: 'Caio',
      sobrenome: 'Reis',
      email: 'caio@loja.localhost',
      cpf: '16899535009',
      data_nascimento: subYears(new Date(), 17).toISOString(),
    },
    SENHA,
    { termosAprovados: TERMOS.id },
  ),

  novoCliente(
    1004,
    {
      nome: 'Marta',
      sobrenome: 'Nunes',
      email: 'mercearia@loja.localhost',
      tipo_cliente: 'PJ',
      cpf: '71460238001',
      cnpj: '11222333000181',
      razao_social: 'Nunes Comércio de Alimentos Ltda',
      nome_fantasia: 'Mercearia da Marta',
      inscricao_estadual: '110042490114',
      telefone_celular: '11955554444',
    },
    SENHA,
    {
      telefoneValidado: true,
      termosAprovados: TERMOS.id,
      saldoCashback: 1182.83,
      movimentosCashback: movimentos(),
      enderecos: [endereco(2004, { ...casa, titulo: 'Mercearia' })],
    },
  ),

  novoCliente(
    1005,
    { nome: 'Davi', sobrenome: 'Costa', email: 'davi@loja.localhost', cpf: '11144477735' },
    '',
    { parceiro: 'Entrega Ligeira' },
  ),

  // Has an address for each answer to a postcode, and has never been asked for her sex.
  novoCliente(
    ELISA,
    {
      nome: 'Elisa',
      sobrenome: 'Prado',
      email: 'elisa@loja.localhost',
      cpf: '86288366757',
      sexo: null,
      telefone_celular: '11966667777',
    },
    SENHA,
    {
      filiais: [FILIAL_ID],
      telefoneValidado: true,
      termosAprovados: TERMOS.id,
      enderecos: [
        endereco(2005, { ...trabalho, complemento: '12º andar' }),
        endereco(2006, { ...casa, numero: '310', complemento: '' }),
        lugar(2007, 'Sítio, sem rua', '02900000', 'Estrada do Mel'),
        lugar(2008, 'Só retirada', '07010000', 'Rua do Rosário'),
        lugar(2009, 'Sem loja que entregue', '05800000', 'Rua das Palmas'),
        lugar(2010, 'Fora da área', '13010000', 'Rua Barão de Jaguara'),
        lugar(2011, 'Casa da minha avó, que mora no fundo da vila', '01002000', 'Rua Direita'),
      ],
      // One of them never ends.
      cupons: [
        cupom(3005, 20, 1, 'Indicação'),
        { ...cupom(3006, 7, 0, 'Boas-vindas'), validade: null },
      ],
      notificacoes: deTodoTipo(5103),
    },
  ),

  // Has bought two hundred times.
  novoCliente(
    FABIO,
    {
      nome: 'Fábio',
      sobrenome: 'Moraes',
      email: 'fabio@loja.localhost',
      cpf: '45317828791',
      telefone_celular: '11944443333',
    },
    SENHA,
    {
      filiais: [FILIAL_ID],
      telefoneValidado: true,
      termosAprovados: TERMOS.id,
      enderecos: [endereco(2012, { ...casa, numero: '88' })],
    },
  ),
];
