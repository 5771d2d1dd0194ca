import { type Call, incomplete, Refusal, type Route, route } from '../frame.ts';
import { DAY, localDay } from '../time.ts';
import { unitNamed } from '../units.ts';
import { byCredential, isHolder } from '../whoIs.ts';
import { inscriptionOf, patientOf } from './inscriptions.ts';
import { unitAt } from './programmes.ts';

const base = 'api/inscricoes-odonto';

/** The last one is gone when somebody wants it. */
const times = ['08:00', '12:00', '14:30', '18:00', '18:30'];

function calledOf(call: Call) {
  patientOf(call);
  const inscribed = inscriptionOf(call)?.inscritos ?? [];
  return call.state.dental.called.filter(({ credencial }) =>
    inscribed.some((one) => one.credencial === credencial && one.situacao === 'Inscrito'),
  );
}

/** The people named in a call. Only the holder may name others. */
function named(call: Call) {
  const person = patientOf(call);
  const wanted: { numeroCredencial: number; codigoGrupo?: string }[] = call.body;
  if (!Array.isArray(wanted) || !wanted.length) throw incomplete();
  return wanted.map(({ numeroCredencial, codigoGrupo }) => {
    const found = calledOf(call).find(({ credencial }) => credencial === numeroCredencial);
    if (!found || (!isHolder(person) && numeroCredencial !== person.credencial)) {
      throw new Refusal(403, 'COD_INSCRICAO_ODONTO_CLIENTE_NAO_PERMITIDO');
    }
    return { found, codigoGrupo };
  });
}

function book(cod: string) {
  return (call: Call) => {
    const wanted = named(call);
    if (wanted.some(({ codigoGrupo }) => !codigoGrupo?.includes('T'))) throw incomplete();
    if (wanted.some(({ codigoGrupo }) => codigoGrupo!.endsWith(times.at(-1)!))) {
      throw new Refusal(409, 'COD_AGENDAMENTO_ODONTO_SEM_VAGA');
    }
    for (const { found, codigoGrupo } of wanted) found.at = `${codigoGrupo}:00`;
    return { cod };
  };
}

/** Evaluations, for whoever is called. */
export const appointments: Route[] = [
  route('GET', `${base}/selecionados-agendamento/{id}`, (call) =>
    calledOf(call).map(({ credencial, unit, until, at }) => ({
      id: credencial,
      nome: byCredential(call.state, credencial)!.nome,
      numeroCredencial: credencial,
      prazoAgendamento: until,
      nomeUnidade: unitAt(unit).uo,
      codigoUnidade: unit,
      codigoPrograma: inscriptionOf(call)!.codigoPrograma,
      dataHoraAgendamento: at ?? null,
      situacao: at ? 'Agendado' : 'Chamado',
    })),
  ),
  route('POST', `${base}/vagas-disponiveis`, (call) => {
    patientOf(call);
    const [{ codigoUnidade, quantidadeVagas } = {} as any] = call.body;
    if (!quantidadeVagas) throw incomplete();
    if (codigoUnidade !== unitNamed('Vila Aurora')) return [];
    return [0, 3, 1, 5].map((totalVagas, i) => {
      const data = localDay(call.now.getTime() + (i + 1) * DAY);
      const grupos = times.map((time) => ({ codigoGrupo: `${data}T${time}`, horarioInicial: time }));
      return { data, totalVagas, grupos: i === 2 ? 0 : grupos };
    });
  }),
  route('POST', `${base}/grava-agendamento`, book('COD_AGENDAMENTO_ODONTO_OK')),
  route('PUT', `${base}/grava-agendamento`, book('COD_AGENDAMENTO_ODONTO_ALTERACAO_OK')),
  route('DELETE', `${base}/cancela-agendamento`, (call) => {
    for (const { found } of named(call)) found.at = undefined;
    return { cod: 'COD_SUCESSO' };
  }),
];
