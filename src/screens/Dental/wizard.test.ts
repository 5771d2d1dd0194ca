/*
 * Checks the order of the wizard's steps, the bodies made for the server and the comparison of a
 * draft with a saved inscription. Most tests call plain functions with made-up people. The last
 * one goes through the store: `beginDraft` writes the draft and `useWizard.getState` reads it
 * without rendering anything. Its draft stays in the store, so a test added after it does not
 * begin with an empty one.
 */
import { expect, test } from 'vitest';
import { holds, inscriptionBody, interestBody, isSame } from './inscription';
import { beginDraft, type Place, placeAt, placeBefore, type Step, useWizard } from './wizard';

/** The way back, until the wizard is left. */
function wayBack(place: Place) {
  const way: string[] = [];
  // The walk starts one step before the given place, which is therefore not in the list, and stops
  // when `placeBefore` gives undefined. Steps that lead back to each other in a circle would keep
  // this loop from ending.
  for (let at = placeBefore(place); at; at = placeBefore(at)) way.push(`${at.step} ${at.flow}`);
  return way;
}

test.each<{ from: Place; way: Step[]; ends: Place['flow'] }>([
  {
    from: { step: 'term', flow: 'creation' },
    way: ['questionnaire', 'contacts', 'periods', 'people', 'orientation'],
    ends: 'creation',
  },
  {
    from: { step: 'term', flow: 'edition' },
    way: ['questionnaire', 'contacts', 'periods', 'people', 'mine'],
    ends: 'edition',
  },
  {
    from: { step: 'periodForm', flow: 'creation', person: 1 },
    way: ['periods', 'people', 'orientation'],
    ends: 'creation',
  },
  { from: { step: 'contactEdit', flow: 'edition', person: 1 }, way: ['mine'], ends: 'edition' },
  { from: { step: 'enrolled', flow: 'creation' }, way: ['mine'], ends: 'edition' },
  { from: { step: 'interest', flow: 'edition' }, way: [], ends: 'edition' },
])('back from $from.step ($from.flow)', ({ from, way, ends }) => {
  // The last step is expected in the flow of `ends`, the ones before it in the flow of the start.
  // The two can differ because `placeAt` sets creation for orientation and edition for mine: from
  // enrolled in creation the way is "mine edition". For interest the list is empty, so its `ends`
  // is not compared.
  expect(wayBack(from)).toEqual(way.map((step, i) => `${step} ${i === way.length - 1 ? ends : from.flow}`));
});

test('whoever looks at the inscription changes it from then on', () => {
  expect(placeAt({ step: 'enrolled', flow: 'creation' }, 'mine')).toEqual({ step: 'mine', flow: 'edition' });
});

test('the server gets the codes of units, and everybody of the inscription', () => {
  const unit = { cod_uo: 53, uo: 'Vila Aurora' };
  const person = (credencial: number, more = {}) => ({
    credencial,
    name: 'MARIA',
    email: 'm@exemplo.com',
    telefones: [],
    periodos: ['M' as const],
    unidades: [unit],
    ...more,
  });
  const answers = [{ QUEST_CODIGO: '1', RESP_CODIGO: '2', RESP_TEXTO: '3' }];
  // `toEqual` treats a key that is undefined like one that is absent, so `situacao` may have no
  // value in the body. The two flags that the draft lacks are expected as false, and the unit is
  // reduced to its code, 53.
  expect(
    inscriptionBody(
      { people: [person(1, { situacao: 'Inscrito' })], answers },
      { codigoPrograma: 12, numeroInscricao: 7 },
    ),
  ).toEqual({
    codigoPrograma: 12,
    numeroInscricao: 7,
    inscritos: [
      {
        ...person(1),
        aceitaSms: false,
        copiedFromHolder: false,
        unidades: [53],
      },
    ],
    questionarioRespostas: answers,
  });
  // This person has neither periods nor units, as the lists may be absent.
  const gone: any = { credencial: 2, situacao: 'Cancelado' };
  // Person 1 is sent with the changed period N instead of the saved M. Person 2 is not among the
  // changed people but still goes along, with empty lists.
  expect(
    interestBody({ numeroInscricao: 7, codigoPrograma: 12, inscritos: [person(1), gone] } as any, [
      person(1, { periodos: ['N'] }),
    ]),
  ).toEqual({
    numeroInscricao: 7,
    inscritos: [
      { credencial: 1, periodos: ['N'], unidades: [53] },
      { credencial: 2, periodos: [], unidades: [] },
    ],
  });
});

test('a change is found in the inscription only if all of it is there', () => {
  const person = (credencial: number, more = {}): any => ({
    credencial,
    email: 'm@exemplo.com',
    telefones: [
      { tipo: 'CELULAR', numero: '11987654321' },
      { tipo: 'RESIDENCIAL', numero: '1133334444' },
    ],
    periodos: ['M', 'T'],
    unidades: [{ cod_uo: 53, uo: 'Vila Aurora' }],
    situacao: 'Inscrito',
    ...more,
  });
  const answers = [{ QUEST_CODIGO: '1', RESP_CODIGO: '2' }];
  const saved: any = {
    inscritos: [person(1), person(2), person(3, { situacao: 'Cancelado' })],
    questionarioRespostas: answers,
  };
  // `reverse` changes its array in place. That does no harm to `saved`, because each call of
  // `person` builds new lists.
  const reordered = person(1, { periodos: ['T', 'M'], telefones: person(1).telefones.reverse() });
  expect(holds(saved, [reordered])).toBe(true);
  expect(holds(saved, [person(1, { periodos: ['M'] })])).toBe(false);
  // The data of person 3 are the same as those saved; the cancelled state alone makes the answer
  // false.
  expect(holds(saved, [person(3)])).toBe(false);
  expect(holds(undefined, [person(1)])).toBe(false);

  // The cancelled person 3 is not missed in the draft, and the order of the people does not count.
  // Leaving out person 1 or 2, or the answers, does.
  expect(isSame(saved, { people: [person(2), person(1)], answers })).toBe(true);
  expect(isSame(saved, { people: [person(1)], answers })).toBe(false);
  expect(isSame(saved, { people: [person(1), person(2)], answers: [] })).toBe(false);
});

test('what the server leaves out of an inscription can be filled in', () => {
  // Phones are null here and the other two lists are absent; both have to become empty lists in
  // the draft.
  const bare: any = { credencial: 1, email: 'm@exemplo.com', telefones: null, situacao: 'Inscrito' };
  beginDraft([bare]);
  const { draft } = useWizard.getState();
  expect(draft).toMatchObject({ people: [{ telefones: [], periodos: [], unidades: [] }], answers: [] });
  // Filling in the lists must not look like a change made by the user, so the draft still equals
  // the inscription it came from.
  expect(isSame({ inscritos: [bare], questionarioRespostas: null } as any, draft)).toBe(true);
});
