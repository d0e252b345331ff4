/*
 * Turns a nutrition record into display rows of name, amount and daily share, in Brazilian number
 * format.
 */
import type { TabelaNutricional } from '@core/records/produto';

/** "12.5" is "12,5g"; up to one gram counts in milligrams. */
export function gramaToMiligrama(texto?: string | null): string {
  // Only missing text ends here; the text "0" goes on and becomes "0mg".
  if (!texto) return '0g';
  const gramas = parseFloat(texto);
  // toFixed cuts off floating-point residue and Number drops the trailing zeros: "0.0025" gives
  // 2.5, then "2.500000", then "2.5mg".
  return gramas > 1 ? `${texto.replace('.', ',')}g` : `${Number((gramas * 1000).toFixed(6))}mg`;
}

const kcal = new Intl.NumberFormat('pt-BR', { minimumFractionDigits: 2, maximumFractionDigits: 2 });
const percentual = new Intl.NumberFormat('pt-BR', { style: 'percent' });
/**
 * The share is a fraction: 0.12 reads "12%". Zero is still shown; only null or undefined leaves
 * the cell empty.
 */
const valorDiario = (parte?: number | null) => (parte == null ? '' : percentual.format(parte));

/**
 * "as const" keeps the literal names, so the compiler can check the _porcentagem field derived
 * from each.
 */
const NUTRIENTES = [
  ['Carboidratos', 'carboidratos'],
  ['Proteinas', 'proteinas'],
  ['Gorduras Totais', 'gorduras_totais'],
  ['Gorduras Saturadas', 'gorduras_saturadas'],
  ['Gorduras Trans', 'gorduras_trans'],
  ['Colesterol', 'colesterol'],
  ['Fibra Alimentar', 'fibra_alimentar'],
  ['Cálcio', 'calcio'],
  ['Ferro', 'ferro'],
  ['Sódio', 'sodio'],
] as const;

/** What the table says, line by line. */
export const linhasNutricionais = (tabela: TabelaNutricional) => [
  {
    item: 'Valor Calórico',
    quantidade: tabela.valor_calorico == null ? '' : `${kcal.format(tabela.valor_calorico)} kcal`,
    valorDiario: valorDiario(tabela.valor_calorico_porcentagem),
  },
  ...NUTRIENTES.map(([item, campo]) => ({
    item,
    quantidade: gramaToMiligrama(tabela[campo]),
    valorDiario: campo === 'gorduras_trans' ? '**' : valorDiario(tabela[`${campo}_porcentagem`]),
  })),
];
