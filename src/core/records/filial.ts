import { BucketModel, type TipoExibicaoRetirada } from '../enums';
import { digits, NEEDED, type Shape } from './shape';

/** Everything that the program learns about its branch in one answer. */
export interface ContextoFilial {
  filial: Filial;
  fidelidade: ConfiguracaoFidelidade;
  possui_loja_autonoma: boolean;
  localizacaoArquivos: Bucket[];
  parametros: ParametrosFilial;
}

export interface Filial {
  id: number;
  orvalis_filial_id: number;
  titulo_site: string;
  descricao_site: string;
  /** Public address of the web storefront, the base of shared links. */
  site_url: string;
  /** Web analytics tag; empty means none. */
  ga4: string;
  google_adwords?: string;
  em_manutencao: boolean;
  mensagem_manutencao: string;
  filial_sem_ecommerce: boolean;
  /** The configurable home page is on. */
  exibe_home_omni: boolean;
  exibe_sexo: boolean;
  bloquear_novos_cadastros_clientes: boolean;
  centro_distribuicao_padrao_id: number;
  permitir_cofre_cartoes?: boolean;
  permitir_bandeira_automatica?: boolean;
  exibe_preco_original?: boolean;
  texto_rodape: string;
  telefone_whatsapp?: string;
  telefone_sav?: string;
  email_sav?: string;
  participa_quitandix: boolean;
  /** Added by the program when the record is the stored copy. */
  fromCache?: boolean;
  /** Colours of the offer tags. */
  [tag: `tag_${string}`]: string | undefined;
}

export interface ConfiguracaoFidelidade {
  configuracoes: Partial<Record<string, ParceiroFidelidade>>;
}

export interface ParceiroFidelidade {
  ativo: boolean;
  confirmacao_cadastro?: string;
  texto_confirmacao_cadastro?: string;
  cashback?: string;
}

export interface ParametrosFilial {
  exige_autenticacao: boolean;
  multiplos_cds: boolean;
  selecao_cd_obrigatorio: boolean;
  permitir_carrinho_anonimo: boolean;
  limite_tentativas_pre_pago: number | string;
  /** Phone validation by code is on. */
  pin_ativo: boolean;
  ads: unknown;
}

export interface Bucket {
  model: BucketModel;
  /** Address without a slash at its end. */
  localizacao: string;
}

export interface FilialScript {
  id: number;
  [campo: string]: unknown;
}

/** Distribution centre: the shop whose prices and stock are shown. */
export interface CentroDistribuicao {
  id: number;
  nome_site: string;
  endereco: EnderecoCentro;
  tipo_exibicao_retirada: TipoExibicaoRetirada;
  observacao_retirada: string;
  loja_autonoma: boolean;
  exclusivo_televendas: boolean;
  /** Absent or 0 means no limit. */
  limite_itens_carrinho?: number;
  relacionamento_cliente?: {
    whatsapp?: string;
    telefone?: string;
    email?: string;
    mensagem_whatsapp?: string;
  };
}

export interface EnderecoCentro {
  cep: string;
  logradouro: string;
  numero: string;
  complemento: string;
  bairro: string;
  cidade: string;
  estado: string;
}

export interface Sessao {
  sessao_id: string;
}

/** Whether the branch serves a postcode, and the address known for it. */
export interface ConsultaCep {
  cepAtendido: boolean;
  apenasRetirada: boolean;
  endereco: EnderecoCep;
}

export interface EnderecoCep {
  cep: string;
  logradouro: string;
  bairro: string;
  cidade: string;
  sigla: string;
}

export const ContextoFilial: Shape<ContextoFilial> = {
  filial: { id: NEEDED, centro_distribuicao_padrao_id: NEEDED },
  fidelidade: { configuracoes: {} },
  // Whoever shows pictures waits for their address.
  localizacaoArquivos: (buckets) =>
    Object.values(BucketModel).map((model) => ({
      model,
      localizacao: buckets?.find((bucket) => bucket?.model === model)?.localizacao ?? '',
    })),
  parametros: {
    exige_autenticacao: false,
    multiplos_cds: false,
    selecao_cd_obrigatorio: false,
    permitir_carrinho_anonimo: false,
    pin_ativo: false,
  },
};
export const CentroDistribuicao: Shape<CentroDistribuicao> = {
  id: NEEDED,
  endereco: { logradouro: '', numero: '', bairro: '', cidade: '', estado: '' },
};
export const ConsultaCep: Shape<ConsultaCep> = {
  endereco: { cep: digits(8, ''), logradouro: '', bairro: '', cidade: '', sigla: '' },
};
