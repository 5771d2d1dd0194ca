/*
 * Keeps a family's inscription in the dental programme, from the first form to later changes and
 * cancellations. Changes go through holderOf, in most routes by way of ownInscription, which also
 * compares the number. Enrolling and editing share inscribed, which checks the whole form and
 * builds the new people before a route replaces the stored ones. The records live in
 * call.state.dental and are found by the family's holder; a cancelled person stays in the list
 * with another situacao.
 */
import { type Call, incomplete, Refusal, type Route, route } from '../frame.ts';
import { isYesOrNo, mustHold } from '../mustHold.ts';
import { localTime } from '../time.ts';
import { familyOf, isHolder, personOf } from '../whoIs.ts';
import { programmes, questionsOf, unitAt, unitsOf } from './programmes.ts';
import type { Answered, Inscribed, Inscription } from './records.ts';

const base = 'api/inscricoes-odonto';

const refuse = () => new Refusal(403, 'COD_INSCRICAO_ODONTO_CLIENTE_NAO_PERMITIDO');

/** Not for visitors, nor with an activity's credential or an expired one. */
export function patientOf(call: Call) {
  const person = personOf(call);
  const { credenciado } = person;
  const takesPart =
    credenciado &&
    !credenciado.validadeExpirada &&
    credenciado.tipoDaCredencial !== 'TIPO_CREDENCIAL_ATIVIDADE';
  if (!takesPart) throw refuse();
  return person;
}

/** Refuses everybody but the holder. */
function holderOf(call: Call) {
  const person = patientOf(call);
  if (!isHolder(person)) throw refuse();
  return person;
}

/**
 * Found by the family's holder, so every member gets the same one. It may hold nobody but
 * cancelled people, so finding it does not mean that somebody is enrolled; isActive tells that. It
 * checks no permission itself.
 */
export const inscriptionOf = (call: Call): Inscription | undefined =>
  call.state.dental.inscriptions.find(({ family }) => family === personOf(call).titular);

/**
 * One enrolled person is enough. Once all are cancelled, the family counts as not enrolled and may
 * send a new inscription.
 */
const isActive = (inscription: Inscription | undefined) =>
  !!inscription?.inscritos.some(({ situacao }) => situacao === 'Inscrito');

function ownInscription(call: Call) {
  // Comes first, so that everybody but the holder gets the same refusal whether or not the number
  // exists.
  holderOf(call);
  const found = inscriptionOf(call);
  if (!found || String(found.numeroInscricao) !== call.params.id) {
    throw new Refusal(404, 'COD_INSCRICAO_ODONTO_NAO_ENCONTRADA');
  }
  return found;
}

/** Why somebody can't enrol now. */
function barrierOf(call: Call, credencial: number) {
  const known = inscriptionOf(call)?.inscritos.find((one) => one.credencial === credencial);
  // Comes before the credential, so an enrolled person with an expired one is told of the
  // inscription. "Cancelado" is no barrier.
  if (known?.situacao === 'Inscrito') return 'INSCRICAO ATIVA';
  const person = familyOf(call.state, personOf(call)).find((one) => one.credencial === credencial);
  return person?.credenciado?.validadeExpirada ? 'CREDENCIAL VENCIDA' : '';
}

/** One or more of these, each once. */
const someOf =
  <T>(offered: T[], most = offered.length) =>
  (chosen: unknown) =>
    Array.isArray(chosen) &&
    chosen.length > 0 &&
    chosen.length <= most &&
    chosen.every((one, i) => offered.includes(one) && chosen.indexOf(one) === i);

const contacts = {
  email: /^\S+@\S+\.\S+$/,
  // Each kind of phone may come once, so there are three at most. A missing list turns into
  // undefined, which someOf refuses before phones.every could fail on it. "11981234567" has 11
  // digits, the longest allowed.
  telefones: (phones: any) =>
    someOf(['CELULAR', 'RESIDENCIAL', 'COMERCIAL'])(phones?.map(({ tipo }: any) => tipo)) &&
    phones.every(({ numero }: any) => /^\d{8,11}$/.test(numero)),
  aceitaSms: isYesOrNo,
};

/** When and where somebody can be treated. The app names units by their codes. */
const wishesIn = (programme: number) => ({
  periodos: someOf(['M', 'T', 'N']),
  unidades: someOf(
    unitsOf(programme).map(({ cod_uo }) => cod_uo),
    3,
  ),
});

