/*
 * Checks that the remote files, their built-in copies and the sandbox agree. The file names come
 * from `remoteFiles`, so a file added there is tested without a change here. Further tests look at
 * the wording of the built-in texts, at the codes by which parts of the forms refer to each other,
 * and at the grouping of field rules.
 */
import { expect, test } from 'vitest';
import { fieldsByStep } from '#/store/fieldsByStep';
import { openSandbox } from '../../sandbox/testClient';
import type { FieldRules } from './builtIn/editFields';
import { fileContent } from './fileContent';
import type { Forms } from './records';
import { type FileName, remoteFiles } from './remoteFiles';

const names = Object.keys(remoteFiles) as FileName[];

const builtInOf = async (name: FileName): Promise<any> => (await remoteFiles[name].builtIn()).default;

test.each(names)(
  '%s is served by the sandbox, and what is served and built in counts as the file',
  async (name) => {
    const { path } = remoteFiles[name];
    const { data } = await openSandbox().ask(`GET estatico/lusquena/static/${path}`);
    expect(fileContent(name, data)).toEqual(data);
    // Equality also proves that `fileContent` drops no part of a built-in file and rewrites no
    // link in it.
    expect(fileContent(name, await builtInOf(name))).toEqual(await builtInOf(name));
    // A log-in page, an empty body and objects without the expected list must all be refused.
    for (const other of ['<html>Entrar na rede</html>', '', null, {}, { status: 'ok' }])
      expect(fileContent(name, other)).toBeUndefined();
  },
);

test('every built-in text has a title, words of its own and a code of its own', async () => {
  for (const name of names) {
    const content = await builtInOf(name);
    const records = (content.etiquetas ?? content) as any[];
    // Files that are not lists of records with a `cod`, such as the forms or the units, are
    // skipped.
    if (!Array.isArray(records) || !records[0]?.cod) continue;
    const codes = records.map(({ cod }) => cod);
    // Keeps each code that already stood earlier, so A, B, A gives [A] and a failure names the
    // duplicates.
    expect(codes.filter((cod, index) => codes.indexOf(cod) !== index)).toEqual([]);
    for (const record of records) {
      expect(record.titulo, record.cod).toBeTruthy();
      // These patterns are filler wording that must not reach a member, and "undefined" from a
      // value missing in a template.
      expect(JSON.stringify(record)).not.toMatch(
        /T[íi]tulo COD|Conte[úu]do para|Texto que vem|tooltip d|undefined/,
      );
    }
  }
});

test.each(['formsMessages', 'renewalForms', 'editForms'] as const)(
  '%s names only what it holds',
  async (name) => {
    const forms: Forms = await builtInOf(name);
    // Order and extra entries don't matter, and a kind without a list passes because `codes`
    // defaults to empty.
    const has = (list: { cod: string }[], codes: string[] = []) =>
      expect(list.map(({ cod }) => cod)).toEqual(expect.arrayContaining(codes));
    for (const kind of forms.tipoCliente) {
      has(forms.pergunta, kind.perguntas);
      has(forms.anexo, kind.anexos);
    }
    for (const kinship of forms.parentescoDependente) {
      has(forms.anexo, kinship.anexos);
      has(forms.parentescoDependente, kinship.requisitosParentesco);
    }
    for (const combination of forms.filiacaoRelacao) has(forms.filiacao, combination.valor);
  },
);

test('field rules are grouped by step; a later entry wins, an empty one is skipped', () => {
  const rule = (passo: string, label: string) => ({ passo, label, obrigatorio: true, descricaoCampo: '' });
  const file: FieldRules = [
    { NOME: [rule('A', '1')] },
    { NOME: [rule('B', '2')] },
    { NOME: [rule('A', '3')] },
    { CPF: [] },
  ];
  // NOME stays in both steps, since a later entry wins only within its own step: '3' replaces '1'
  // in A, while '2' remains in B. CPF has no rule to name a step, so it is left out.
  expect(fieldsByStep(file)).toEqual({ A: { NOME: [rule('A', '3')] }, B: { NOME: [rule('B', '2')] } });
});
