/*
 * Lets people who are called for an evaluation see the free times, book one, move it or give it
 * back. calledOf narrows the shared list of called people to the caller's own inscription, and
 * named checks a request against that. Both hand out the stored records, so setting or clearing at
 * on them is the booking itself, which happens only after the whole request has been checked.
 */
import { type Call, incomplete, Refusal, type Route, route } from '../frame.ts';
import { mustHold } from '../mustHold.ts';
import { DAY, localDay } from '../time.ts';
import { unitNamed } from '../units.ts';
import { byCredential, isHolder } from '../whoIs.ts';
import { inscriptionOf, patientOf } from './inscriptions.ts';
import { unitAt } from './programmes.ts';

const base = 'api/inscricoes-odonto';

/** The only unit that has times. */
const OPEN = 'Vila Aurora';

/** The last one is gone when somebody wants it. */
const times = ['08:00', '12:00', '14:30', '18:00', '18:30'];

function calledOf(call: Call) {
  patientOf(call);
  const inscribed = inscriptionOf(call)?.inscritos ?? [];
  // Whoever was cancelled drops out here, even while the list of called people still has them.
  return call.state.dental.called.filter(({ credencial }) =>
    inscribed.some((one) => one.credencial === credencial && one.situacao === 'Inscrito'),
  );
}

/** The people named in a call, which holds just this of each. Only the holder may name others. */
function named(call: Call, more: object = {}) {
  const person = patientOf(call);
  const wanted: { numeroCredencial: number }[] = call.body;
  if (!Array.isArray(wanted) || !wanted.length) throw incomplete();
  return wanted.map((one) => {
    const { numeroCredencial } = one;
    const found = calledOf(call).find(({ credencial }) => credencial === numeroCredencial);
    if (!found || (!isHolder(person) && numeroCredencial !== person.credencial)) {
      throw new Refusal(403, 'COD_INSCRICAO_ODONTO_CLIENTE_NAO_PERMITIDO');
    }
    mustHold(one, { numeroCredencial, numeroInscricao: inscriptionOf(call)!.numeroInscricao, ...more });
    return found;
  });
}

/** The next days there. */
const daysFrom = (now: Date) =>
  [0, 3, 1, 5].map((totalVagas, i) => {
    // Starts tomorrow: from 2026-03-10, the days are the 11th with 0 places, the 12th with 3, the
    // 13th with 1 and the 14th with 5.
    const data = localDay(now.getTime() + (i + 1) * DAY);
    const grupos = times.map((time) => ({ codigoGrupo: `${data}T${time}`, horarioInicial: time }));
    // The third day has the number 0 where the others have a list, so a reader must test with
    // Array.isArray, as book does.
    return { data, totalVagas, grupos: i === 2 ? 0 : grupos };
  });

/** Books the same time for everybody who has none yet, or moves the evaluation of one person. */
function book(cod: string, moves = false) {
  return (call: Call) => {
    const free = daysFrom(call.now).flatMap(({ totalVagas, grupos }) =>
      totalVagas && Array.isArray(grupos) ? grupos : [],
    );
    // Taken from the first person in the request; named then holds everybody to the same group and
    // unit.
    const group = free.find(({ codigoGrupo }) => codigoGrupo === call.body[0]?.codigoGrupo)?.codigoGrupo;
    if (!group) throw incomplete();
    const wanted = named(call, { codigoGrupo: group, codigoUnidade: unitNamed(OPEN) });
    // A first booking wants everybody without a time, a move wants somebody who has one.
    const isRight = wanted.every(({ unit, at }) => unit === unitNamed(OPEN) && !!at === moves);
    if (!isRight || (moves && wanted.length > 1)) throw incomplete();
    if (group.endsWith(times.at(-1)!)) throw new Refusal(409, 'COD_AGENDAMENTO_ODONTO_SEM_VAGA');
    // Runs after all refusals, so either everybody is booked or nobody. "2026-03-12T08:00" is kept
    // with seconds, as "2026-03-12T08:00:00".
    for (const found of wanted) found.at = `${group}:00`;
    return { cod };
  };
}

/** Evaluations, for whoever is called. */
export const appointments: Route[] = [
  route('GET', `${base}/selecionados-agendamento/{id}`, (call) => {
    mustHold(call.params, { id: inscriptionOf(call)?.numeroInscricao });
    return calledOf(call).map(({ credencial, unit, until, at }) => ({
      id: credencial,
      nome: byCredential(call.state, credencial)!.nome,
      numeroCredencial: credencial,
      prazoAgendamento: until,
      nomeUnidade: unitAt(unit).uo,
      codigoUnidade: unit,
      codigoPrograma: inscriptionOf(call)!.codigoPrograma,
      dataHoraAgendamento: at ?? null,
      situacao: at ? 'Agendado' : 'Chamado',
    }));
  }),
  route('POST', `${base}/vagas-disponiveis`, (call) => {
    patientOf(call);
    const [{ codigoUnidade } = {} as any] = call.body;
    const calledThere = calledOf(call).filter(({ unit }) => unit === codigoUnidade);
    mustHold(call.body, [
      {
        codigoPrograma: inscriptionOf(call)?.codigoPrograma,
        codigoUnidade: /./,
        // With two people called to that unit, 1 or 2 is accepted; with none, no count is.
        quantidadeVagas: (count: number) => count > 0 && count <= calledThere.length,
      },
    ]);
    return codigoUnidade === unitNamed(OPEN) ? daysFrom(call.now) : [];
  }),
  route('POST', `${base}/grava-agendamento`, book('COD_AGENDAMENTO_ODONTO_OK')),
  route('PUT', `${base}/grava-agendamento`, book('COD_AGENDAMENTO_ODONTO_ALTERACAO_OK', true)),
  route('DELETE', `${base}/cancela-agendamento`, (call) => {
    // named checks the whole list before the loop starts, so one wrong person leaves all times in
    // place.
    for (const found of named(call)) found.at = undefined;
    return { cod: 'COD_SUCESSO' };
  }),
];
