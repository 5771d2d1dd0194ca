/*
 * Answers searches for classes, gives the filter's values, one class in full and the page with its
 * terms. Classes come from the fixed plans, while free places are counted anew from the
 * subscriptions in state, which is only read here. The list route checks the query against
 * `wishes` before `suits` filters by it. The lookups, prices and periods are also what an
 * enrolment relies on, so ids must come out the same on each call.
 */
import unitRegions from '../../src/store/builtIn/unitRegions.ts';
import { type Call, openRoute, Refusal, Reply, type Route, route } from '../frame.ts';
import { reais } from '../money.ts';
import { mustHold } from '../mustHold.ts';
import { matches, writtenDay } from '../text.ts';
import { DAY, localDay, localTime } from '../time.ts';
import { unitName } from '../units.ts';
import { categories, hours, type Plan, plans } from './plans.ts';
import { termOf } from './requirements.ts';

const nothing = () => new Refusal(404, 'COD_SEM_RESULTADO');

export function planOf(id: unknown) {
  // Both sides are compared as text, since the id may be a number or come from a path or query. A
  // missing id matches no class and ends in the same 404.
  const plan = plans.find((one) => String(one.id) === String(id));
  if (!plan) throw nothing();
  return plan;
}

/** The class that a path names. */
export const askedPlan = ({ params }: Call) => planOf(params.course);

/** The free places of a class: those that are open now, and those that will be. */
export function placesLeft({ state }: Pick<Call, 'state'>, { id, places, toCome = 0 }: Plan) {
  // A removed subscription stays in the list but gives its place back.
  const taken = state.courses.subscriptions.filter(({ course, removedAt }) => course === id && !removedAt);
  // Class 109 has 0 places and 2 to come: with one subscription, `all` is 1 and `open` is 0. The
  // floor of 0 keeps an overfull class from showing negative places.
  const all = Math.max(0, places + toCome - taken.length);
  return { all, open: Math.max(0, places - taken.length) };
}

/** The traits that the filter offers. */
const traits = ['Presencial', ...Object.keys(hours), 'Gratuito'].map((descricao, i) => ({
  // No trait has the number of a category.
  id: i + 51,
  descricao,
}));

/**
 * Follows the order of `traits`, not of the plan. A paid evening class gets 51 and 54, a free one
 * 55 as well.
 */
const traitsOf = (plan: Plan) => {
  const own = ['Presencial', plan.hours, isFree(plan) ? 'Gratuito' : ''];
  return traits.filter(({ descricao }) => own.includes(descricao));
};

/**
 * A class without prices counts as free. One with a free and a paid price, such as 111, does not.
 */
export const isFree = ({ prices }: Plan) => Object.values(prices).every((price) => !price);

/** The units as the filter offers them. A region can be asked for as well as its units. */
const regions = unitRegions.map(({ regiao, uos }, i) => ({
  id: 901 + i,
  nome: regiao,
  unidades: uos.map(({ uo, nome }) => ({ id: uo, nome })),
}));
/**
 * Relies on the unit of each plan being listed in some region; otherwise `suits` fails when it
 * reads the region's id.
 */
const regionOf = (uo: number) => regions.find(({ unidades }) => unidades.some(({ id }) => id === uo))!;

/**
 * One unknown id spoils the whole list, so "1,999" fails even though 1 exists. An absent filter
 * passes.
 */
const someOf = (all: { id: number }[]) => (asked?: string) =>
  !asked || asked.split(',').every((one) => all.some(({ id }) => String(id) === one));

/** What `suits` can be asked for. */
export const wishes = {
  cursoTitulo: /^/,
  categorias: someOf(categories),
  unidades: someOf(regions.flatMap((region) => [region, ...region.unidades])),
  refinamentos: someOf(traits),
};

/** Whether a class has the name, category, unit and traits that were asked for. */
export function suits({ query }: Call, plan: Plan) {
  // Within one filter a single match is enough, while the filters must all agree: "52,53" finds
  // morning and afternoon classes. Own values become text because the query is text.
  const oneOf = (name: string, own: unknown[]) => {
    const asked = query.get(name);
    return !asked || asked.split(',').some((one) => own.map(String).includes(one));
  };
  // The category of a plan must be spelt exactly as in `categories`, or reading its id below
  // fails.
  const category = categories.find(({ descricao }) => descricao === plan.category)!;
  return (
    matches(plan.titulo, query.get('cursoTitulo')) &&
    oneOf('categorias', [category.id]) &&
    oneOf('unidades', [plan.uo, regionOf(plan.uo).id]) &&
    oneOf(
      'refinamentos',
      traitsOf(plan).flatMap(({ id, descricao }) => [id, descricao]),
    )
  );
}

const timesOf = ({ days, hours: part }: Plan) => `<b>${days}</b><br/>${hours[part]}`;

/** Days and times with the weeks of the course: it begins a fortnight after somebody asked or subscribed. */
export function periodOf(plan: Plan, since: string) {
  // Only the date part of `since` counts. Starting from noon leaves hours on either side, so
  // turning it into a local day does not slip to the day before or after.
  const noon = Date.parse(`${since.slice(0, 10)}T12:00:00Z`);
  const daysLater = (days: number) => writtenDay(localDay(noon + days * DAY));
  return `De ${daysLater(14)} a ${daysLater(134)}<br/>${timesOf(plan)}`;
}

