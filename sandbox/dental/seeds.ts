import { seedPeople } from '../people.ts';
import type { State } from '../state.ts';
import { DAY, localDay } from '../time.ts';
import { unitNamed } from '../units.ts';
import { unitAt } from './programmes.ts';

const ANA = 234561;
const MOTHER = 234563;
const MIGUEL = 234562;

/** Ana Maria's family has waited since the earlier programme. */
export function seedDental(now: Date): State['dental'] {
  const people = seedPeople(now);
  const day = (days: number) => localDay(now.getTime() + days * DAY);
  const unidades = [unitAt(unitNamed('Vila Aurora'))];
  const called = (credencial: number, unit: string) => ({
    credencial,
    unit: unitNamed(unit),
    until: day(20),
  });
  return {
    inscriptions: [
      {
        numeroInscricao: 7001,
        family: ANA,
        codigoPrograma: 11,
        editavel: true,
        dtValidade: '2027-12-31',
        inscritos: [ANA, MOTHER, MIGUEL].map((credencial, i) => {
          const { celular, email } = people.find((one) => one.credencial === credencial)!;
          return {
            codigoInscrito: 1 + i,
            credencial,
            email: email || 'ana.souza@exemplo.com',
            telefones: [{ tipo: 'CELULAR', numero: celular || '11981234561' }],
            aceitaSms: true,
            periodos: ['M', 'T'],
            unidades,
            situacao: 'Inscrito' as const,
          };
        }),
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
