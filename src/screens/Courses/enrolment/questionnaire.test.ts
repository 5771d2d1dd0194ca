/*
 * Checks the way from a questionnaire's raw text to the answers that are sent: reading and
 * repairing the text, choosing the questions to ask, and turning form values into what the server
 * gets. The helpers build small questionnaires with the id 7, so form values stand under keys such
 * as "7/dor", while the answers sent are keyed by the question's id alone.
 */
import { expect, test } from 'vitest';
import { kindOf } from './questionKinds';
import { keyOf, type Question, questionsOf, readQuestionnaire, type Section } from './questionnaire';
import { answersTo } from './sendAnswers';

const ask = (id: string, tipo: string, more: Partial<Question> = {}): Question => ({ id, tipo, ...more });
const form = (perguntas: Question[], more: Partial<Section> = {}): Section => ({
  tipo: 'formulario',
  perguntas,
  ...more,
});
const written = (sections: unknown) => ({ id: 7, tipo: 'json', conteudo: JSON.stringify(sections) });

/**
 * The quotes in the first title are escaped in the JSON. They survive only because the text is
 * parsed before any repair: removing its backslashes first would end the title early. The second
 * section waits for a "Sim".
 */
const health = [
  form([ask('dor', 'RADIO_BUTTON', { titulo: 'Sente "dor"?' }), ask('idade', 'ENTRADA_NUMERICO')]),
  form([ask('onde', 'ENTRADA_TEXTO_LONGO')], { validacao: 'COD_VALIDA_PERGUNTA_SIM' }),
];

// The first two texts are valid JSON, repaired value by value. The third can't be parsed until its
// backslashes are gone; its curly quote codes then become apostrophes, which don't end the JSON
// string.
test.each([
  ['as it is', JSON.stringify([{ titulo: 'Água "fria"' }]), 'Água "fria"'],
  ['letters as numbers', JSON.stringify([{ titulo: '\\u00c1gua u00e0 vontade' }]), 'Água à vontade'],
  ['escaped as a whole', '[{\\"titulo\\":\\"\\u00c1gua u201cfria\\u201d\\"}]', "Água 'fria'"],
])('a questionnaire is read: %s', (_how, conteudo, titulo) => {
  expect(readQuestionnaire({ id: 7, tipo: 'json', conteudo })?.sections).toEqual([{ titulo }]);
});

test('what is no questionnaire is not read as an empty one', () => {
  // Missing, empty and HTML content fail to parse under the type "json", and the object parses but
  // is no list. All four give undefined.
  const read = (conteudo?: string) => readQuestionnaire({ id: 7, tipo: 'json', conteudo });
  expect([read(), read(''), read('<p>Oi</p>'), read('{"a":1}')]).toEqual(Array(4).fill(undefined));
});

// Each row holds a question, its value in the form and the object to be sent. The day that has
// gone by is measured against the real clock: without `dataPassada`, the earliest day is today.
test.each<[string, Question, unknown, object]>([
  ['nobody has chosen', ask('a', 'RADIO_BUTTON'), null, {}],
  ['a choice', ask('a', 'RADIO_BUTTON'), 'Não', { a: 'Não' }],
  ['blanks', ask('a', 'ENTRADA_TEXTO_CURTO'), '   ', {}],
  ['several ticks', ask('a', 'CHECK_BOX'), ['Boiar', 'Nadar'], { a: 'Boiar, Nadar' }],
  ['a box that was ticked and emptied', ask('a', 'CHECK_BOX_UNICO'), false, {}],
  ['a day', ask('a', 'DATA_CALENDARIO', { dataPassada: true }), '2025-03-07', { a: '07/03/2025' }],
  ['a day that has gone by', ask('a', 'DATA_CALENDARIO'), '2025-03-07', {}],
  ['a time', ask('a', 'DATA_CALENDARIO_HORARIO'), '09:05', { a: '09:05' }],
  ['a file', ask('a', 'ANEXAR_ARQUIVO'), [{ name: 'laudo médico.pdf' }], { a: 'laudo-medico.pdf' }],
  ['something unknown', ask('a', 'DESENHO'), 'x', {}],
])('what is sent of %s', (_what, question, value, sent) => {
  const questionnaire = readQuestionnaire(written([form([question])]))!;
  expect(answersTo(questionnaire, { '7/a': value })).toEqual(sent);
});

test('a "Sim" brings the questions that follow it, and taking it back takes their answers', () => {
  const questionnaire = readQuestionnaire(written(health))!;
  const names = (values: object) =>
    questionsOf(questionnaire, { ...values }).map((question) => keyOf(questionnaire, question));
  expect(names({})).toEqual(['7/dor', '7/idade']);
  expect(names({ '7/dor': 'Sim' })).toEqual(['7/dor', '7/idade', '7/onde']);
  // The answer to "onde" stays in the form after the "Sim" is taken back. It is left out because
  // its section is no longer shown, and comes back with the next "Sim".
  const values = { '7/dor': 'Não', '7/idade': '70', '7/onde': 'No joelho' };
  expect(answersTo(questionnaire, values)).toEqual({ dor: 'Não', idade: '70' });
  expect(answersTo(questionnaire, { ...values, '7/dor': 'Sim' })).toMatchObject({ onde: 'No joelho' });
});

test('a "Sim" counts for the whole page, also to a question of another questionnaire', () => {
  const questionnaire = readQuestionnaire(written(health))!;
  // The id 8 keeps this questionnaire's keys apart from those of the first.
  const other = { ...readQuestionnaire(written([form([ask('touca', 'RADIO_BUTTON')])]))!, id: 8 };
  const values = { '7/dor': 'Não', '7/idade': '', '7/onde': 'No joelho', '8/touca': 'Sim' };
  // Without a page, a questionnaire looks for a "Sim" only among its own questions, so the one
  // under "8/touca" doesn't count here.
  expect(answersTo(questionnaire, values)).toEqual({ dor: 'Não' });
  expect(answersTo(questionnaire, values, [questionnaire, other])).toMatchObject({ onde: 'No joelho' });
});

test('what the server has filled in stands there at first', () => {
  const first = (question: Question) => kindOf(question)!.first(question);
  expect(first(ask('a', 'DATA_CALENDARIO', { valor: '07/03/2025' }))).toBe('2025-03-07');
  const opcoes = [{ texto: 'Boiar', selecionado: true }, { texto: 'Nadar' }];
  expect(first(ask('a', 'CHECK_BOX', { opcoes }))).toEqual(['Boiar']);
});
