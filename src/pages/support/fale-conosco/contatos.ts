/*
 * Builds the list of contacts shown to the customer, in two steps. relacionamentoCliente first
 * merges the centre's details with the branch's, then contatos turns what is there into texts and
 * links ready to display.
 */
import type { CentroDistribuicao, Filial } from '@core/records/filial';
import { applyMaskByLength, MasksByLength, onlyDigits } from '@core/text/input-masks';

/** By which the customer reaches the branch. */
export interface RelacionamentoCliente {
  whatsapp?: string;
  telefone?: string;
  email?: string;
  /** With which a chat begins. */
  mensagem_whatsapp?: string;
}

export interface Contato {
  tipo: 'email' | 'telefone' | 'whatsapp';
  icone: string;
  texto: string;
  titulo: string;
  descricao: string;
  link: string;
  novaJanela?: boolean;
  seta?: boolean;
}

/** Numbers of another kind, such as "0800", stay as they are written. */
const formatTelefone = (numero: string) => {
  const digitos = onlyDigits(numero);
  // Ten or eleven digits without a leading zero get the mask: "11988880000" becomes "(11)
  // 98888-0000". "0800 123 4567" has eleven digits, too, but starts with 0 and is returned
  // untouched.
  return /^[1-9]\d{9,10}$/.test(digitos)
    ? applyMaskByLength(digitos, MasksByLength.TELEFONE)
    : numero;
};

/** What a centre lacks is the branch's. */
export function relacionamentoCliente(
  { telefone_whatsapp, telefone_sav, email_sav }: Filial,
  cd?: CentroDistribuicao,
): RelacionamentoCliente {
  const { whatsapp, telefone, email, mensagem_whatsapp } = cd?.relacionamento_cliente ?? {};
  // "||" and not "??", so an empty text at the centre also gives way to the branch's. The opening
  // message has no such fallback.
  return {
    whatsapp: whatsapp || telefone_whatsapp,
    telefone: telefone || telefone_sav,
    email: email || email_sav,
    mensagem_whatsapp,
  };
}

/** Only what there is. A chat needs the address of its service, too. */
export function contatos(
  { email, telefone, whatsapp, mensagem_whatsapp }: RelacionamentoCliente,
  conversaUrl?: string,
): Contato[] {
  // A missing detail leaves a falsy entry in its place. The chat link puts 55 before the digits,
  // so the number must be stored without it: "11988880000" gives "/5511988880000".
  const lista: (Contato | false | '' | undefined)[] = [
    email && {
      tipo: 'email',
      icone: 'icon-mail',
      texto: email,
      titulo: 'Contato por email',
      descricao: `Envie um e-mail para ${email} e em breve retornaremos`,
      link: `mailto:${email}`,
      seta: true,
    },
    telefone && {
      tipo: 'telefone',
      icone: 'icon-phone',
      texto: formatTelefone(telefone),
      titulo: formatTelefone(telefone),
      descricao: 'Para informações ou dúvidas sobre compras online ligue.',
      link: `tel:${onlyDigits(telefone)}`,
    },
    whatsapp &&
      conversaUrl && {
        tipo: 'whatsapp',
        icone: 'icon-whatsapp',
        texto: formatTelefone(whatsapp),
        titulo: formatTelefone(whatsapp),
        descricao:
          'Abra o WhatsApp no seu navegador e receba atendimento personalizado em tempo real',
        link: `${conversaUrl}/55${onlyDigits(whatsapp)}?text=${encodeURIComponent(mensagem_whatsapp ?? '')}`,
        novaJanela: true,
        seta: true,
      },
  ];
  // Drops the falsy entries and keeps the order.
  return lista.filter((contato) => !!contato);
}
