/*
 * Makes up what a product page shows around the product: photos, a video, relatives in the same
 * offer, a nutrition table, tags and reviews. `detalhes` puts the page together from a shelf item,
 * with tables keyed by section or product name, so those keys must equal the shelf's names letter
 * for letter. `avaliacoes` stands apart: it needs just the product's id and derives count, texts,
 * names and dates from two draws of `acaso`.
 */
import type {
  Avaliacao,
  ProdutoDetalhesResposta,
  TabelaNutricional,
} from '../../src/core/records/produto.ts';
import { TEMAS } from './collections.ts';
import { naLoja } from './products.ts';
import { acaso, type Item, ITENS } from './shelf.ts';

/** What the product page says of everything in a section. */
const TEXTOS: Record<string, string> = {
  Frutas: 'Colhida no ponto e escolhida à mão toda manhã.',
  Legumes: 'Fresquinho, direto dos produtores da região.',
  'Verduras e Ervas': 'Colhida na véspera. Lave bem antes de consumir.',
  Ovos: 'Ovos selecionados, de casca limpa e íntegra.',
  Bovinos: 'Corte resfriado, limpo pelos nossos açougueiros. Diga nas observações como prefere.',
  Aves: 'Sem adição de hormônios, como determina a lei. Manter congelado ou resfriado.',
  'Suínos e Linguiças': 'Sabor marcante para a grelha, o forno ou a panela.',
  'Peixes e Frutos do Mar': 'Congelado logo após a pesca para guardar o sabor do mar.',
  'Leites e Iogurtes': 'Fonte de cálcio. Depois de aberto, mantenha refrigerado.',
  Queijos: 'Maturado com calma. Sirva em temperatura ambiente.',
  'Frios e Vegetais': 'Pronto para o lanche. Mantenha refrigerado e consuma em até 5 dias.',
  'Manteigas e Requeijões': 'Cremosidade que derrete no pão quentinho.',
  'Congelados e Sorvetes': 'Conserve a -18 °C. Não recongele depois de descongelar.',
  Pães: 'Assado todos os dias na nossa padaria.',
  'Bolos e Doces': 'Receita caseira, massa fofinha.',
  'Café e Achocolatados': 'Guarde em lugar seco e bem fechado para manter o aroma.',
  'Cereais e Geleias': 'Para começar o dia com energia.',
  'Arroz, Feijão e Grãos': 'Grãos selecionados, soltinhos e de cozimento uniforme.',
  'Massas e Molhos': 'Uma refeição de família em poucos minutos.',
  'Óleos, Temperos e Conservas': 'O toque que faltava na sua receita.',
  'Biscoitos e Chocolates': 'Crocante, fresquinho e difícil de dividir.',
  'Salgadinhos e Castanhas': 'Companhia certa para o filme e para os amigos.',
  Águas: 'Leve e pura, da fonte à sua mesa.',
  Refrigerantes: 'Sirva bem gelado.',
  'Sucos e Energéticos': 'Agite antes de beber e sirva gelado.',
  Cervejas: 'Sirva entre 2 °C e 6 °C. Beba com moderação. Venda proibida para menores de 18 anos.',
  'Vinhos e Destilados': 'Beba com moderação. Venda proibida para menores de 18 anos.',
  'Sabão e Amaciante': 'Rende mais lavagens e cuida das cores e das fibras.',
  'Cozinha e Banheiro': 'Mantenha fora do alcance de crianças e animais domésticos.',
  'Papéis e Descartáveis': 'Maciez e resistência para todos os dias.',
  Utilidades: 'Aquela ajuda que toda casa precisa.',
  Pet: 'Feito com carinho para o seu melhor amigo.',
  'Banho e Corpo': 'Dermatologicamente testado. Uso externo.',
  Cabelos: 'Fórmula suave, para usar todos os dias.',
  'Higiene Bucal': 'Use três vezes ao dia, com a orientação do seu dentista.',
  Bebê: 'Suave como a pele do bebê pede. Testado por pediatras.',
};

/** A portion and what is in it: kcal, then grams. */
type Porcao = [
  porcao: number,
  kcal: number,
  carboidratos: number,
  proteinas: number,
  gorduras: number,
  saturadas: number,
  fibra: number,
  sodio: number,
];

/**
 * Sections left out, such as 'Bovinos' and 'Cervejas', get no nutrition table. Sodium is in grams
 * like the rest, so the 0.42 of 'Frios e Vegetais' means 420 mg.
 */
