/*
 * Asks the services what every start asks first, while the program itself is still on its way. Each
 * answer waits under its address until the program fetches the same; what fails is fetched again.
 */
(async () => {
  const buscar = window.fetch;
  const respostas = new Map();

  window.fetch = (endereco, opcoes) => {
    const resposta = respostas.get(endereco);
    respostas.delete(endereco);
    const denovo = () => buscar(endereco, opcoes);
    return resposta ? resposta.then((r) => (r.ok ? r : denovo()), denovo) : denovo();
  };
  // What nobody has asked for by then would be out of date.
  setTimeout(() => (window.fetch = buscar), 15_000);

  async function perguntar(endereco, headers, body) {
    const resposta = buscar(endereco, {
      headers: { 'Content-Type': 'application/json', ...headers },
      ...(body && { method: 'POST', body: JSON.stringify(body) }),
    });
    respostas.set(endereco, resposta);
    return (await resposta).clone().json();
  }

  const config = await perguntar('config.json');
  const { apiUrl, apiAplicativosUrl, orgId, domainKey, isApp } = config;
  if (!apiUrl || !apiAplicativosUrl) return;

  const api = `${apiUrl}/org/${orgId}`;
  const loja = { DomainKey: domainKey, OrganizationId: orgId };
  const entrada = { domain: domainKey, username: config.lojaUser, key: config.lojaAuthJWT };
  const aplicativo = perguntar(`${apiAplicativosUrl}/aplicativos/${config.idAplicativo}`);
  const token =
    localStorage['cliente-token'] ||
    localStorage['orv-token'] ||
    (await perguntar(`${api}/auth/loja/login`, loja, entrada)).data;
  const quem = { ...loja, Authorization: `Bearer ${token}` };

  const { filiais, tema } = (await aplicativo).data.aplicativo;
  if (tema) pintar(tema);
  if (isApp && tema?.component.header.color.main) {
    moldura.insertAdjacentHTML('afterbegin', '<div class="cabecalho"></div>');
  }
  const { filial, localizacaoArquivos } = (
    await perguntar(`${api}/loja/omnichannel/${filiais[0].id}`, quem)
  ).data;
  const cd = filial.centro_distribuicao_padrao_id;
  perguntar(`${api}/loja/centros_distribuicoes/${cd}`, quem);
  if (!filial.exibe_home_omni || moldura.classList.contains('outra')) return;

  const dispositivo = isApp ? 'A' : innerWidth > 1024 ? 'S' : 'R';
  const home = await perguntar(
    `${api}/filial/${filial.id}/centro_distribuicao/${cd}/loja/omnichannel/home/dispositivo/${dispositivo}`,
    quem,
  );
  const { tipo_visualizacao, banners } = home.data[0];
  if (tipo_visualizacao.id !== 7) return;
  const { localizacao } = localizacaoArquivos.find(({ model }) => model === 'S3');
  const capa = new Image();
  capa.className = 'capa';
  capa.fetchPriority = 'high';
  capa.onload = () => moldura.querySelector('.capa').replaceWith(capa);
  capa.src = `${localizacao}/files/banners_homes_omni_imagens/${banners[0].src}`;
})().catch(() => undefined);
