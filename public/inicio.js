/*
 * Asks the services what every start asks first, while the program itself is still on its way. The
 * answers wait in `window.respostas` under their addresses; the program takes each of them once, and
 * asks for itself what has failed. Records of real stores may lack anything: only what hangs on it
 * is left out.
 */
(async () => {
  /** What a product's page adds to the program: the build names the files here. */
  const CODIGO_DO_PRODUTO = [];
  /** A visitor doesn't see them. */
  const DO_CLIENTE = ['ofertas-exclusivas', 'dedicadas-por-perfil', 'favoritos'];

  const respostas = (window.respostas = new Map());
  // What nobody has taken by then would be out of date.
  setTimeout(() => respostas.clear(), 15_000);

  function perguntar(endereco, headers, body) {
    const pedido = fetch(endereco, {
      headers: { 'Content-Type': 'application/json', ...headers },
      ...(body && { method: 'POST', body: JSON.stringify(body) }),
    }).then((r) => (r.ok ? r.json() : Promise.reject(r)));
    const resposta = { pedido };
    respostas.set(endereco, resposta);
    pedido.then(
      (dados) => (resposta.dados = dados),
      // Whoever takes the answer hears of a failure.
      () => undefined,
    );
    return pedido;
  }

  const produto = /^\/produto(?:s\/detalhe)?\/(\d+)\b/.exec(location.pathname)?.[1];
  if (produto) {
    for (const href of CODIGO_DO_PRODUTO) preparar({ rel: 'modulepreload', href });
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
  pintar(tema);
  if (isApp && tema?.component?.header?.color?.main) {
    moldura.insertAdjacentHTML('afterbegin', '<div class="cabecalho"></div>');
  }
  const { filial, localizacaoArquivos } = (
    await perguntar(`${api}/loja/omnichannel/${filiais[0].id}`, quem)
  ).data;

  // The centre where the customer has bought last; the program itself asks for another one.
  const confirmado = lerConfirmados()?.[filial.id];
  const cd = confirmado ?? filial.centro_distribuicao_padrao_id;
  const centro = perguntar(`${api}/loja/centros_distribuicoes/${cd}`, quem);
  const isHome = filial.exibe_home_omni && /^\/(home)?$/.test(location.pathname);
  if (!produto && !isHome) return;
  if (confirmado) await centro;

  const naLoja = `${api}/filial/${filial.id}/centro_distribuicao/${cd}/loja`;
  if (produto) {
    const detalhes = await perguntar(`${naLoja}/produtos/${Number(produto)}/detalhes`, quem);
    pedirFoto(detalhes.data.imagens[0]);
    return;
  }
  const dispositivo = isApp ? 'A' : matchMedia('(width > 64em)').matches ? 'S' : 'R';
  const home = await perguntar(`${naLoja}/omnichannel/home/dispositivo/${dispositivo}`, quem);
  pedirPrimeiraVitrine(home.data);
  mostrarCapa(home.data[0]);

  function lerConfirmados() {
    try {
      return JSON.parse(localStorage['centros-confirmados']);
    } catch {
      return null;
    }
  }

  /** Its products. Which showcases are a customer's own only the program knows. */
  function pedirPrimeiraVitrine(elementos) {
    const primeira = elementos.find(
      (elemento) =>
        elemento?.tipo_visualizacao?.id === 8 &&
        (localStorage['cliente-token'] || !DO_CLIENTE.includes(elemento.grupo_vitrine)),
    );
    const produtos = {
      destaques: '/vitrines/produtos/disponiveis?oferta_exclusiva=false',
      'mais-vendidos': '/produtos/mais_vendidos',
      'vitrine-especifica':
        primeira?.vitrines && `/vitrines/produtos?vitrine_ids=${primeira.vitrines}`,
    }[primeira?.grupo_vitrine];
    if (produtos) perguntar(naLoja + produtos, quem);
  }

  /** In the size that the page shows. */
  function pedirFoto(foto) {
    const pasta = pastaDe('Produto');
    if (!foto?.filename || !pasta) return;
    const tamanho = !isApp && matchMedia('(width > 64em)').matches ? '500x500' : '250x250';
    const href = `${pasta}/${tamanho}/${foto.filename}`;
    preparar({ rel: 'preload', as: 'image', fetchPriority: 'high', href });
  }

  function preparar(link) {
    document.head.append(Object.assign(document.createElement('link'), link));
  }

  function mostrarCapa(elemento) {
    const imagem = elemento?.banners?.[0]?.src;
    const pasta = pastaDe('S3');
    if (elemento?.tipo_visualizacao?.id !== 7 || !imagem || !pasta) return;
    const capa = new Image();
    capa.className = 'capa';
    capa.fetchPriority = 'high';
    capa.onload = () => moldura.querySelector('.capa').replaceWith(capa);
    capa.src = `${pasta}/files/banners_homes_omni_imagens/${imagem}`;
  }

  function pastaDe(model) {
    return localizacaoArquivos?.find((pasta) => pasta.model === model)?.localizacao;
  }
})().catch(() => undefined);
