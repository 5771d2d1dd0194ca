import { type Call, Refusal, Reply, type Route, route } from './frame.ts';
import type { Credenciado, Person } from './people.ts';
import { portraits } from './portraits.ts';
import type { State } from './state.ts';
import { giveToken, type Token } from './tokens.ts';

type Sent = { channel: 'sms' | 'email'; to: string; code: string; at: string };
type Code = Sent & { person: string; tries: number };

export type MemberState = {
  tokens: Token[];
  /** What went out by SMS and e-mail, newest last. */
  outbox: Sent[];
  codes: Code[];
  /** Who answered their security questions, on which device. */
  proven: { credencial: number; deviceId: string }[];
  wrongAnswers: Record<string, number>;
  vaccineTerms: number[];
  photos: Record<string, { foto: string; at: number }>;
  /** What somebody may not see of whom: "viewer-seen". */
  hidden: string[];
  read: Record<string, number[]>;
  nextVisitor: number;
};

export const seedMember = (_now: Date): MemberState => ({
  tokens: [],
  outbox: [],
  codes: [],
  proven: [],
  wrongAnswers: {},
  vaccineTerms: [123456],
  photos: {},
  hidden: ['600005-600006', '123457-123458'],
  read: {},
  nextVisitor: 9100,
});

const digits = (text: unknown) => String(text ?? '').replace(/\D/g, '');
const MINUTE = 60_000;

// Who somebody is

const byCredential = (state: State, credencial: unknown) =>
  state.people.find(
    (person) => person.credencial !== null && String(person.credencial) === String(credencial),
  );
const byVisitor = (state: State, visitante: unknown) =>
  state.people.find((person) => person.visitante !== null && String(person.visitante) === String(visitante));

/** The person that a request without a token names. */
function named(state: State, body: { credencial?: unknown; visitante?: unknown }) {
  const person = Number(body?.credencial)
    ? byCredential(state, body.credencial)
    : byVisitor(state, body?.visitante);
  if (!person) throw new Refusal(404, 'COD_CREDENCIAL_NAO_ENCONTRADA');
  return person;
}

export function personOf({ state, bearer }: Pick<Call, 'state' | 'bearer'>): Person {
  const person = bearer.credencial
    ? byCredential(state, bearer.credencial)
    : byVisitor(state, bearer.visitante);
  if (!person) throw new Refusal(401, 'COD_TOKEN_INVALIDO');
  return person;
}

/** The group that a member belongs to, the holder first. */
export const familyOf = (state: State, person: Person) =>
  person.titular === null
    ? []
    : state.people.filter((other) => other.titular === person.titular && other.credencial);

const mask = {
  celular: (number: string) => `${number.slice(0, 2)} *****${number.slice(-4)}`,
  email: (address: string) =>
    `${address[0]}${'*'.repeat(address.indexOf('@'))}${address.slice(address.indexOf('@'))}`,
};

const identify = (person: Person | undefined, unknown: string) => {
  if (!person) throw new Refusal(404, unknown);
  return {
    cod: 'COD_SUCESSO',
    possuiSenha: person.senha !== null,
    credencial: person.credencial,
    visitante: person.credencial ? null : person.visitante,
    nome: person.nome,
    cpf: person.cpf,
    celular: person.celular ? mask.celular(person.celular) : null,
    email: person.email ? mask.email(person.email) : null,
  };
};