/** Each question of the programme is answered once. Answers to earlier questions may come back as they were. */
const answersIn =
  (programme: number, before: Answered[] = []) =>
  (answers: Answered[]) => {
    const questions = questionsOf(programme);
    const isRight = ({ QUEST_CODIGO: code, RESP_CODIGO: chosen, RESP_TEXTO: typed = '' }: Answered) => {
      const question = questions.find(({ QUEST_CODIGO }) => QUEST_CODIGO === code);
      // A question that the programme does not have passes only with the same choice as before. On
      // a first inscription there is nothing before, so it is refused.
      if (!question) return before.some((one) => one.QUEST_CODIGO === code && one.RESP_CODIGO === chosen);
      const option = question.RESPOSTAS.find(({ RES_CODIGO }) => RES_CODIGO === chosen);
      return !!option && (option.RES_TIPO === '2' ? /^\d{1,3}$/ : /^$/).test(typed);
    };
    // The first part judges each answer, the second finds what that cannot: a question left out
    // counts 0, one answered twice counts 2.
    return (
      answers.every(isRight) &&
      questions.every((one) => answers.filter((two) => two.QUEST_CODIGO === one.QUEST_CODIGO).length === 1)
    );
  };

/** Reads the people of an inscription in a programme. */
function inscribed(call: Call, codigoPrograma: number, held?: Inscription): Inscribed[] {
  const sent: any[] = call.body.inscritos;
  const before = held?.inscritos ?? [];
  const family = familyOf(call.state, personOf(call));
  // Must run first: the loop below relies on sent being a list of family members, and its lookup
  // of the name would fail otherwise.
  mustHold(call.body, {
    codigoPrograma,
    numeroInscricao: held?.numeroInscricao,
    inscritos: (people: any) =>
      someOf(family.map(({ credencial }) => credencial))(people?.map(({ credencial }: any) => credencial)),
    questionarioRespostas: answersIn(codigoPrograma, held?.questionarioRespostas),
  });
  return sent.map((one) => {
    const { nome } = family.find(({ credencial }) => credencial === one.credencial)!;
    mustHold(one, {
      credencial: one.credencial,
      name: (name: unknown) => !name || name === nome,
      ...contacts,
      copiedFromHolder: /^(false)?$/,
      ...wishesIn(codigoPrograma),
    });
    const known = before.find(({ credencial }) => credencial === one.credencial);
    // barrierOf answers "INSCRICAO ATIVA" for enrolled people, so asking it about them would
    // refuse every edit. Those who are new or were cancelled must pass it.
    if (known?.situacao !== 'Inscrito' && barrierOf(call, one.credencial)) throw refuse();
    // A known person keeps the number, also when coming back from a cancellation, whose time is
    // not carried over. Units are sent as codes and stored as what unitAt gives.
    return {
      codigoInscrito: known?.codigoInscrito ?? call.state.dental.nextId++,
      credencial: one.credencial,
      email: one.email,
      telefones: one.telefones,
      aceitaSms: one.aceitaSms,
      periodos: one.periodos,
      unidades: one.unidades.map(unitAt),
      situacao: 'Inscrito',
    };
  });
}

const changed = { cod: 'COD_INSCRICAO_ODONTO_ALTERACAO_OK' };

