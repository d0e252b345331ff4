/*
 * Supplies the wording of the stepper: titles, subtitles and button labels for three steps and the
 * closing screen. getStepper picks a list by window width and fits in the word for exchange or
 * return. Both lists hold four entries in step order and end with the same one, so a step's number
 * less one is its index.
 */
import type { StepperStep } from '@ui/stepper/stepper-page.component';

/**
 * Three names against four entries in getStepper: the closing screen has no name here.
 */
export const PASSOS_DESKTOP = [
  { title: 'Troca ou Devolução' },
  { title: 'Selecionar Produtos' },
  { title: 'Observação e Revisão' },
];

const FINAL: StepperStep = {
  title: '<strong>Solicitação enviada com sucesso!</strong>',
  subtitle: 'A sua solicitação foi enviada e em breve iremos realizá-la.',
};

/** What the frame says at each step. In a wide window the steps have their names above it. */
export function getStepper(isDevolucao: boolean, isDesktop: boolean): StepperStep[] {
  // For a return the narrow title of the second step ends in 'efetuar a devolução', for an
  // exchange in 'efetuar a troca'.
  const oQue = isDevolucao ? 'devolução' : 'troca';
  if (isDesktop) {
    return [
      { nextBtnLabel: 'Confirmar e Selecionar Produtos' },
      {
        title: `Selecione os produtos disponíveis abaixo que deseja realizar ${oQue}`,
        nextBtnLabel: 'Confirmar e Prosseguir',
      },
      {
        title: `Revise as informações, se desejar deixe uma observação, e confirme a solicitação de ${oQue}:`,
        nextBtnLabel: `Confirmar Solicitação de ${isDevolucao ? 'Devolução' : 'Troca'}`,
      },
      FINAL,
    ];
  }
  return [
    {
      title: 'Deseja fazer uma <strong>troca ou devolução</strong>?',
      subtitle: 'Selecione uma das opções abaixo',
      nextBtnLabel: 'Avançar',
    },
    {
      title: `Quais <strong>produtos</strong> você deseja <strong>efetuar a ${oQue}</strong>?`,
      subtitle: `Selecione os produtos que serão ${isDevolucao ? 'devolvidos' : 'trocados'}`,
      nextBtnLabel: 'Avançar',
    },
    {
      title: `Deixe uma <strong>observação</strong> e <strong>confirme</strong> a <strong>solicitação de ${oQue}.</strong>`,
      subtitle: `Deixe uma observação sobre a ${oQue}.`,
      nextBtnLabel: 'Confirmar',
    },
    FINAL,
  ];
}
