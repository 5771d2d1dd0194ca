/*
 * Logs a member in against the sandbox, changes the e-mail address, and checks that the code in
 * the answer decides the outcome when the status is 201 both times.
 */
import { expect, test } from 'vitest';
import { changeContacts } from '#/contexts/contacts';
import { familySync } from '#/contexts/familySync';
import { RealmHelper } from '#/database/RealmHelper';
import { logIn, startSandbox } from '../../test/app';

const EMAIL = 'nova@exemplo.com';

test.each([
  ['COD_DADOS_INVALIDOS', 'refused'],
  ['COD_SUCESSO', 'accepted'],
])('new contacts answered with status 201 and %s are %s', async (cod, kind) => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  await familySync();
  const person = async () => (await RealmHelper.getMainUserLogged())!.user;
  await servers.answer({ method: 'PUT', path: 'exibicao/credenciado', status: 201, body: { cod } });
  expect(await changeContacts(await person(), { email: EMAIL })).toMatchObject({ kind });
  // The record is read from the device again: the new address must be stored after a yes, and only
  // then.
  expect((await person()).credenciadoEmail === EMAIL).toBe(kind === 'accepted');
});