const identity: Route[] = [
  route(
    'GET',
    'identificacao/consulta-por-cpf',
    ({ state, query }) => {
      const cpf = digits(query.get('cpf'));
      if (cpf.length !== 11) throw new Refusal(400, 'COD_CPF_INVALIDO');
      return identify(
        state.people.find((person) => person.cpf === cpf),
        'COD_CPF_NAO_ENCONTRADO',
      );
    },
    'open',
  ),
  route(
    'GET',
    'identificacao/consulta-por-credencial',
    ({ state, query }) => {
      const credencial = query.get('credencial') ?? '';
      if (!/^\d{1,10}$/.test(credencial)) throw new Refusal(400, 'COD_CREDENCIAL_INVALIDA');
      return identify(byCredential(state, credencial), 'COD_CREDENCIAL_NAO_ENCONTRADA');
    },
    'open',
  ),
  route(
    'GET',
    'identificacao/consulta-por-email',
    ({ state, query }) => {
      const email = (query.get('email') ?? '').toLowerCase();
      if (!/^\S+@\S+\.\S+$/.test(email)) throw new Refusal(400, 'COD_EMAIL_INVALIDO');
      return identify(
        state.people.find((person) => person.email === email),
        'COD_EMAIL_NAO_ENCONTRADO',
      );
    },
    'open',
  ),

  route(
    'POST',
    'autenticacao/login',
    ({ state, body, headers, now }) => {
      const cpf = digits(body?.cpf);
      const person = cpf
        ? state.people.find((one) => one.cpf === cpf)
        : byCredential(state, body?.credencial);
      if (!person) throw new Refusal(404, cpf ? 'COD_CPF_NAO_ENCONTRADO' : 'COD_CREDENCIAL_NAO_ENCONTRADA');
      if (person.senha === null) throw new Refusal(401, 'COD_USUARIO_OU_SENHA_INVALIDO');
      if (person.senha !== body?.senha) throw new Refusal(401, 'COD_SENHA_INCORRETA');
      const deviceId = headers.get('device-id') ?? '';
      const { credencial, visitante } = person;
      const isSame = (token: Token) =>
        credencial ? token.credencial === credencial : token.visitante === visitante;
      for (const token of state.member.tokens.filter((one) => one.kind === 'session' && isSame(one))) {
        token.takenBy ??= {
          modelo: body.audit?.device?.model ?? 'Outro aparelho',
          horarioEmMillis: now.getTime(),
        };
      }
      const owner = credencial ? { credencial } : { visitante: visitante! };
      return {
        cod: 'COD_SUCESSO',
        credencial,
        visitante: credencial ? null : visitante,
        auth_token: giveToken(state, { kind: 'session', deviceId, ...owner }),
      };
    },
    'open',
  ),
];

// Codes by SMS and e-mail

/** A new number or address needs more than a name: answered questions, or a log-in, on this device. */
function mayChange({ state, headers }: Call, person: Person) {
  const deviceId = headers.get('device-id');
  const proven = state.member.proven.some(
    (one) => one.credencial === person.credencial && one.deviceId === deviceId,
  );
  const loggedIn = state.member.tokens.some(
    (one) =>
      one.kind === 'session' &&
      !one.takenBy &&
      one.deviceId === deviceId &&
      (person.credencial ? one.credencial === person.credencial : one.visitante === person.visitante),
  );
  return proven || loggedIn;
}

