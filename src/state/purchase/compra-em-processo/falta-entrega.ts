import { ALTERAR_TIPO } from '@state/delivery/tipo-entrega/valida-entrega.service';

/** What a customer is told who has yet to choose the delivery, and the page where a phone has it. */
export const FALTA_ENTREGA = {
  title: 'Você não escolheu e nem agendou sua entrega!',
  subTitle:
    'Para prosseguir com o pagamento é necessário que você escolha um tipo de entrega e agende o melhor dia e horário para receber a sua compra.',
  buttonConfirmText: 'Escolher e agendar entrega',
  page: ALTERAR_TIPO,
};
