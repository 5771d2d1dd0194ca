/*
 * Builds the starting state of the courses, with subscriptions dated backwards from the given
 * moment, so that each has the same age whatever that moment is. The queue, the answers and the
 * files start empty.
 */
import type { State } from '../state.ts';
import { DAY, localTime } from '../time.ts';
import type { Subscription } from './records.ts';

/**
 * These must equal what ownerKey makes of the person, since subscriptions are matched to people by
 * this text.
 */
const MARIA = 'credencial:123456';
const JOAO = 'credencial:123457';
const PEDRO = 'credencial:123458';
const ANA_CLARA = 'credencial:123459';

type Seed = Pick<Subscription, 'course' | 'owner' | 'valor' | 'situacao'> &
  Partial<Subscription> & { daysAgo: number };

/** What Maria's family goes to; its charges are among the payments' own. */
const seeds: Seed[] = [
  { daysAgo: 1, course: 208, owner: MARIA, valor: 0, situacao: 'pendente', subSituacao: 'analise' },
  {
    daysAgo: 2,
    course: 203,
    owner: JOAO,
    valor: 30,
    situacao: 'pendente',
    subSituacao: 'pagamento',
    charge: 8012,
  },
  { daysAgo: 3, course: 202, owner: JOAO, valor: 20.2, situacao: 'liberado', charge: 8002 },
  {
    daysAgo: 4,
    course: 205,
    owner: ANA_CLARA,
    valor: null,
    situacao: 'pendente',
    subSituacao: 'pre_requisito',
    observacoes: 'É canhota.',
  },
  {
    daysAgo: 5,
    course: 201,
    owner: MARIA,
    valor: 10.1,
    situacao: 'pendente',
    subSituacao: 'pagamento',
    charge: 8001,
  },
  { daysAgo: 8, course: 207, owner: MARIA, valor: 0, situacao: 'inscrito', isFixed: true },
  { daysAgo: 12, course: 206, owner: ANA_CLARA, valor: 25, situacao: 'removido' },
  { daysAgo: 25, course: 204, owner: PEDRO, valor: 38.5, situacao: 'confirmada', charge: 8027 },
  { daysAgo: 45, course: 209, owner: JOAO, valor: 0, situacao: 'inscrito' },
];

export const seedCourses = (now: Date): State['courses'] => ({
  queue: [],
  answers: [],
  files: [],
  nextId: 4100,
  subscriptions: seeds.map(({ daysAgo, ...subscription }, i) => {
    const madeAt = localTime(now.getTime() - daysAgo * DAY);
    // A removed seed needs this mark, because the check before a cancellation looks at it and not
    // at situacao. It takes the time of making.
    const removedAt = subscription.situacao === 'removido' ? madeAt : undefined;
    // Ids follow the position, from 4001 to 4009 for the nine seeds, and stay below 4100, where
    // the counter for later numbers starts.
    return { ...subscription, id: 4001 + i, madeAt, removedAt };
  }),
});