function codesBy(channel: 'sms' | 'email', field: 'celular' | 'email'): Route[] {
  const prefix = channel === 'sms' ? 'COD_SMS' : 'COD_EMAIL';
  const isSame = (code: Code, person: Person) => code.channel === channel && code.person === person.cpf;
  return [
    route(
      'PUT',
      `${channel}/envia-codigo`,
      (call) => {
        const { state, body, now } = call;
        const person = named(state, body);
        const to = body[field] || person[field];
        if (body[field] && !mayChange(call, person)) throw new Refusal(403, 'COD_CONTATO_NAO_AUTORIZADO');
        if (!to) throw new Refusal(400, 'COD_CELULAR_NAO_CADASTRADO');
        const last = state.member.codes.findLast((code) => isSame(code, person));
        if (last && now.getTime() - Date.parse(last.at) < 10_000) {
          throw new Refusal(400, `${prefix}_INTERVALO_DE_REENVIO_NAO_PERMITIDO`);
        }
        const sent = {
          channel,
          to,
          code: String(100000 + Math.floor(Math.random() * 900000)),
          at: now.toISOString(),
        };
        state.member.outbox.push(sent);
        state.member.codes.push({ ...sent, person: person.cpf, tries: 0 });
        return { cod: 'COD_SUCESSO', [field]: body[field] || (person[field] && mask[field](person[field])) };
      },
      'open',
    ),
    route(
      'PUT',
      `${channel}/verifica-codigo`,
      ({ state, body, headers, now }) => {
        const person = named(state, body);
        const sent = state.member.codes.findLast((code) => isSame(code, person));
        if (!sent) throw new Refusal(400, `${prefix}_CODIGO_NAO_ENVIADO`);
        if (now.getTime() - Date.parse(sent.at) > 10 * MINUTE || sent.tries >= 5) {
          throw new Refusal(400, `${prefix}_CODIGO_EXPIRADO`);
        }
        sent.tries += 1;
        if (sent.code !== String(body.codigo)) throw new Refusal(400, `${prefix}_CODIGO_INCORRETO`);
        state.member.codes = state.member.codes.filter((code) => code !== sent);
        const owner = person.credencial
          ? { credencial: person.credencial }
          : { visitante: person.visitante! };
        const deviceId = headers.get('device-id') ?? '';
        return { cod: 'COD_SUCESSO', auth_token: giveToken(state, { kind: 'verified', deviceId, ...owner }) };
      },
      'open',
    ),
  ];
}

// Passwords, questions, terms