const PORCOES: Partial<Record<string, Porcao>> = {
  Frutas: [100, 60, 15, 0.8, 0.3, 0.1, 2.2, 0.001],
  Legumes: [100, 32, 7, 1.2, 0.2, 0, 2.1, 0.012],
  'Verduras e Ervas': [100, 18, 3, 1.6, 0.3, 0, 2, 0.018],
  Ovos: [50, 72, 0.4, 6.3, 4.8, 1.6, 0, 0.071],
  'Leites e Iogurtes': [200, 118, 9.4, 6.2, 6, 3.8, 0, 0.13],
  Queijos: [30, 98, 0.8, 6.9, 7.5, 4.6, 0, 0.17],
  'Frios e Vegetais': [40, 62, 1.2, 6.8, 3.3, 1.1, 0, 0.42],
  'Manteigas e Requeijões': [30, 78, 1, 2.4, 7.2, 4.5, 0, 0.14],
  Pães: [50, 126, 25, 4.4, 1.1, 0.4, 1.7, 0.21],
  'Bolos e Doces': [60, 212, 32, 3.1, 8, 2.4, 0.9, 0.13],
  'Cereais e Geleias': [40, 152, 27, 4, 3.2, 0.7, 3.4, 0.03],
  'Arroz, Feijão e Grãos': [50, 171, 37, 5.2, 0.6, 0.1, 3.9, 0.002],
  'Massas e Molhos': [80, 284, 60, 9, 1, 0.2, 2.3, 0.006],
  'Biscoitos e Chocolates': [30, 142, 20, 1.9, 6, 2.9, 0.8, 0.07],
  'Salgadinhos e Castanhas': [25, 134, 13, 1.8, 8.3, 1.9, 1, 0.11],
  Refrigerantes: [200, 85, 21, 0, 0, 0, 0, 0.01],
  'Sucos e Energéticos': [200, 96, 23, 0.8, 0, 0, 0.4, 0.008],
};

/**
 * Rounds to four decimals, which removes floating-point tails: 6.9 / 8000 = 0.0008625 becomes
 * '0.0009'.
 */
const gramas = (valor: number) => String(Math.round(valor * 10000) / 10000);

/**
 * Expands a row of `PORCOES` into the full table. What the row lacks is derived from it:
 * cholesterol from saturated fat, calcium and iron from protein. For 'Queijos', 4.6 g of saturated
 * fat gives 4.6 / 200 = 0.023 of cholesterol, and 6.9 g of protein gives 0.069 of calcium.
 */
function tabelaNutricional({ secao }: Item): TabelaNutricional | null {
  const porcao = PORCOES[secao.descricao];
  if (!porcao) return null;
  const [quantidade, kcal, carboidratos, proteinas, gorduras, saturadas, fibra, sodio] = porcao;
  // Drinks are recognised by the department's name, so renaming 'Bebidas' in departments.ts would
  // switch them to grams.
  const liquido = secao.departamento.descricao === 'Bebidas';
  // The `_porcentagem` fields hold fractions, not numbers up to 100: the 98 kcal of 'Queijos' give
  // 98 / 2000 = 0.049. Those of cholesterol, calcium and iron start from the raw row instead of
  // the rounded text, so a change to how one of these amounts is derived has to be made in both of
  // its lines.
  return {
    porcao: quantidade,
    unidade: liquido ? 'ML' : 'G',
    valor_calorico: kcal,
    valor_calorico_porcentagem: kcal / 2000,
    carboidratos: gramas(carboidratos),
    carboidratos_porcentagem: carboidratos / 300,
    proteinas: gramas(proteinas),
    proteinas_porcentagem: proteinas / 75,
    gorduras_totais: gramas(gorduras),
    gorduras_totais_porcentagem: gorduras / 55,
    gorduras_saturadas: gramas(saturadas),
    gorduras_saturadas_porcentagem: saturadas / 22,
    gorduras_trans: '0',
    colesterol: gramas(saturadas / 200),
    colesterol_porcentagem: saturadas / 60,
    fibra_alimentar: gramas(fibra),
    fibra_alimentar_porcentagem: fibra / 25,
    calcio: gramas(proteinas / 100),
    calcio_porcentagem: proteinas / 100,
    ferro: gramas(proteinas / 8000),
    ferro_porcentagem: proteinas / 112,
    sodio: gramas(sodio),
    sodio_porcentagem: sodio / 2.4,
  };
}

/**
 * Keyed by the full product name; a product not listed here gets an empty `videos` list.
 */
const VIDEOS: Partial<Record<string, string>> = {
  'Picanha Bovina': 'Como grelhar a picanha perfeita',
  'Café Gourmet em Grãos': 'Moagem e preparo do café',
  Espaguete: 'Espaguete no ponto certo',
};

/** Other kinds of the same product that the same offer takes in. */
const familia = (item: Item) =>
  ITENS.filter(
    (outro) =>
      outro !== item &&
      outro.secao === item.secao &&
      outro.marca === item.marca &&
      outro.medida === item.medida &&
      outro.nome.split(' ')[0] === item.nome.split(' ')[0],
  );

/** How many photos there are; three of most. */
const FOTOS: Partial<Record<string, number>> = {
  'Alho Branco': 0,
  'Sal Refinado': 1,
  'Mel Silvestre': 8,
  'Café Gourmet em Grãos': 14,
};