export const inscriptions: Route[] = [
  route('GET', `${base}/validar-acesso`, (call) => {
    const { titular, credencial } = patientOf(call);
    const { isDentalClosed, dental } = call.state;
    const found = inscriptionOf(call);
    const until = dental.asked[titular!];
    return {
      cod: `COD_INSCRICAO_ODONTO_PERIODO_${isDentalClosed ? 'NOK' : 'OK'}`,
      numeroInscricao: found?.numeroInscricao,
      possuiInscricaoAtiva: isActive(found),
      exibeAgendamento: true,
      permiteAgendamento: dental.called.some(
        (one) =>
          one.credencial === credencial || found?.inscritos.some((two) => two.credencial === one.credencial),
      ),
      permiteAlterarInscricao: isActive(found),
      permiteReconfirmacaoInteresse: !!until,
      prazoReconfirmacaoInteresse: until,
    };
  }),
  route('GET', `${base}/programas`, ({ state }) => ({ programas: programmes(state.isDentalClosed) })),
  route('GET', `${base}/clientes-elegiveis`, (call) =>
    familyOf(call.state, patientOf(call)).map(({ credencial, nome }) => {
      const motivo = barrierOf(call, credencial!);
      return { credencial, nome, permiteInscricao: !motivo, motivo };
    }),
  ),
  route('GET', base, (call) => {
    patientOf(call);
    const found = inscriptionOf(call);
    if (!found) throw new Refusal(404, 'COD_INSCRICAO_ODONTO_NAO_ENCONTRADA');
    const { family, ...inscription } = found;
    return inscription;
  }),
  route('POST', base, (call) => {
    const { titular } = holderOf(call);
    const { dental, isDentalClosed } = call.state;
    const before = inscriptionOf(call);
    if (isActive(before)) throw new Refusal(409, 'COD_INSCRICAO_ODONTO_JA_EXISTE');
    if (isDentalClosed) throw new Refusal(400, 'COD_INSCRICAO_ODONTO_PERIODO_NOK');
    const { codigoPrograma } = programmes(false).find(({ aberto }) => aberto)!;
    // The old inscription is still there at this point, so a refused form leaves it in place.
    const inscritos = inscribed(call, codigoPrograma, before);
    dental.inscriptions = dental.inscriptions.filter((one) => one !== before);
    // People and inscriptions draw on one counter. With it at 50, two new people get 50 and 51,
    // and the inscription gets 52.
    const numeroInscricao = dental.nextId++;
    dental.inscriptions.push({
      numeroInscricao,
      family: titular!,
      codigoPrograma,
      editavel: true,
      dtValidade: '2028-12-31',
      inscritos,
      questionarioRespostas: call.body.questionarioRespostas,
    });
    return { cod: 'COD_INSCRICAO_ODONTO_INSCRICAO_OK', numeroInscricao };
  }),
  route('PUT', `${base}/{id}`, (call) => {
    const found = ownInscription(call);
    // inscribed needs the old answers to judge the new ones, so those are replaced only
    // afterwards. The list of people is replaced as a whole: whoever is not sent is no longer in
    // it.
    found.inscritos = inscribed(call, found.codigoPrograma, found);
    found.questionarioRespostas = call.body.questionarioRespostas;
    return changed;
  }),
  route('PUT', `${base}/{id}/dados-cadastrais`, (call) => {
    const found = ownInscription(call);
    const [{ credencial, email, telefones, aceitaSms }, ...others] = call.body;
    const person = found.inscritos.find((one) => one.credencial === credencial);
    if (!person || others.length) throw incomplete();
    mustHold({ email, telefones, aceitaSms }, contacts);
    Object.assign(person, { email, telefones, aceitaSms });
    return changed;
  }),
  route('DELETE', `${base}/{id}/inscritos/{person}`, (call) => {
    const person = ownInscription(call).inscritos.find(
      ({ codigoInscrito }) => String(codigoInscrito) === call.params.person,
    );
    if (!person) throw new Refusal(404, 'COD_INSCRICAO_ODONTO_NAO_ENCONTRADA');
    const tsCancelamento = localTime(call.now.getTime());
    // Marks the person instead of removing the entry, so it still shows in the inscription. As
    // calledOf looks for "Inscrito", the person can no longer be booked either.
    Object.assign(person, { situacao: 'Cancelado', tsCancelamento, periodos: [], unidades: [] });
    return { cod: 'COD_INSCRICAO_ODONTO_CANCELAMENTO_OK' };
  }),
  route('GET', 'api/unidades-programa-inscricao/{id}', (call) =>
    unitsOf(ownInscription(call).codigoPrograma),
  ),
  route('POST', 'api/reconfirmacao-interesse', (call) => {
    // The number is in the body here, so a copy of the call carries it to where ownInscription
    // looks. The copy shares its state with the original, so what is found is the stored record.
    const found = ownInscription({ ...call, params: { id: String(call.body.numeroInscricao) } });
    if (!call.state.dental.asked[found.family]) throw refuse();
    // A cancelled person has empty lists, which wishesIn would refuse; for them any list will do.
    const none = { periodos: Array.isArray, unidades: Array.isArray };
    mustHold(call.body, {
      numeroInscricao: found.numeroInscricao,
      inscritos: found.inscritos.map(({ credencial, situacao }) => ({
        credencial,
        ...(situacao === 'Inscrito' ? wishesIn(found.codigoPrograma) : none),
      })),
    });
    for (const { credencial, periodos, unidades } of call.body.inscritos) {
      const person = found.inscritos.find((one) => one.credencial === credencial);
      if (person) Object.assign(person, { periodos, unidades: unidades.map(unitAt) });
    }
    found.tsReconfirmacao = localTime(call.now.getTime());
    return { cod: 'COD_SUCESSO' };
  }),
];
