/*
 * Opens the SMS confirmation directly with the parameters of each road and follows it to its end.
 * The table gives the contact that is shown and the exact bodies that the servers must receive,
 * which pins down how `codeChannels` names the person. The answers are prepared before the screen
 * opens, because it asks for a code at once. A second test checks what is said when that request
 * is refused as too soon.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { useSteps } from '#/contexts/steps';
import { routesName as names } from '#/utils/routesName';
import { go, openAppAs, see, tap, type } from '../../../test/app';

const member = { cod: 'COD_SUCESSO', credencial: 123456, visitante: null, celular: '(11) *****-3456' };
/**
 * A `credencial` of 0 counts as none, so the codes for this person are asked for under `visitante`
 * 9001.
 */
const visitor = { cod: 'COD_SUCESSO', credencial: 0, visitante: 9001, celular: '1133334444' };
/**
 * With neither `credencial` nor `visitante` in this record, the number has to come from
 * `userVisitor`.
 */
const typed = { cpf: '52998224725', celular: '(11) 98765-4321', email: 'nina@exemplo.com' };
const userDataChanged = {
  email: 'nova@exemplo.com',
  telefones: [{ numero: '11912345678', tipo: 'CELULAR' }],
};
/**
 * A request about new contacts carries `visitante: null` beside the credential, while one about a
 * contact on record names only the person.
 */
const changed = { credencial: 123456, visitante: null };

/** The roads through the code confirmation: who is named, and where the right codes lead. */
const roads = [
  {
    road: 'the first access of a member',
    params: { userVisitor: null, userData: member, oneCode: true },
    shown: '(11) *****-3456',
    sms: { credencial: 123456 },
  },
  {
    road: 'the recovery of a visitor',
    params: { userData: visitor, oneCode: true },
    shown: '11 *****4444',
    sms: { visitante: 9001 },
  },
  {
    road: 'the sign-up of a visitor',
    params: { userVisitor: 9100, userData: typed },
    shown: '11 *****4321',
    sms: { visitante: '9100' },
    smsCheck: { visitante: 9100 },
    email: { visitante: '9100' },
    emailCheck: { visitante: 9100 },
  },
  {
    road: 'new contacts at the log-in',
    params: { userData: member, userDataChanged },
    shown: '11 *****5678',
    sms: { ...changed, celular: '11912345678' },
    email: { ...changed, email: 'nova@exemplo.com' },
  },
  {
    road: 'the contact editor',
    params: { userVisitor: 'x', userData: member, userDataChanged, fromContact: true },
    shown: '11 *****5678',
    sms: { ...changed, celular: '11912345678' },
    email: { ...changed, email: 'nova@exemplo.com' },
    end: 'Senha atual',
  },
  {
    road: 'the contact editor of somebody without e-mail',
    params: { userData: member, userDataChanged: { ...userDataChanged, email: '' }, fromContact: true },
    shown: '11 *****5678',
    sms: { ...changed, celular: '11912345678' },
    end: 'Senha atual',
  },
];

test.each(roads)('codes on the road of $road', async ({ params, shown, end, ...bodies }) => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // The path names no channel, so one answer serves both SMS and e-mail.
  await servers.answer({ path: 'envia-codigo', body: { cod: 'COD_SUCESSO' } });
  await servers.answer({ path: 'verifica-codigo', body: { cod: 'COD_SUCESSO', auth_token: 'proof' } });

  // Any screen stands in for the editor, which must still be open afterwards.
  if (end) go(names.changePassword);
  go(names.smsCodeConfirmation, params);
  await expect.element(see(`por SMS para ${shown}`)).toBeVisible();
  for (const channel of ['sms', 'email'] as const) {
    const who = bodies[channel];
    // A channel without an expected body is left out on that road. The editor without an e-mail
    // address, for example, goes from the SMS code straight to its end.
    if (!who) continue;
    // Both code screens have a field of this name. Waiting for an empty one keeps the second code
    // from being typed into the first screen, which still holds 123456.
    await expect.element(page.getByRole('textbox', { name: 'Código' })).toHaveValue('');
    if (channel === 'email') await expect.element(see(/ n\*+@exemplo\.com/)).toBeVisible();
    await type('Código', '123456');
    await tap('Continuar');
    await expect.poll(() => servers.requests('PUT', `${channel}/verifica-codigo`)).toHaveLength(1);
    const sent = await servers.requests('PUT', `${channel}/envia-codigo`);
    expect(sent.map(({ body }) => body)).toEqual([{ codigo: 'string', ...who }]);
    const [check] = await servers.requests('PUT', `${channel}/verifica-codigo`);
    // The sign-up asks for its code with the text '9100' but checks it with the number 9100, so a
    // separate body for the check wins where there is one.
    expect(check!.body).toEqual({
      codigo: '123456',
      ...(bodies[`${channel}Check`] ?? who),
      audit: { device: { id: expect.any(String), model: expect.any(String), os: expect.any(String) } },
    });
  }
  await expect.element(see(end ?? 'Cadastre a nova senha')).toBeVisible();
  // Only the contact editor waits for a result. It gets the answer to the last check together with
  // the contacts; on the other roads nothing may be left behind.
  expect(useSteps.getState().validationContact).toEqual(
    end
      ? {
          response: { cod: 'COD_SUCESSO', auth_token: 'proof' },
          userDataChanged: params.userDataChanged,
        }
      : null,
  );
});

// A contact on record may have got a code earlier, so the screen may speak of one as sent. For a
// contact that was just typed it must not; `isContactNew` draws the same line.
test.each([
  { contact: 'on record', params: { userData: member }, says: true },
  { contact: 'typed anew', params: { userData: member, userDataChanged }, says: false },
  { contact: 'of a new visitor', params: { userVisitor: 9100, userData: typed }, says: false },
])('a code refused as too soon: the contact $contact has one already: $says', async ({ params, says }) => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  const tooSoon = { cod: 'COD_SMS_INTERVALO_DE_REENVIO_NAO_PERMITIDO' };
  await servers.answer({ path: 'sms/envia-codigo', status: 400, body: tooSoon });
  go(names.smsCodeConfirmation, params);
  await expect.element(see(/reenvio de código de SMS não permitido/)).toBeVisible();
  // `query()` looks only once, so the refusal has to be on the screen before the absence of the
  // other words means anything.
  expect(see(/que enviamos por SMS/).query() !== null).toBe(says);
});
