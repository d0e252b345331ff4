/*
 * Lists the drinks as plain rows, from which shelf.ts builds a product each. The label joins name,
 * brand and size, and showcases.ts finds products by how that label begins, so its lists depend on
 * the wording here: "Refrigerante Cola Borbulhê 2L" takes the bottle and leaves "Refrigerante Cola
 * Zero" and "Refrigerante Cola Lata" alone. If a change leaves such a name with no match, escolher
 * throws while the catalogue loads. A row's place counts too, as the id is the section's id times
 * 100 plus the place, counted from 1.
 */
import type { Prateleira } from './linha.ts';

/**
 * Sizes are all text here, even "5L", so none of these products gets a `peso` and the price is for
 * one package. The three rows of "Água Mineral sem Gás" share a `nome` and differ in size; the
 * suggestions show that name once, while search can find all three. The id has two digits for the
 * place, so 99 rows fit in a section.
 */
export const bebidas: Prateleira = {
  Águas: [
    ['Água Mineral sem Gás', 'Fontaluz', '500ml', 1.99, 'garrafa-agua', '#2f9bd6', 'montanha'],
    ['Água Mineral com Gás', 'Fontaluz', '500ml', 2.29, 'garrafa-agua', '#2b8a5c', 'bolha'],
    ['Água Mineral sem Gás', 'Fontaluz', '1,5L', 3.29, 'garrafa-agua', '#2f9bd6', 'montanha'],
    ['Água Mineral sem Gás', 'Fontaluz', '5L', 9.9, 'galao', '#5ab4e6', 'montanha'],
    ['Água de Coco', 'Suculim', '1L', 11.9, 'caixa-leite', '#4f9e3f', 'coco'],
  ],
  Refrigerantes: [
    ['Refrigerante Cola', 'Borbulhê', '2L', 7.99, 'garrafa', '#b3171d', 'bolha'],
    ['Refrigerante Cola Zero', 'Borbulhê', '2L', 7.99, 'garrafa', '#1c1b20', 'Zero'],
    ['Refrigerante Guaraná', 'Borbulhê', '2L', 7.99, 'garrafa', '#1f8a3f', 'folha'],
    ['Refrigerante Laranja', 'Borbulhê', '2L', 7.99, 'garrafa', '#f07f17', 'laranja'],
    ['Refrigerante Cola Lata', 'Borbulhê', '350ml', 3.49, 'lata', '#b3171d', 'bolha'],
    ['Refrigerante Guaraná Lata', 'Borbulhê', '350ml', 3.49, 'lata', '#1f8a3f', 'folha'],
    ['Água Tônica Lata', 'Borbulhê', '350ml', 3.79, 'lata', '#d9b92c', 'limao'],
  ],
  'Sucos e Energéticos': [
    ['Suco de Laranja Integral', 'Suculim', '1L', 13.9, 'garrafa-suco', '#f59a1c', 'laranja'],
    ['Suco de Uva Integral', 'Suculim', '1L', 17.9, 'garrafa-suco', '#4b1f5e', 'uva'],
    ['Suco de Maçã Integral', 'Suculim', '1L', 15.9, 'garrafa-suco', '#d9a63a', 'maca'],
    ['Néctar de Abacaxi', 'Suculim', '1L', 6.99, 'caixa-leite', '#e9c52c', 'abacaxi'],
    ['Néctar de Morango', 'Suculim', '1L', 6.99, 'caixa-leite', '#d8303f', 'morango'],
    ['Chá Gelado de Limão', 'Suculim', '1,5L', 8.49, 'garrafa', '#c8a02c', 'limao'],
    ['Energético Tropical Lata', 'Borbulhê', '473ml', 8.9, 'lata-fina', '#14324f', 'abacaxi'],
    ['Energético Original Lata', 'Borbulhê', '473ml', 8.9, 'lata-fina', '#1c5fb8', 'estrela'],
  ],
  Cervejas: [
    ['Cerveja Pilsen Lata', 'Gelópolis', '350ml', 3.79, 'lata', '#e3a81c', 'trigo'],
    ['Cerveja Puro Malte Lata', 'Gelópolis', '350ml', 4.49, 'lata', '#1f6b3a', 'trigo'],
    ['Cerveja Zero Álcool Lata', 'Gelópolis', '350ml', 3.99, 'lata', '#2f6fc0', 'Zero'],
    ['Cerveja Long Neck Malte', 'Gelópolis', '330ml', 6.49, 'garrafa-cerveja', '#1f6b3a', 'trigo'],
    ['Cerveja de Trigo', 'Gelópolis', '500ml', 14.9, 'garrafa-cerveja', '#d9902c', 'trigo'],
    ['Cerveja IPA', 'Gelópolis', '500ml', 16.9, 'garrafa-cerveja', '#a8401c', 'flor'],
  ],
  'Vinhos e Destilados': [
    ['Vinho Tinto Cabernet', 'Valdoeiro', '750ml', 39.9, 'garrafa-vinho', '#6b1224', 'uva'],
    ['Vinho Tinto Merlot', 'Valdoeiro', '750ml', 39.9, 'garrafa-vinho', '#7f1d3a', 'uva'],
    ['Vinho Branco Chardonnay', 'Valdoeiro', '750ml', 42.9, 'garrafa-vinho', '#c9b458', 'uva'],
    ['Vinho Rosé Suave', 'Valdoeiro', '750ml', 36.9, 'garrafa-vinho', '#e08a94', 'flor'],
    ['Espumante Brut', 'Valdoeiro', '750ml', 59.9, 'garrafa-vinho', '#2f4a35', 'estrela'],
    ['Cachaça Prata', 'Alambica', '700ml', 24.9, 'garrafa-destilado', '#cfd9dc', 'cana'],
    ['Gin Seco', 'Alambica', '750ml', 49.9, 'garrafa-destilado', '#4fa3a0', 'limao'],
    ['Vodca', 'Alambica', '1L', 34.9, 'garrafa-destilado', '#3b62a8', 'floco'],
  ],
};
