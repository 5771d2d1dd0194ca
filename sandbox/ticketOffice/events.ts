/*
 * Answers what can be seen before buying: the lists of events and categories, one event with its
 * sessions, prices and free seats, and a person's favourite units. A list request is checked
 * first, then plans without coming sessions drop out, the rest are summed up, filtered, sorted by
 * their first date and cut into pages. Places and sale times are worked out from the orders on
 * each request, so an answer follows what is held at that moment. Only the favourites are written
 * here.
 */
import { type Call, incomplete, Refusal, type Route, route } from '../frame.ts';
import { mustHold } from '../mustHold.ts';
import { matches } from '../text.ts';
import { unitOf } from '../units.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { described, mostOf, planOf, pricesOf, type Session } from './catalogue.ts';
import { freeSeats, placesLeft, saleOf, sessionOf } from './orders.ts';
import { categories, type Plan, plans } from './plans.ts';

const PAGE = 10;

/**
 * Numbers parted by semicolons, such as 1;5, or an empty value, which asks for nothing.
 */
const codes = /^(\d+(;\d+)*)?$/;
const day = /^(20\d\d(0[1-9]|1[0-2])[0-3]\d)?$/;

/** What the lists of events and of purchases are narrowed to. */
export function checkList({ query }: Call, more = {}) {
  const asked = Object.fromEntries(query);
  mustHold(asked, {
    palavraChave: /^/,
    pagina: /^\d*$/,
    idUo: codes,
    idCategoria: codes,
    dataInicio: day,
    dataFim: day,
    ...more,
  });
  // Both are eight digits with the year first, so comparing the texts compares the days. The same
  // day for both is allowed.
  if (asked.dataInicio && asked.dataFim && asked.dataInicio > asked.dataFim) throw incomplete();
}

/** The page that was asked for; nothing to show is a refusal. */
export function pageOf<T>({ query }: Call, all: T[], nothing: string) {
  if (!all.length) throw new Refusal(404, nothing);
  // Pages count from 0, and an empty pagina becomes 0 too. Page 2 takes the entries 20 to 29; a
  // page past the end has no entries but still tells the total.
  const from = Number(query.get('pagina') ?? 0) * PAGE;
  return { quantidadeTotal: all.length, dados: all.slice(from, from + PAGE) };
}

type Listed = { name: string; unit: unknown; category: unknown; times: string[] };

/** Whether an entry of a list suits the words, units, categories and days that were asked for. */
export function suits({ query }: Call, { name, unit, category, times }: Listed) {
  const oneOf = (parameter: string, value: unknown) => {
    const asked = query.get(parameter);
    return !asked || asked.split(';').includes(String(value));
  };
  // Without limits, '0' sorts before any day that begins with 20, and '9' is padded to 99999999,
  // which sorts after it. A day that was given has eight digits already and stays as it is.
  const from = query.get('dataInicio') || '0';
  const to = query.get('dataFim') || '9';
  return (
    matches(name, query.get('palavraChave')) &&
    oneOf('idUo', unit) &&
    oneOf('idCategoria', category) &&
    times.some((time) => {
      const day = time.slice(0, 10).replaceAll('-', '');
      return day >= from && day <= to.padEnd(8, '9');
    })
  );
}

/** The sessions of an event that are still to come. */
const sessionsOf = (call: Call, event: unknown) =>
  call.state.ticketOffice.sessions.filter((one) => one.event === event && saleOf(call, one) !== 'over');

function listed(call: Call, plan: Plan) {
  const sessions = sessionsOf(call, plan.id);
  const times = sessions.map(({ at }) => at).sort();
  // One coming session with places left and no status of its own is enough for DISPONIVEL, even if
  // its sale begins later.
  return {
    ...described(plan),
    status: sessions.some((one) => !one.status && placesLeft(call, one)) ? 'DISPONIVEL' : 'ESGOTADO',
    dataEvento: { menorData: times[0]!, maiorData: times.at(-1)! },
  };
}

