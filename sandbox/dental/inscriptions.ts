import { type Call, incomplete, Refusal, type Route, route } from '../frame.ts';
import { localTime } from '../time.ts';
import { familyOf, isHolder, personOf } from '../whoIs.ts';
import { programmes, unitAt, unitsOf } from './programmes.ts';
import type { Inscribed, Inscription } from './records.ts';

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

export const inscriptionOf = (call: Call): Inscription | undefined =>
  call.state.dental.inscriptions.find(({ family }) => family === personOf(call).titular);

const isActive = (inscription: Inscription | undefined) =>
  !!inscription?.inscritos.some(({ situacao }) => situacao === 'Inscrito');

function ownInscription(call: Call) {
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
  if (known?.situacao === 'Inscrito') return 'INSCRICAO ATIVA';
  const person = familyOf(call.state, personOf(call)).find((one) => one.credencial === credencial);
  return person?.credenciado?.validadeExpirada ? 'CREDENCIAL VENCIDA' : '';
}

/** Reads the people that the app sends. It names units by their codes. */
function inscribed(call: Call, sent: any[], before: Inscribed[] = []): Inscribed[] {
  if (!Array.isArray(sent) || !sent.length) throw incomplete();
  return sent.map((one) => {
    const isComplete = one.periodos?.length && one.unidades?.length && one.telefones?.length && one.email;
    if (!isComplete || one.unidades.some((unit: unknown) => typeof unit !== 'number')) throw incomplete();
    const known = before.find(({ credencial }) => credencial === one.credencial);
    if (known?.situacao !== 'Inscrito' && barrierOf(call, one.credencial)) throw refuse();
    return {
      codigoInscrito: known?.codigoInscrito ?? call.state.dental.nextId++,
      credencial: one.credencial,
      email: one.email,
      telefones: one.telefones,
      aceitaSms: !!one.aceitaSms,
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
    const inscritos = inscribed(call, call.body.inscritos);
    dental.inscriptions = dental.inscriptions.filter((one) => one !== before);
    const numeroInscricao = dental.nextId++;
    dental.inscriptions.push({
      numeroInscricao,
      family: titular!,
      codigoPrograma: call.body.codigoPrograma,
      editavel: true,
      dtValidade: '2028-12-31',
      inscritos,
      questionarioRespostas: call.body.questionarioRespostas ?? [],
    });
    return { cod: 'COD_INSCRICAO_ODONTO_INSCRICAO_OK', numeroInscricao };
  }),
  route('PUT', `${base}/{id}`, (call) => {
    const found = ownInscription(call);
    found.inscritos = inscribed(call, call.body.inscritos, found.inscritos);
    found.questionarioRespostas = call.body.questionarioRespostas ?? [];
    return changed;
  }),
  route('PUT', `${base}/{id}/dados-cadastrais`, (call) => {
    const found = ownInscription(call);
    for (const { credencial, email, telefones, aceitaSms } of call.body) {
      const person = found.inscritos.find((one) => one.credencial === credencial);
      if (!person || !email || !telefones?.length) throw incomplete();
      Object.assign(person, { email, telefones, aceitaSms });
    }
    return changed;
  }),
  route('DELETE', `${base}/{id}/inscritos/{person}`, (call) => {
    const person = ownInscription(call).inscritos.find(
      ({ codigoInscrito }) => String(codigoInscrito) === call.params.person,
    );
    if (!person) throw new Refusal(404, 'COD_INSCRICAO_ODONTO_NAO_ENCONTRADA');
    const tsCancelamento = localTime(call.now.getTime());
    Object.assign(person, { situacao: 'Cancelado', tsCancelamento, periodos: [], unidades: [] });
    return { cod: 'COD_INSCRICAO_ODONTO_CANCELAMENTO_OK' };
  }),
  route('GET', 'api/unidades-programa-inscricao/{id}', (call) =>
    unitsOf(ownInscription(call).codigoPrograma),
  ),
  route('POST', 'api/reconfirmacao-interesse', (call) => {
    const found = ownInscription({ ...call, params: { id: String(call.body.numeroInscricao) } });
    if (!call.state.dental.asked[found.family]) throw refuse();
    for (const { credencial, periodos, unidades } of call.body.inscritos) {
      const person = found.inscritos.find((one) => one.credencial === credencial);
      if (person) Object.assign(person, { periodos, unidades: unidades.map(unitAt) });
    }
    found.tsReconfirmacao = localTime(call.now.getTime());
    return { cod: 'COD_SUCESSO' };
  }),
];
