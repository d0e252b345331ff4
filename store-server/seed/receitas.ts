/*
 * Turns a compact table of dishes into the recipe records and the ingredient lists behind them.
 * Each row of PRATOS is parsed twice over: its ingredients become products with quantities in
 * INGREDIENTES, and RECEITAS then reads these back to write the HTML. Both are computed once, when
 * the module loads, and INGREDIENTES has to come first. A row's position ties the two together,
 * since the recipe's id and its list's id are both counted from it.
 */
import type { Receita } from '../../src/core/records/lista';
import { SlugifyUtils } from '../../src/core/text/slugify-utils.ts';
import { type Item, escolher } from '../catalogue/shelf.ts';

/** Name, what it takes ("2 Espaguete": so many of that product), and how it is made. */
type Prato = [nome: string, ingredientes: string, preparo: string, video?: true];

/**
 * The order of the rows matters, because ids are derived from the index: the first dish is recipe
 * 7001 with list 7100, the last of these nineteen is 7019 with list 7118. New dishes belong at the
 * end; one inserted in the middle shifts the ids of those after it. Ingredients and steps are
 * separated by semicolons, so neither may contain one.
 */
const PRATOS: Prato[] = [
  [
    'Macarronada de Domingo',
    '2 Espaguete Nonna; 2 Molho de Tomate Manjericão; 1 Queijo Parmesão; 2 Cebola; 1 Manjericão',
    'Refogue a cebola até dourar; Junte o molho e deixe apurar por dez minutos; Cozinhe a massa, misture tudo e cubra com queijo e manjericão',
    true,
  ],
  [
    'Bolo de Cenoura da Vó',
    '3 Cenoura; 4 Ovos Vermelhos; 1 Farinha de Trigo; 1 Açúcar; 1 Óleo de Soja; 1 Achocolatado',
    'Bata a cenoura, os ovos e o óleo; Misture a farinha e o açúcar; Asse por quarenta minutos e cubra com chocolate',
  ],
  // One of its products is out of stock.
  [
    'Estrogonofe de Frango',
    '1 Filé de Peito; 2 Creme de Leite; 1 Extrato de Tomate; 1 Cogumelo; 1 Arroz Branco',
    'Doure o frango em cubos; Junte o extrato e os cogumelos; Desligue o fogo e misture o creme de leite',
  ],
  // The back office has forgotten how it is made.
  ['Salada de Verão', '1 Alface Crespa; 2 Tomate; 1 Pepino; 1 Azeite; 1 Queijo Minas', ''],
  // Nothing of it can be bought at once.
  ['Caipirinha sem Segredo', '', 'Corte o limão; Amasse com açúcar; Complete com gelo e cachaça'],
  // Several of its products are out of stock.
  [
    'Bacalhau da Páscoa',
    '2 Bacalhau; 4 Batata Lavada; 2 Cebola; 1 Azeitona; 1 Azeite; 3 Limão; 1 Vinagre de Maçã',
    'Cozinhe as batatas; Monte em camadas com a cebola; Regue com azeite e leve ao forno',
    true,
  ],
  [
    'Feijoada Completa',
    '2 Feijão Preto; 1 Linguiça Calabresa; 1 Bacon Manta; 1 Couve; 2 Laranja',
    'Deixe o feijão de molho; Cozinhe com as carnes; Sirva com couve e laranja',
  ],
  [
    'Moqueca de Peixe',
    '2 Filé de Tilápia; 2 Tomate; 1 Pimentão; 1 Cebola; 1 Cheiro-Verde',
    'Tempere o peixe; Monte em camadas; Cozinhe sem mexer',
  ],
  [
    'Brigadeiro de Panela',
    '2 Leite Condensado; 1 Achocolatado; 1 Manteiga com Sal',
    'Misture tudo; Mexa até soltar do fundo; Deixe esfriar',
  ],
  [
    'Pudim de Leite',
    '1 Leite Condensado; 1 Leite Integral; 3 Ovos Vermelhos; 1 Açúcar',
    'Derreta o açúcar; Bata o resto; Asse em banho-maria',
  ],
  [
    'Pizza de Frigideira',
    '1 Farinha de Trigo; 1 Queijo Muçarela; 1 Molho de Tomate Manjericão; 1 Orégano',
    'Abra a massa; Doure um lado; Vire, cubra e tampe',
  ],
  [
    'Torta de Frango',
    '1 Filé de Peito; 1 Farinha de Trigo; 3 Ovos Vermelhos; 1 Milho em Conserva; 1 Requeijão Cremoso',
    'Refogue o frango; Bata a massa; Asse até dourar',
  ],
  [
    'Churrasco na Grelha',
    '1 Picanha; 1 Linguiça Toscana; 1 Sal Grosso; 1 Carvão; 2 Pão de Alho',
    'Acenda o carvão; Sele a carne; Deixe descansar antes de cortar',
  ],
  ['Vitamina de Banana', '4 Banana; 1 Leite Integral; 1 Aveia', 'Bata tudo; Sirva gelada'],
  [
    'Sopa de Legumes',
    '2 Batata Lavada; 2 Cenoura; 1 Abóbora; 1 Cebola',
    'Pique tudo; Cozinhe até ficar macio; Acerte o sal',
  ],
  [
    'Cookies de Aveia',
    '1 Aveia; 1 Manteiga com Sal; 2 Ovos Vermelhos; 1 Chocolate 70%',
    'Misture; Faça bolinhas; Asse por doze minutos',
  ],
  [
    'Escondidinho de Carne',
    '1 Patinho; 5 Batata Lavada; 1 Requeijão Cremoso; 1 Queijo Muçarela',
    'Refogue a carne; Amasse as batatas; Monte e gratine',
  ],
  [
    'Tapioca Recheada',
    '1 Goma de Tapioca; 1 Queijo Coalho; 1 Tomate',
    'Espalhe a goma na frigideira; Recheie; Dobre',
  ],
  [
    'Quiche de Espinafre',
    '1 Espinafre; 3 Ovos Vermelhos; 1 Creme de Leite; 1 Farinha de Trigo',
    'Abra a massa; Bata o recheio; Asse por trinta minutos',
  ],
];

