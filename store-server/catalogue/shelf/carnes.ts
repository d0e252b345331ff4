/*
 * Lists meat, poultry and fish as rows, many of them weighed. A number in the third place becomes
 * `peso` in shelf.ts and leaves `medida` empty, so the label shows no size; a text is kept as the
 * size of the package. The meaning of the price follows from it: for a kilo with a number, for the
 * package with a text.
 */
import type { Prateleira } from './linha.ts';

/**
 * Picanha with 1.2 and 79.9 is a piece of 1.2 kilos, about 95.88 in all. An empty brand drops out
 * of the label, which is then just "Picanha Bovina", and gives the drawing no `rotulo`. Brand and
 * weight are independent: "Frango Inteiro Congelado" has both, and 2.2 kilos at 11.9 come to about
 * 26.18.
 */
export const carnes: Prateleira = {
  Bovinos: [
    ['Picanha Bovina', '', 1.2, 79.9, 'carne', '#a8262b'],
    ['Contrafilé em Bifes', '', 0.5, 54.9, 'carne', '#b3332f'],
    ['Alcatra em Bifes', '', 0.5, 49.9, 'carne', '#a92d2e'],
    ['Patinho Moído', '', 0.5, 39.9, 'carne-moida', '#b8403a'],
    ['Acém em Cubos', '', 0.5, 32.9, 'bandeja', '#a3302d'],
    ['Costela Bovina', '', 1.5, 27.9, 'carne', '#9c2f2c'],
    ['Fraldinha', '', 1, 46.9, 'carne', '#ad2b2b'],
    ['Maminha', '', 1, 52.9, 'carne', '#a32427'],
    ['Hambúrguer Bovino', 'Braseirim', '672g', 26.9, 'caixa', '#7a1f16', 'vaca'],
  ],
  Aves: [
    ['Frango Inteiro Congelado', 'Poleirinho', 2.2, 11.9, 'frango', '#e7c08c'],
    ['Filé de Peito de Frango', 'Poleirinho', '1kg', 23.9, 'bandeja', '#edb8a0'],
    ['Coxa e Sobrecoxa de Frango', 'Poleirinho', '1kg', 13.9, 'coxa', '#e5b083'],
    ['Tulipa de Frango Temperada', 'Poleirinho', '800g', 21.9, 'coxa', '#d98a4b'],
    ['Sassami de Frango', 'Poleirinho', '1kg', 24.9, 'bandeja', '#f0c3ac'],
    ['Coração de Frango', 'Poleirinho', '500g', 19.9, 'bandeja', '#8c2f2f'],
  ],
  'Suínos e Linguiças': [
    ['Linguiça Toscana', 'Fumeiral', '700g', 18.9, 'linguica', '#b9553f'],
    ['Linguiça Calabresa Defumada', 'Fumeiral', '400g', 16.9, 'linguica', '#96301f'],
    ['Linguiça de Frango', 'Fumeiral', '700g', 17.9, 'linguica', '#d38a66'],
    ['Costelinha Suína', '', 0.8, 32.9, 'carne', '#cf6a5c'],
    ['Bisteca Suína', '', 0.6, 21.9, 'carne', '#d97f6f'],
    ['Lombo Suíno', '', 1, 29.9, 'carne', '#d4776a'],
    ['Bacon em Fatias', 'Fumeiral', '250g', 17.9, 'bacon', '#b2473a'],
    ['Bacon Manta', '', 0.4, 39.9, 'bacon', '#a33d31'],
  ],
  'Peixes e Frutos do Mar': [
    ['Filé de Tilápia', 'Peixaral', '400g', 29.9, 'file-peixe', '#f0d3c4'],
    ['Filé de Salmão', '', 0.4, 119.9, 'file-peixe', '#f08a5c'],
    ['Sardinha Fresca', '', 0.3, 24.9, 'peixe', '#7f9fb5'],
    ['Filé de Merluza', 'Peixaral', '500g', 27.9, 'file-peixe', '#efe0d2'],
    ['Camarão Limpo', 'Peixaral', '400g', 42.9, 'camarao', '#ee8f68'],
    ['Bacalhau Dessalgado', 'Peixaral', '500g', 69.9, 'file-peixe', '#f3ead8'],
  ],
};
