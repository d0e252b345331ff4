/** Classes of the stars that a mark fills; any fraction is half a star. */
export const estrelas = (nota: number) =>
  Array.from({ length: Math.ceil(Math.max(0, nota) || 0) }, (_, i) =>
    nota - i >= 1 ? 'icon-star' : 'icon-star_half',
  );