/**
 * Parses "2 Espaguete Nonna; 2 Molho de Tomate Manjericão" into pairs of product and quantity, in
 * the order written. The callback returns an array of pairs because flatMap removes one level of
 * nesting; a bare pair would be torn into its product and its number.
 */
const ingredientesDe = (texto: string): [item: Item, quantidade: number][] =>
  texto.split(/;\s*/).flatMap((linha) => {
    // Only the first word is the quantity, the rest is joined again as the name: "2 Espaguete
    // Nonna" gives "2" and "Espaguete Nonna".
    const [quantidade, ...nome] = linha.split(' ');
    // Splitting an empty text still yields one empty line, which is dropped here, so a dish
    // without ingredients gets an empty list. Of what escolher returns, the first item is taken; a
    // name must therefore find something, or reading item.nome below throws while the module
    // loads.
    return linha ? [[escolher(nome.join(' '))[0], Number(quantidade)] as [Item, number]] : [];
  });

/**
 * Gives no markup at all for no lines, so that a recipe without steps has an empty text and not an
 * empty list element.
 */
const lista = (linhas: string[], tag: string) =>
  linhas.length ? `<${tag}>${linhas.map((linha) => `<li>${linha}</li>`).join('')}</${tag}>` : '';

/** What the recipes take, by the id of that list. */
export const INGREDIENTES = new Map(
  PRATOS.map(([, ingredientes], i) => [7100 + i, ingredientesDe(ingredientes)]),
);

/**
 * Makes one record per dish. "Salada de Verão" has no steps: splitting its empty text gives one
 * empty string, filter(Boolean) removes it, and modo_de_preparo stays empty. "Caipirinha sem
 * Segredo" has no ingredients, so its lista_id is 0, although INGREDIENTES does hold an empty list
 * under 7104.
 */
export const RECEITAS: Receita[] = PRATOS.map(([nome, texto, preparo, video], i) => {
  // The key is there for every dish, as both loops run over PRATOS with the same index; the
  // fallback satisfies the type of Map.get.
  const ingredientes = INGREDIENTES.get(7100 + i) ?? [];
  // Picture and video address both come from the slug of the name, so renaming a dish changes them
  // as well.
  const imagem = `${SlugifyUtils.slugify(nome)}.jpg`;
  return {
    id: 7001 + i,
    descricao: nome,
    imagem,
    icone: imagem,
    qtd_ingredientes: ingredientes.length,
    link_video: video ? `https://videos.localhost/embed/${SlugifyUtils.slugify(nome)}` : '',
    ingredientes: lista(
      ingredientes.map(([item, quantidade]) => `${quantidade} × ${item.nome}`),
      'ul',
    ),
    modo_de_preparo: lista(preparo.split(/;\s*/).filter(Boolean), 'ol'),
    lista_id: texto ? 7100 + i : 0,
  };
});
