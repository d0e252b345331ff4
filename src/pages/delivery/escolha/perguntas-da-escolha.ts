/*
 * Holds the dialog texts of the delivery choice as data; nothing here opens a dialog. PERGUNTAS is
 * keyed by Passo without 'aplicar' and 'sair', so a step added to that union doesn't compile until
 * it has a text here or is excluded too. The texts for a change of centre build on MUDANCA_DE_CD,
 * before whose subtitle proporCd puts the name of the centre. The constants further down are for
 * situations that proximoPasso doesn't return as steps.
 */
import { texto } from '@core/html/texto';
import type { CentroDistribuicao } from '@core/records/filial';
import { MUDANCA_DE_CD } from '@state/delivery/tipo-entrega/mudanca-de-cd';
import type { DialogConfig } from '@ui/dialog/dialog.service';
import type { Passo } from './proximo-passo';

/** What the customer is told, or asked, before a choice counts. */
export const PERGUNTAS: Record<Exclude<Passo, 'aplicar' | 'sair'>, DialogConfig> = {
  escolherEndereco: {
    title: 'Selecione um endereço de entrega',
    subTitle:
      'Você optou por receber a compra em casa mas não selecionou nenhum endereço. Por favor, selecione um endereço para receber sua compra.',
    buttonConfirmText: 'Ok, entendi!',
  },
  escolherCdEntrega: {
    title: 'Selecione a loja para fazer a compra',
    subTitle: 'Por favor, selecione a loja que deseja fazer a sua compra.',
    buttonConfirmText: 'Selecionar loja',
  },
  escolherCdRetirada: {
    title: 'Selecione uma loja para fazer a retirada',
    subTitle:
      'Você optou por fazer a retirada da compra, mas não selecionou a loja desejada. Por favor, selecione a loja que deseja fazer a retirada ou opte por receber em casa.',
    buttonConfirmText: 'Selecionar loja',
    buttonCancelText: 'Receber em casa',
  },
  lerQrCode: {
    title: 'Leitura do QrCode da loja autônoma necessária!',
    subTitle:
      'Você optou por fazer a compra em uma loja autônoma, mas não realizou a leitura do QrCode. Por favor, escaneie o QrCode da loja ou faça a compra online.',
    buttonConfirmText: 'Fazer leitura do QrCode',
    buttonCancelText: 'Comprar online',
  },
  confirmarEndereco: {
    title: 'Atenção',
    subTitle:
      'Você fez a troca do endereço que deseja receber sua compra, deseja confirmar essa alteração?',
    buttonConfirmText: 'Sim',
    buttonCancelText: 'Cancelar',
  },
  confirmarCd: MUDANCA_DE_CD,
  sairDaLojaAutonoma: {
    title: 'Atenção',
    subTitle: 'Deseja realmente sair da loja autônoma?',
    buttonConfirmText: 'Sim',
    buttonCancelText: 'Não',
  },
};

/** The only centre that delivers to the address, which the customer has not picked. */
export const proporCd = ({ nome_site }: CentroDistribuicao): DialogConfig => ({
  ...MUDANCA_DE_CD,
  subTitle: texto`Quem entrega neste endereço é a loja ${nome_site}. ` + MUDANCA_DE_CD.subTitle,
});

/**
 * Base of the two variants below, which spread it first and then override. SO_RETIRADA sets
 * buttonConfirmText to undefined on purpose: leaving the key out would keep 'Adicionar Novo
 * Endereço'. A new title or cancel text here reaches both variants.
 */
export const SEM_ENTREGA: DialogConfig = {
  title: 'Não realizamos entrega no endereço selecionado!',
  subTitle:
    'Por favor, adicione outro endereço válido para entrega, ou, se preferir, altere para fazer a retirada.',
  buttonConfirmText: 'Adicionar Novo Endereço',
  buttonCancelText: 'Fazer Retirada na Loja',
};

/** The branch doesn't deliver where it should. */
export const SEM_TIPO_DE_ENTREGA: DialogConfig = {
  ...SEM_ENTREGA,
  buttonConfirmText: 'Selecionar outro Endereço',
  showCloseButton: false,
};

/** The branch delivers nowhere: no other address helps. */
export const SO_RETIRADA: DialogConfig = {
  ...SEM_ENTREGA,
  subTitle: 'Por favor, altere para fazer a retirada.',
  buttonConfirmText: undefined,
};

/**
 * Names a confirm text and no cancel text: there is nothing to decide, only to acknowledge.
 */
export const CEP_NAO_ATENDIDO: DialogConfig = {
  title: 'CEP não atendido',
  buttonConfirmText: 'Ok, entendi',
};

/**
 * LojaAutonomaService goes on only with the answer 'sim', a value that is neither of the button
 * texts below, so it doesn't depend on their wording.
 */
export const CARRINHO_SERA_PERDIDO: DialogConfig = {
  title: 'Atenção',
  subTitle: 'Você irá perder o seu carrinho atual se continuar a mudança para loja autônoma',
  buttonConfirmText: 'Ok, entendi',
  buttonCancelText: 'Cancelar',
};