/**
 * Hands back the plan and not the number from the path: sessionsOf compares strictly, and the
 * path's text would never equal a numeric event.
 */
function plannedEvent(call: Call) {
  const plan = planOf(call.params.event);
  if (!plan) throw new Refusal(404, 'COD_BILHETERIA_ATIVIDADE_NAO_ENCONTRADA');
  return plan;
}

const asSession = (call: Call, session: Session) => {
  const left = placesLeft(call, session);
  // Counts only for a session with places left and no status of its own. Its own status comes
  // first, then ESGOTADO, then the time of the sale.
  const usual = saleOf(call, session) === 'now' ? 'DISPONIVEL_WEB' : 'EM_BREVE';
  return {
    codSessao: session.code,
    dataEvento: session.at,
    status: session.status ?? (left ? usual : 'ESGOTADO'),
    dataInicioVenda: session.saleFrom,
    quantidadeMaximaDisponivelSessao: mostOf(session),
    quantidadeIngressosRestantes: left,
  };
};

export const events: Route[] = [
  route('GET', 'eventos', (call) => {
    checkList(call, { status: /^(DISPONIVEL|ESGOTADO)?$/ });
    const status = call.query.get('status');
    // Events without a coming session must go first, since listed reads the first and the last of
    // their times.
    const found = plans
      .filter(({ id }) => sessionsOf(call, id).length)
      .map((plan) => listed(call, plan))
      .filter(
        (event) =>
          (!status || event.status === status) &&
          suits(call, {
            name: event.nome,
            unit: event.unidade.id,
            category: event.categoria.id,
            times: Object.values(event.dataEvento),
          }),
      )
      .sort((a, b) => a.dataEvento.menorData.localeCompare(b.dataEvento.menorData));
    return pageOf(call, found, 'COD_BILHETERIA_NENHUM_EVENTO_ENCONTRADO');
  }),
  route('GET', 'eventos/categoria', () => categories),
  route('GET', 'eventos/{session}/sessao/ingresso/valor', (call) => pricesOf(sessionOf(call))),
  route('GET', 'eventos/sessao/{session}/ingressos/livres', (call) => ({
    ingressosMarcadosSessao: freeSeats(call, sessionOf(call)).map((codigoCadeiraSgv) => ({
      codigoCadeiraSgv,
    })),
  })),
  route('GET', 'eventos/{unit}/{event}', (call) => ({
    quantidadeTotal: 1,
    dados: [listed(call, plannedEvent(call))],
  })),
  route('GET', 'eventos/{unit}/{event}/sessoes', (call) => {
    const sessions = sessionsOf(call, plannedEvent(call).id);
    if (!sessions.length) throw new Refusal(404, 'COD_BILHETERIA_ATIVIDADE_NAO_ENCONTRADA');
    // Sessions that are over were left out above, so these two lists hold all the others between
    // them.
    const listOf = (sale: string) =>
      sessions.filter((one) => saleOf(call, one) === sale).map((one) => asSession(call, one));
    return { sessoesAtivas: listOf('now'), sessoesFuturas: listOf('later') };
  }),

  route('GET', 'usuario/unidadeFavorita', (call) =>
    (call.state.ticketOffice.favourites[ownerKey(personOf(call))] ?? []).map((id) => ({ id })),
  ),
  ...(['PUT', 'DELETE'] as const).map((method) =>
    route(method, 'usuario/unidadeFavorita/{unit}', (call) => {
      const { favourites } = call.state.ticketOffice;
      const owner = ownerKey(personOf(call));
      const unit = unitOf(call.params.unit);
      // The unit is taken out in both cases: a second PUT moves it to the end and makes no
      // duplicate, and a DELETE of a unit that is not there changes nothing.
      const others = (favourites[owner] ?? []).filter((id) => id !== unit);
      favourites[owner] = method === 'PUT' ? [...others, unit] : others;
      return { cod: 'COD_SUCESSO' };
    }),
  ),
];
