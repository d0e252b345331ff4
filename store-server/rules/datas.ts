const DIA_MES_ANO = new Intl.DateTimeFormat('pt-BR');

/** As people read it: "31/01/2027". */
export const dataEscrita = (data: Date) => DIA_MES_ANO.format(data);

/** The other way round: "2027-01-31", from and to what people read. */
export const dataIso = (escrita: string) => escrita.split('/').reverse().join('-');
