export class SlugifyUtils {
  /** The word that stands for a name in the address of its page: "Pão De Queijo" is "pao-de-queijo". */
  static slugify(text: string | number | null | undefined): string {
    return String(text ?? '')
      .normalize('NFD')
      .replace(/[\u0300-\u036f]/g, '')
      .toLowerCase()
      .trim()
      .replace(/[^a-z0-9 ]/g, '')
      .replace(/ +/g, '-');
  }
}