/** What the product page shows. */
export function detalhes(item: Item, cdId: number, exclusivas: boolean): ProdutoDetalhesResposta {
  // Needed before the rest because its offer narrows `familia`. Relatives without an offer are
  // dropped before the ids are compared, so a product that is in no offer itself ends up with an
  // empty family.
  const produto = naLoja(item, cdId, exclusivas);
  const video = VIDEOS[item.nome];
  // `??` lets a photo count of 0 stand, where `||` would turn it into 3. The first file bears the
  // bare id and the others count from 2: three photos of product 1101 are 1101.svg, 1101-2.svg and
  // 1101-3.svg, with ids 110100 to 110102. `filter(Boolean)` keeps the subtitle free of a stray
  // dot when there is no brand. Each section needs its entry in `TEXTOS`, since that text has no
  // fallback.
  return {
    produto,
    imagens: Array.from({ length: FOTOS[item.nome] ?? 3 }, (_, i) => ({
      id: item.id * 100 + i,
      filename: `${item.id}${i ? `-${i + 1}` : ''}.svg`,
    })),
    videos: video
      ? [
          {
            id: item.id,
            descricao: video,
            url: `https://videos.localhost/watch?v=quitandix${item.id}`,
          },
        ]
      : [],
    familia: familia(item)
      .map((outro) => naLoja(outro, cdId, exclusivas))
      .filter(({ oferta }) => oferta && oferta.oferta_id === produto.oferta?.oferta_id),
    informacoes: `<p>${TEXTOS[item.secao.descricao]}</p>`,
    subtitulo: [item.marca, item.secao.descricao].filter(Boolean).join(' · '),
    tabela_nutricional: tabelaNutricional(item),
    tags: TEMAS.filter(({ itens }) => itens.includes(item)).map(({ id, nome }) => ({
      id,
      descricao: nome,
    })),
  };
}

/**
 * Grade and text stay paired so that they agree. `avaliacoes` reads a run of neighbours, so the
 * order decides which opinions appear together.
 */
const OPINIOES: [nota: number, texto: string][] = [
  [5, 'Compro toda semana, nunca decepciona.'],
  [5, 'Chegou bem embalado e dentro da validade. Recomendo!'],
  [4, 'Muito bom pelo preço.'],
  [5, 'Melhor que o da marca que eu comprava antes.'],
  [3, 'É bom, mas esperava um pouco mais.'],
  [4, 'A família toda aprovou.'],
  [5, 'Qualidade excelente, virei cliente.'],
  [2, 'A embalagem veio amassada, mas o atendimento resolveu.'],
];
/**
 * Read in steps of three. As 3 and 7 share no factor, the up to five reviews of a product bear
 * different names; with six names, the third review would repeat the first.
 */
const CLIENTES = [
  'Marina',
  'João Pedro',
  'Dona Célia',
  'Rafael',
  'Beatriz',
  'Seu Osvaldo',
  'Camila',
];
const DIA = 24 * 60 * 60 * 1000;

/** Reviews of the last weeks; one product in six has none yet. */
export function avaliacoes(produtoId: number): Avaliacao | null {
  // With `acaso` between 0 and 1, this gives 0 to 5 reviews: 0.55 * 6 = 3.3 makes three. The
  // second argument separates this draw from the one for the starting point.
  const quantas = Math.floor(acaso(produtoId, 1) * 6);
  // Leaving here also keeps the average below from dividing by zero.
  if (!quantas) return null;
  const inicio = Math.floor(acaso(produtoId, 2) * OPINIOES.length);
  const comentarios = Array.from({ length: quantas }, (_, i) => {
    // The remainder wraps past the end: from position 6, three reviews take the opinions 6, 7 and
    // 0.
    const [avaliacao, descricao] = OPINIOES[(inicio + i) % OPINIOES.length];
    // Newest first, each review nine days older than the one before: with `inicio` 2 they are 5,
    // 14 and 23 days old. The dates count back from the moment of the call, so they move along
    // with the clock.
    return {
      nome_criador: CLIENTES[(inicio + i * 3) % CLIENTES.length],
      created_at: new Date(Date.now() - DIA * (3 + i * 9 + inicio)).toISOString(),
      avaliacao,
      descricao,
    };
  });
  const notas = comentarios.map(({ avaliacao }) => avaliacao);
  const media = notas.reduce((soma, nota) => soma + nota, 0) / quantas;
  // The average keeps one decimal, and grades 4 and 5 count as a recommendation. With `inicio` 2
  // and three reviews, the grades 4, 5 and 3 give an average of 4 and 2 of 3 in favour, so 67.
  // This percentage does run from 0 to 100, unlike those of the nutrition table.
  return {
    avaliacao_media: Math.round(media * 10) / 10,
    porcentagem_indicacao: Math.round((100 * notas.filter((n) => n > 3).length) / quantas),
    comentarios,
  };
}
