/*
 * Lists toiletries and baby goods as rows that shelf.ts turns into products. The section a row
 * stands in decides what is offered in its place: similares keeps to one section and puts the same
 * first word first, so "Papinha de Legumes" leads for "Papinha de Maçã", while "Shampoo de Bebê"
 * doesn't bring up the shampoos of Cabelos. The showcases pick goods by how their labels begin.
 */
import type { Prateleira } from './linha.ts';

/**
 * "Fralda" in a showcase takes sizes P, M and G, and "Fralda M" only one, so a new name that
 * begins the same way joins those lists by itself. Sizes such as "42 un" or "100m" are text,
 * copied to the label as they stand. Rows without a seventh value, such as "Mamadeira", have no
 * `detalhe` in their drawing.
 */
export const higiene: Prateleira = {
  'Banho e Corpo': [
    ['Sabonete Flor de Laranjeira', 'Jasmélia', '85g', 2.49, 'sabonete', '#f3b06a', 'flor'],
    ['Sabonete Lavanda', 'Jasmélia', '85g', 2.49, 'sabonete', '#a78bd6', 'flor'],
    ['Sabonete Erva-Doce', 'Jasmélia', '85g', 2.49, 'sabonete', '#9cc98a', 'folha'],
    ['Sabonete Líquido Coco', 'Jasmélia', '250ml', 12.9, 'bomba', '#f0ead9', 'coco'],
    ['Desodorante Aerossol', 'Jasmélia', '150ml', 14.9, 'desodorante', '#5a7fd1', 'floco'],
    ['Hidratante Corporal', 'Jasmélia', '400ml', 22.9, 'creme', '#e5a0b4', 'flor'],
    ['Protetor Solar FPS 50', 'Jasmélia', '200ml', 49.9, 'tubo', '#f2a21c', 'sol'],
    ['Aparelho de Barbear', 'Jasmélia', '2 un', 13.9, 'aparelho', '#2f6fb5'],
  ],
  Cabelos: [
    ['Shampoo Hidratação', 'Jasmélia', '350ml', 16.9, 'shampoo', '#2fa0a8', 'gota'],
    ['Condicionador Hidratação', 'Jasmélia', '350ml', 16.9, 'shampoo', '#7accd0', 'gota'],
    ['Shampoo Cachos', 'Jasmélia', '350ml', 16.9, 'shampoo', '#c9568a', 'coco'],
    ['Condicionador Cachos', 'Jasmélia', '350ml', 16.9, 'shampoo', '#e59ac0', 'coco'],
    ['Máscara de Tratamento', 'Jasmélia', '300g', 24.9, 'creme', '#8a4fa8', 'coracao'],
    ['Creme para Pentear', 'Jasmélia', '300ml', 14.9, 'bomba', '#f08aa0', 'flor'],
  ],
  'Higiene Bucal': [
    ['Creme Dental Menta', 'Alvidente', '90g', 4.49, 'tubo', '#1f9ac9', 'folha'],
    ['Creme Dental Branqueador', 'Alvidente', '90g', 7.49, 'tubo', '#d8263a', 'dente'],
    ['Escova Dental Macia', 'Alvidente', '2 un', 12.9, 'escova-dental', '#2fa86a'],
    ['Enxaguante Bucal', 'Alvidente', '500ml', 18.9, 'frasco', '#2f9ad0', 'dente'],
    ['Fio Dental', 'Alvidente', '100m', 8.9, 'caixa', '#3ab0a0', 'dente'],
  ],
  Bebê: [
    ['Fralda P', 'Ninarela', '42 un', 49.9, 'fralda', '#7cc4e8', 'bebe'],
    ['Fralda M', 'Ninarela', '38 un', 49.9, 'fralda', '#5fb58a', 'bebe'],
    ['Fralda G', 'Ninarela', '34 un', 49.9, 'fralda', '#f0a04a', 'bebe'],
    ['Lenços Umedecidos', 'Ninarela', '96 un', 13.9, 'pacote', '#8fd0e8', 'bebe'],
    ['Shampoo de Bebê', 'Ninarela', '200ml', 15.9, 'shampoo', '#f2cf5a', 'bebe'],
    ['Pomada para Assaduras', 'Ninarela', '45g', 18.9, 'tubo', '#f3a0b0', 'bebe'],
    ['Papinha de Maçã', 'Ninarela', '120g', 6.9, 'pote', '#e8b64a', 'maca'],
    ['Papinha de Legumes', 'Ninarela', '120g', 6.9, 'pote', '#e5813a', 'folha'],
    ['Fórmula Infantil', 'Ninarela', '800g', 62.9, 'lata-po', '#5a9ad6', 'bebe'],
    ['Mamadeira', 'Ninarela', '240ml', 29.9, 'mamadeira', '#8fc9ec'],
  ],
};