/** What every answer about a class tells of it. */
const shared = (call: Call, plan: Plan) => {
  const { all, open } = placesLeft(call, plan);
  // Closing outweighs free places: 110 is closed with 10 places and reads "Vagas Futuras", as does
  // 109 with its 2 places to come. "Vagas Esgotadas" needs an open class with nothing left now or
  // later.
  const vacancy =
    open && !plan.isClosed ? 'Vagas Abertas' : all || plan.isClosed ? 'Vagas Futuras' : 'Vagas Esgotadas';
  return {
    turmaId: plan.id,
    cursoTitulo: plan.titulo,
    turmaTags: [{ descricao: vacancy }, ...traitsOf(plan)],
    turmaClassificacao: {
      classificacao: plan.classificacao,
      classificacaoTooltip: `Classificação: ${plan.classificacao}`,
      classificacaoCorDoTexto: '#FFFFFF',
      classificacaoCorDoFundo: '#222222',
    },
    finalizarFila: !!plan.isClosed,
  };
};

const listed = (call: Call, plan: Plan) => {
  const { all, open } = placesLeft(call, plan);
  return {
    ...shared(call, plan),
    unidadeNome: unitName(plan.uo).toUpperCase(),
    descricao: plan.descricao,
    turmaDias: timesOf(plan),
    vagasDisponiveis: open,
    vagasALiberar: all - open,
  };
};

/**
 * The id follows from the class and the position of the price: 102 has 1020 and 1021. An enrolment
 * sends this id back, so reordering prices changes what an id means, and an eleventh price would
 * run into the ids of the next class.
 */
export const pricesOf = ({ id, prices }: Plan) =>
  Object.entries(prices).map(([DESCRICAO, VALOR], i) => ({ VALOR_ID: id * 10 + i, VALOR, DESCRICAO }));

/** The lowest price for each kind of visitor. */
function priceClasses({ prices }: Plan) {
  // For 102 the least price is 45, so the full price is written as 90 and the other two as 45.
  // Where one price is 0, as in 111, all three read "Grátis".
  const least = Math.min(...Object.values(prices));
  const written = (price: number) => (price ? reais(price) : 'Grátis');
  // Without prices the minimum is Infinity, and no price classes are given.
  if (!Number.isFinite(least)) return [];
  return [
    { tipo: 'PLENA', preco: written(least), tooltip: 'Para quem tem a <b>credencial plena</b>.' },
    { tipo: 'INTEIRA', preco: written(least * 2), tooltip: 'Para quem não tem credencial.' },
    { tipo: 'MEIA', preco: written(least), tooltip: 'Estudantes e pessoas a partir de 60 anos.' },
  ];
}

/**
 * The period counts from the moment of the call, so the same class shows later dates on a later
 * day.
 */
function details(call: Call, plan: Plan) {
  const prices = pricesOf(plan);
  return {
    ...shared(call, plan),
    curso: plan.titulo,
    unidade: unitName(plan.uo),
    turmaPeriodo: periodOf(plan, localTime(call.now.getTime())),
    informativo: `<p>${plan.descricao} As aulas são em grupo, com educadores da unidade, e não é preciso ter experiência.</p><p>Venha com roupa confortável e chegue dez minutos antes. Quem falta a três aulas seguidas sem avisar perde a vaga.</p>`,
    cabecalho: `<b>${plan.titulo}</b> na unidade ${unitName(plan.uo)}`,
    turmaPrecos: priceClasses(plan),
    // A single price comes without a list around it.
    tabelaDePrecos: { TABELA_PRECO: { VALORES: prices.length > 1 ? prices : prices[0] } },
    campoObservacao: plan.observation && { titulo: plan.observation, quantidadeCaracteres: 200 },
    termoAdesao: termOf(plan) && `${call.origin}/membro/inscricoes-online/termos/${plan.id}`,
  };
}

/** The classes that one can subscribe to online. */
export const catalogue: Route[] = [
  route('GET', 'inscricoes-online/cursos', (call) => {
    mustHold(Object.fromEntries(call.query), wishes);
    const found = plans.filter((plan) => suits(call, plan));
    // A search without a match is refused with 404 instead of giving an empty list.
    if (!found.length) throw nothing();
    return found.map((plan) => listed(call, plan));
  }),
  route('GET', 'inscricoes-online/parametros-filtros', () => ({
    refinamentos: traits,
    'unidades-grupos': regions,
    'categorias-subcategorias': categories,
  })),
  route('GET', 'inscricoes-online/cursos/{course}', (call) => details(call, askedPlan(call))),
  openRoute('GET', 'inscricoes-online/termos/{course}', (call) => {
    const term = termOf(askedPlan(call));
    // A class without terms gets the same 404 as an unknown class.
    if (!term) throw nothing();
    const page = `<!doctype html><html lang="pt-BR"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Termo de adesão</title>${term}</html>`;
    return new Reply(200, page, 'text/html; charset=utf-8');
  }),
];
