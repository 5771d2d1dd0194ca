/*
 * Runs familySync against a sandbox server and compares its result and the stored rows with what
 * the server said. Before each test a member logs in and a first sync fills the rows, so that
 * photos are there to be kept or lost. A test then sets another answer and syncs again: undefined
 * stands for success, anything else is the Failure.
 */
import { beforeEach, expect, test } from 'vitest';
import { RealmHelper } from '#/database/RealmHelper';
import { endSession } from '#/services/endSession';
import { logIn, type Servers, startSandbox } from '../../test/app';
import { familySync } from './familySync';

const people = async () => (await RealmHelper.getUserList()).map(({ credential }) => credential);
const photos = async () =>
  (await RealmHelper.getUserList()).map(({ imageProfile, croppedProfileImage, lastRefreshImageDate }) => [
    imageProfile,
    croppedProfileImage,
    lastRefreshImageDate,
  ]);
const family = 'exibicao/consulta-credenciado';

let servers: Servers;
beforeEach(async () => {
  servers = startSandbox();
  await logIn({ credencial: 123456 });
  expect(await familySync()).toBeUndefined();
});

test('former dependents go; a photo that does not come stays with its stamp', async () => {
  const [[photo, cropped, stamp]] = (await photos()) as [unknown[]];
  expect([photo, cropped]).toEqual([
    expect.stringMatching(/^data:image/),
    expect.stringMatching(/^data:image/),
  ]);
  expect(stamp).toEqual(expect.any(Number));

  const credenciados = [{ credencial: 123456, ehPrincipal: true, nomeDoCredenciado: 'MARIA SOUZA' }];
  await servers.answer({ path: family, times: 1, body: { cod: 'COD_SUCESSO', credenciados } });
  // With one member left, readPhotos sends two requests, for the whole photo and the cut one. A
  // 500 says nothing about either, so both fields stay out of the change.
  await servers.answer({ path: 'foto', times: 2, status: 500, body: {} });
  expect(await familySync()).toBeUndefined();
  expect(await people()).toEqual([123456]);
  expect(await photos()).toEqual([[photo, cropped, stamp]]);
  expect((await RealmHelper.getMainUserLogged())?.user.nomeDoCredenciado).toBe('MARIA SOUZA');
});

test('a cut photo that the server no longer has goes', async () => {
  const [[photo, , stamp]] = (await photos()) as [unknown[]];
  // Unlike the 500 above, a 404 counts as an answer: readPhotos sets croppedProfileImage to null.
  await servers.answer({
    path: 'foto-cropada',
    status: 404,
    body: { cod: 'COD_FOTO_CROPADA_NAO_ENCONTRADA' },
  });
  await familySync();
  expect((await photos())[0]).toEqual([photo, null, stamp]);
});

test('a malformed record closes nobody else’s', async () => {
  const maria = { credencial: 123456, ehPrincipal: true, telefones: [null], filiacao: 'x', documentos: null };
  // The {} has no credencial, and Number(undefined) is NaN, so it is dropped. The same member
  // twice must end as one row.
  const credenciados = [null, {}, maria, maria];
  await servers.answer({ path: family, times: 1, body: { cod: 'COD_SUCESSO', credenciados } });
  expect(await familySync()).toBeUndefined();
  expect((await RealmHelper.getCredentialList()).map(({ user }) => user)).toEqual([
    { credencial: 123456, ehPrincipal: true, telefones: [] },
  ]);
});

test.each([
  ['a credential with a problem', { body: { cod: 'COD_CREDENCIAL_COM_ALGUM_PROBLEMA', credenciados: [] } }],
  ['no list', { body: { cod: 'COD_SUCESSO' } }],
  ['a refusal', { status: 401, body: { cod: 'COD_CREDENCIADO_PRORROGADO' } }],
])('%s changes nothing and is told', async (_, answer) => {
  const before = await people();
  await servers.answer({ path: family, times: 1, ...answer });
  // For the first two, readMembers throws in spite of status 200, and so before replaceUsers could
  // touch the rows.
  expect(await familySync()).toMatchObject({ kind: 'refused', cod: answer.body.cod });
  expect(await people()).toEqual(before);
});

test('an empty list empties', async () => {
  // Unlike a missing list, an empty one passes Array.isArray and replaces the rows with none.
  await servers.answer({ path: family, times: 1, body: { cod: 'COD_SUCESSO', credenciados: [] } });
  await familySync();
  expect(await people()).toEqual([]);
});

test('answers that come after the session has ended leave nothing behind', async () => {
  await servers.answer({ path: 'foto', delayMs: 50 });
  // Not awaited yet, as the session has to end while this sync is under way.
  const late = familySync();
  await new Promise((resolve) => setTimeout(resolve, 20));
  await endSession();
  expect(await late).toMatchObject({ kind: 'noAnswer' });
  expect(await people()).toEqual([]);
});
