const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

const escape = (value: unknown) =>
  String(value ?? '').replace(/[&<>"']/g, (character) => ENTITIES[character]);

/**
 * Text for a place that shows HTML, such as a dialog's subtitle. What is inserted is escaped: names
 * typed by people and texts from servers are never markup.
 */
export const texto = (texts: TemplateStringsArray, ...values: unknown[]) =>
  texts.reduce((html, text, i) => html + escape(values[i - 1]) + text);