const strong = (password: unknown) =>
  /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[@#$!%*?&])[A-Za-z\d@#$!%*?&]{8,}$/.test(String(password));

function questionsOf(person: Person) {
  const mother = (person.credenciado!.filiacao as { nome: string }[])[1]!.nome.split(' ')[0]!;
  const district = (person.credenciado!.enderecos as { bairro: string }[])[0]!.bairro;
  const year = Number(person.dataNascimento.slice(0, 4));
  const ask = (id: number, detalhamento: string, right: string | number, others: (string | number)[]) => {
    const options = [right, ...others].sort((a, b) => String(a).localeCompare(String(b)));
    return {
      right: options.indexOf(right) + 1,
      question: {
        id,
        detalhamento,
        opcaoResposta: options.map((opcaoResposta, i) => ({ id: i + 1, opcaoResposta })),
      },
    };
  };
  return [
    ask(7, 'Qual é o primeiro nome da sua mãe?', mother, ['APARECIDA', 'LOURDES', 'SEBASTIANA']),
    ask(3, 'Em que ano você nasceu?', year, [year - 3, year + 2, year + 5]),
    ask(5, 'Em que bairro você mora?', district, ['Vila Mariana', 'Santana', 'Butantã']),
  ];
}

const access: Route[] = [
  route(
    'GET',
    'autenticacao/listagem-perguntas',
    ({ state, query }) => {
      const person = byCredential(state, query.get('credencial'));
      if (!person) return [];
      if ((state.member.wrongAnswers[person.cpf] ?? 0) >= 3)
        throw new Refusal(403, 'COD_TENTATIVAS_EXCEDIDAS');
      return questionsOf(person).map(({ question }) => question);
    },
    'open',
  ),
  route(
    'POST',
    'autenticacao/valida-respostas',
    ({ state, body, headers }) => {
      const person = named(state, { credencial: body.credencial });
      const answers: { idPergunta: number; idResposta: number }[] = body.perguntasRespostas ?? [];
      const right = questionsOf(person).every(({ right, question }) =>
        answers.some(({ idPergunta, idResposta }) => idPergunta === question.id && idResposta === right),
      );
      if (!right) {
        state.member.wrongAnswers[person.cpf] = (state.member.wrongAnswers[person.cpf] ?? 0) + 1;
        throw new Refusal(400, 'COD_RESPOSTAS_INCORRETAS');
      }
      state.member.proven.push({ credencial: person.credencial!, deviceId: headers.get('device-id') ?? '' });
      return { cod: 'COD_SUCESSO' };
    },
    'open',
  ),

  route(
    'POST',
    'autenticacao/senha',
    (call) => {
      const person = personOf(call);
      if (person.senha !== null || !strong(call.body.senha)) throw new Refusal(400, 'COD_ERRO_CRIAR_SENHA');
      person.senha = call.body.senha;
      return { cod: 'COD_SUCESSO' };
    },
    'verified',
  ),
  route(
    'PUT',
    'autenticacao/esquecimento/senha',
    (call) => {
      if (!strong(call.body.novaSenha)) throw new Refusal(400, 'COD_ERRO_CRIAR_SENHA');
      personOf(call).senha = call.body.novaSenha;
      return { cod: 'COD_SUCESSO' };
    },
    'verified',
  ),
  route('PUT', 'autenticacao/senha', (call) => {
    const person = personOf(call);
    if (person.senha !== call.body.senha) throw new Refusal(401, 'COD_SENHA_INCORRETA');
    if (!strong(call.body.novaSenha)) throw new Refusal(400, 'COD_SENHA_INVALIDA');
    person.senha = call.body.novaSenha;
    return { cod: 'COD_SUCESSO' };
  }),

  route(
    'POST',
    'termo-de-responsabilidade/aceite',
    ({ state, body }) => {
      const person = named(state, body ?? {});
      return { cod: 'COD_SUCESSO', nome: person.nome };
    },
    'open',
  ),
];

// Visitors

const visitors: Route[] = [
  route(
    'POST',
    'visitante/cadastro',
    ({ state, body }) => {
      const cpf = digits(body?.cpf);
      if (!body?.nome?.trim() || cpf.length !== 11 || digits(body.celular).length < 10) {
        throw new Refusal(400, 'COD_DADOS_INVALIDOS');
      }
      const known = state.people.find((person) => person.cpf === cpf);
      if (known?.senha) throw new Refusal(409, 'COD_CPF_JA_CADASTRADO');
      const person: Person = {
        about: 'Cadastro feito no aplicativo',
        cpf,
        senha: null,
        nome: body.nome.trim().toUpperCase(),
        celular: digits(body.celular),
        email: (body.email ?? '').toLowerCase(),
        dataNascimento: body.dataNascimento ?? '',
        credencial: null,
        titular: null,
        visitante: known?.visitante ?? state.member.nextVisitor++,
        autorizacaoContato: { sms: false, email: false, push: false, ...body.autorizacaoContato },
        credenciamentoEm: null,
        credenciado: null,
        foto: null,
        notificacoes: 0,
      };
      if (known) Object.assign(known, person);
      else state.people.push(person);
      return new Reply(201, { visitante: person.visitante, status: 201 });
    },
    'open',
  ),
  route('GET', 'visitante', (call) => {
    const { nome, cpf, celular, autorizacaoContato, credenciamentoEm } = personOf(call);
    return { nome, cpf, celular, autorizacaoContato, credenciamentoEm };
  }),
  route('PUT', 'visitante', (call) => {
    const person = personOf(call);
    const { celular, autorizacaoContato } = call.body;
    if (celular !== undefined) person.celular = digits(celular);
    Object.assign(person.autorizacaoContato, autorizacaoContato);
    return { cod: 'COD_SUCESSO' };
  }),
  route('GET', 'visitante/obter-token-credenciado', (call) => {
    const { state, bearer } = call;
    const person = personOf(call);
    if (!person.credenciamentoEm || !person.credenciado)
      throw new Refusal(404, 'COD_VISITANTE_SEM_CREDENCIAL');
    person.credencial = person.credenciado.credencial;
    person.titular = person.credencial;
    const token = giveToken(state, {
      kind: 'session',
      deviceId: bearer.deviceId,
      credencial: person.credencial,
    });
    return { credencial: person.credencial, auth_token: token };
  }),
];

// The family group

/** The member whom a request asks about, when the bearer may: one's own family group. */
function relative(call: Call, credencial: unknown): Person {
  const person = personOf(call);
  const found = familyOf(call.state, person).find((one) => String(one.credencial) === String(credencial));
  if (!found) throw new Refusal(403, 'COD_CREDENCIAL_NAO_ENCONTRADA');
  return found;
}

/** A person's contacts are changed by themselves or by the holder of their family. */
function mayEdit(call: Call, person: Person) {
  const editor = personOf(call);
  if (editor !== person && !editor.credenciado?.ehTitular) throw new Refusal(403, 'COD_SEM_PERMISSAO');
}

const photoOf = (state: State, person: Person) => {
  const changed = state.member.photos[person.credencial!];
  const drawn = person.foto === null ? undefined : portraits[person.foto];
  return { drawn, cropped: changed?.foto ?? drawn, at: changed?.at ?? 1_700_000_000_000 };
};

const exhibition: Route[] = [
  route('GET', 'exibicao/consulta-credenciado', (call) => {
    const { state, query } = call;
    const viewer = personOf(call);
    relative(call, query.get('credencial'));
    const credenciados = familyOf(state, viewer).map(
      (person): Credenciado => ({
        ...person.credenciado!,
        ehPrincipal: person === viewer,
        oculto: state.member.hidden.includes(`${viewer.credencial}-${person.credencial}`),
      }),
    );
    return { cod: 'COD_SUCESSO', credenciados };
  }),
  route('GET', 'exibicao/consulta-foto', (call) => {
    const { drawn, at } = photoOf(call.state, relative(call, call.query.get('credencial')));
    if (!drawn) throw new Refusal(404, 'COD_FOTO_NAO_ENCONTRADA');
    return {
      cod: 'COD_SUCESSO',
      foto: { fotoEmBase64: `data:image/jpeg;base64,${drawn}`, timestampDaUltimaAtualizacao: at },
    };
  }),
  route('GET', 'exibicao/foto-cropada', (call) => {
    const { cropped } = photoOf(call.state, relative(call, call.query.get('credencial')));
    if (!cropped) throw new Refusal(404, 'COD_FOTO_NAO_ENCONTRADA');
    return { cod: 'COD_SUCESSO', foto: { fotoEmBase64: cropped } };
  }),
  route('PUT', 'exibicao/foto-cropada', (call) => {
    const person = relative(call, call.query.get('credencial'));
    mayEdit(call, person);
    if (!/^data:image\/\w+;base64,/.test(call.body?.foto)) throw new Refusal(400, 'COD_FOTO_INVALIDA');
    call.state.member.photos[person.credencial!] = { foto: call.body.foto, at: call.now.getTime() };
    return { cod: 'COD_SUCESSO' };
  }),
  route(
    'PUT',
    'exibicao/credenciado',
    (call) => {
      const person = relative(call, call.query.get('credencial'));
      mayEdit(call, person);
      const { email, telefones, autorizacaoContato, endereco } = call.body;
      const record = person.credenciado!;
      if (email) {
        record.credenciadoEmail = email;
        person.email = email;
      }
      if (telefones) {
        record.telefones = telefones.filter((phone: { numero: string }) => phone.numero.trim());
        person.celular = record.telefones.find((phone) => phone.tipo === 'CELULAR')?.numero ?? person.celular;
      }
      if (autorizacaoContato)
        record.autorizacaoContato = { ...record.autorizacaoContato, ...autorizacaoContato };
      if (endereco?.length) record.enderecos = endereco;
      return { cod: 'COD_SUCESSO' };
    },
    'any',
  ),

  route('GET', 'credenciado-nomes', ({ state, query }) => {
    const cpf = digits(query.get('cpf'));
    const person = cpf
      ? state.people.find((one) => one.cpf === cpf)
      : byCredential(state, query.get('credencial'));
    if (!person) throw new Refusal(404, 'COD_CREDENCIAL_NAO_ENCONTRADA');
    const [nome, ...rest] = person.nome.split(' ');
    return {
      nome,
      sobrenome: rest.join(' '),
      nomeSocial: null,
      sobrenomeSocial: null,
      nomeAfetivo: null,
      sobrenomeAfetivo: null,
    };
  }),

  route('GET', 'visibilidade/configuracao', (call) => {
    const { state } = call;
    const person = personOf(call);
    const family = familyOf(state, person);
    const viewers = person.credenciado?.ehTitular ? family : [person];
    return Object.fromEntries(
      viewers.map((viewer) => [
        viewer.credencial,
        family
          .filter((seen) => seen !== viewer)
          .map((seen) => ({
            credencialDoVisualizador: viewer.credencial,
            credencialDoVisualizavel: seen.credencial,
            mostrar: !state.member.hidden.includes(`${viewer.credencial}-${seen.credencial}`),
          })),
      ]),
    );
  }),
  route('PUT', 'visibilidade', (call) => {
    const { state, body } = call;
    const viewer = relative(call, body.credencialDoVisualizador);
    const seen = relative(call, body.credencialDoVisualizavel);
    // Who may look at a credential is for its owner to say, or for the holder.
    const person = personOf(call);
    if (!person.credenciado?.ehTitular && person !== seen && body.mostrar)
      throw new Refusal(403, 'COD_SEM_PERMISSAO');
    const entry = `${viewer.credencial}-${seen.credencial}`;
    state.member.hidden = state.member.hidden.filter((one) => one !== entry);
    if (!body.mostrar) state.member.hidden.push(entry);
    return { cod: 'COD_SUCESSO' };
  }),
];

// Terms and notifications

const notices = [
  ['VALIDADE_EXAME', 'Seu exame dermatológico está quase vencendo. Agende um novo na sua unidade.'],
  ['AGENDAMENTO', 'Lembrete: você tem uma aula de hidroginástica amanhã, às 9h, na unidade Centro.'],
  ['VALIDADE_CREDENCIAL', 'Novidade no aplicativo: agora você baixa os seus ingressos em PDF.'],
  ['AGENDAMENTO', 'Seu almoço de sexta-feira está confirmado. Chegue com 10 minutos de antecedência.'],
  ['VALIDADE_CREDENCIAL', 'As inscrições para os cursos do próximo semestre já estão abertas.'],
];

const news: Route[] = [
  route('GET', 'api/termos/vacinacao-covid19', (call) => {
    const { credencial } = personOf(call);
    if (!call.state.member.vaccineTerms.includes(credencial!))
      throw new Refusal(404, 'COD_TERMO_NAO_ENCONTRADO');
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', 'api/termos/vacinacao-covid19', (call) => {
    call.state.member.vaccineTerms.push(personOf(call).credencial!);
    return new Reply(201, { cod: 'COD_SUCESSO' });
  }),
  route('GET', 'notificacoes', (call) => {
    const { state, query, now } = call;
    const person = personOf(call);
    const page = Number(query.get('page') ?? 0);
    const size = Number(query.get('size') ?? 10);
    const read = state.member.read[person.cpf] ?? [];
    const all = Array.from({ length: person.notificacoes }, (_, i) => {
      const [tipoDeNotificacao, conteudo] = notices[i % notices.length]!;
      const id = 5000 - i;
      return {
        id,
        tipoDeNotificacao,
        conteudo,
        dataDeCriacaoEmMillis: now.getTime() - (i * 31 + 2) * 60 * MINUTE,
        visualizada: read.includes(id) || i > 6,
      };
    });
    return { content: all.slice(page * size, (page + 1) * size), totalPages: Math.ceil(all.length / size) };
  }),
  route('PUT', 'notificacoes/leitura', (call) => {
    const { cpf } = personOf(call);
    call.state.member.read[cpf] = [...new Set([...(call.state.member.read[cpf] ?? []), ...call.body.ids])];
    return { cod: 'COD_SUCESSO' };
  }),
];

export const member: Route[] = [
  ...identity,
  ...codesBy('sms', 'celular'),
  ...codesBy('email', 'email'),
  ...access,
  ...visitors,
  ...exhibition,
  ...news,
];
