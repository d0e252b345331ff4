/*
 * Asks the services what every start asks first, while the program itself is still on its way. The
 * answers wait in `window.respostas` under their addresses; the program takes each of them once, and
 * asks for itself what has failed.
 */
(async () => {
  const respostas = (window.respostas = new Map());
  // What nobody has taken by then would be out of date.
  setTimeout(() => respostas.clear(), 15_000);

  function perguntar(endereco, headers, body) {
    const resposta = fetch(endereco, {
      headers: { 'Content-Type': 'application/json', ...headers },
      ...(body && { method: 'POST', body: JSON.stringify(body) }),
    }).then((r) => (r.ok ? r.json() : Promise.reject(r)));
    respostas.set(endereco, resposta);
    // Whoever takes the answer hears of a failure.
    resposta.catch(() => undefined);
    return resposta;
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
