/*
 * Builds the starting dental data: two inscriptions, three calls to an evaluation and one family's
 * last day to say that it still wants care. Contacts come from the seeded people, and the last
 * days are counted from `now`, so they lie ahead whenever the data is made.
 */
import { seedPeople } from '../people.ts';
import type { State } from '../state.ts';
import { DAY, localDay } from '../time.ts';
import { unitNamed } from '../units.ts';
import { FORMER, unitAt } from './programmes.ts';

const ANA = 234561;
const MOTHER = 234563;
const MIGUEL = 234562;
const DALVA = 600010;
const NILTON = 600011;

/** Two families have waited since earlier programmes; Ana Maria's is called. */
export function seedDental(now: Date): State['dental'] {
  const people = seedPeople(now);
  const day = (days: number) => localDay(now.getTime() + days * DAY);
  const unidades = [unitAt(unitNamed('Vila Aurora'))];
  const called = (credencial: number, unit: string) => ({
    credencial,
    unit: unitNamed(unit),
    until: day(20),
  });
  // Order matters: the first credential is the family's holder. Ana's three people get the codes
  // 1, 2 and 3, with SMS on, off and on, and only the first has mornings too.
  const inscritos = (...family: number[]) =>
    family.map((credencial, i) => {
      // Each credential must be among the seeded people, or this destructuring throws.
      const { celular, email } = people.find((one) => one.credencial === credencial)!;
      return {
        codigoInscrito: 1 + i,
        credencial,
        email: email || 'ana.souza@exemplo.com',
        telefones: [{ tipo: 'CELULAR', numero: celular || '11981234561' }],
        aceitaSms: i % 2 === 0,
        periodos: i ? ['T'] : ['M', 'T'],
        unidades,
        situacao: 'Inscrito' as const,
      };
    });
  // `nextId` starts one above the highest inscription number, 7001.
  return {
    inscriptions: [
      {
        numeroInscricao: 7000,
        family: DALVA,
        codigoPrograma: FORMER,
        editavel: true,
        dtValidade: '2027-06-30',
        inscritos: inscritos(DALVA, NILTON),
        questionarioRespostas: [{ QUEST_CODIGO: '107', RESP_CODIGO: '4' }],
      },
      {
        numeroInscricao: 7001,
        family: ANA,
        codigoPrograma: 11,
        editavel: true,
        dtValidade: '2027-12-31',
        inscritos: inscritos(ANA, MOTHER, MIGUEL),
        questionarioRespostas: [
          { QUEST_CODIGO: '208', RESP_CODIGO: '2' },
          { QUEST_CODIGO: '209', RESP_CODIGO: '9', RESP_TEXTO: '3' },
        ],
      },
    ],
    called: [called(ANA, 'Vila Aurora'), called(MOTHER, 'Vila Aurora'), called(MIGUEL, 'Marisquel')],
    asked: { [ANA]: day(10) },
    nextId: 7002,
  };
}
