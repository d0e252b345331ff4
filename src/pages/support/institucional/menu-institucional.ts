import type { PaginaInstitucional } from '@core/records/atendimento';
import type { Breadcrumb } from '@ui/breadcrumb/breadcrumb.component';
import type { MenuContentItem } from '@widgets/menu/menu-content.component';

/** A row of the menu beside the pages. */
export interface ItemInstitucional extends MenuContentItem {
  data: PaginaInstitucional;
}

/** How the frame shows what its address names. */
interface PaginaDoMenu {
  /** Stands above the page, and marks the menu's row that is named alike. */
  titulo: string;
  trilha: Breadcrumb[];
  /** The address names no page of the menu, nor a screen of the shop. */
  isPerdida: boolean;
}

/** Screens that are there also where the branch doesn't list them. */
const TITULOS: Partial<Record<string, string>> = {
  'fale-conosco': 'Fale Conosco',
  'simulador-de-frete': 'Simulador de Frete',
};

/** Not by the slug: rows named "cashback" and "notifications" have a meaning of their own. */
export const menuInstitucional = (paginas: readonly PaginaInstitucional[]): ItemInstitucional[] =>
  paginas.map((data) => ({
    key: String(data.id),
    title: data.subtitulo || data.titulo,
    data,
  }));

/** `caminho` are the pieces of the address behind "/institucional". */
export function paginaDoMenu(
  itens: readonly ItemInstitucional[],
  caminho: readonly string[],
): PaginaDoMenu {
  const [tela, nome = tela] = caminho;
  const item = itens.find(({ data }) =>
    tela === 'iframe' ? String(data.injecao_iframe_id) === nome : data.slug === nome,
  );
  const titulo = item?.title ?? TITULOS[nome] ?? '';
  return {
    titulo,
    trilha: [
      { label: 'Home', link: '/' },
      { label: 'Institucional', link: '/institucional' },
      ...(titulo ? [{ label: titulo, link: '' }] : []),
    ],
    isPerdida: !tela || (tela === 'pagina' && !item),
  };
}
