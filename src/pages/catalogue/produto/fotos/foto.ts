/** The address of a photo in another size: "…/250x250/1101.jpg" names its own. */
export const fotoEm = (src: string, tamanho: '250x250' | '500x500') =>
  src.replace(/\d+x\d+/, tamanho);
