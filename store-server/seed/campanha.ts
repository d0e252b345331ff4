import type { CampanhaIndicacao } from '../../src/core/records/cliente';
import { dias } from './clientes.ts';

/** What customers get for the friends they bring. */
export const campanha = (): CampanhaIndicacao => ({
  titulo: 'Convide amigos e ganhe R$ 15,00',
  mensagem:
    '<p>Quem entra com o seu código ganha <strong>R$ 15,00</strong> na primeira compra. Você também!</p>',
  valor_desconto_indicado: 15,
  data_limite: dias(60),
  data_final: dias(30),
});
