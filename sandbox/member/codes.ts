/*
 * Builds two routes for each entry of `channels`: one sends a code, the other verifies it. Sending
 * appends to `state.member.codes`; verifying takes the newest unused code of the same person and
 * channel, counts the attempt and, if all matches, marks the code used and answers with a
 * `verified` token. That is the kind of token the routes ask for that set a password without the
 * old one.
 */
import { type Call, openRoute, Refusal } from '../frame.ts';
import { anEmail, aPhone, maybe, mustHave } from '../mustHold.ts';
import type { Person } from '../people.ts';
import { auditFrom, giveToken, sessionsOf } from '../tokens.ts';
import { digitsOf, named, ownerOf, phoneOf } from '../whoIs.ts';

/** A code that went out by SMS or e-mail. */
export type Code = {
  channel: 'sms' | 'email';
  to: string;
  code: string;
  at: string;
  /** Whose it is, by CPF. */
  cpf: string;
  tries: number;
  used: boolean;
};

const SECOND = 1000;
const resendAfter = 10 * SECOND;
const expiresAfter = 10 * 60 * SECOND;
/**
 * Counted per code, so a sixth attempt is answered as expired even if its digits are right.
 */
const mostTries = 5;

/** A new contact is only taken from somebody who has answered the security questions or logged in on this device. */
function mayChangeContacts({ state, headers }: Call, person: Person) {
  // Without the header `get` gives null, which equals no stored id, as those are strings.
  const isHere = ({ deviceId }: { deviceId: string }) => deviceId === headers.get('device-id');
  const proofs = state.member.proofs.filter(({ credencial }) => credencial === person.credencial);
  return proofs.some(isHere) || sessionsOf(state, ownerOf(person)).some(isHere);
}

const channels = [
  {
    channel: 'sms',
    prefix: 'COD_SMS',
    field: 'celular',
    form: aPhone,
    read: digitsOf,
    stored: phoneOf,
    without: 'COD_CELULAR_NAO_CADASTRADO',
  },
  {
    channel: 'email',
    prefix: 'COD_EMAIL',
    field: 'email',
    form: anEmail,
    // Lower case on sending and on verifying, so an address typed with other capitals still equals
    // `to`.
    read: (text: unknown) => String(text ?? '').toLowerCase(),
    stored: (_: unknown, { email }: Person) => email,
    without: 'COD_EMAIL_NAO_CADASTRADO',
  },
] as const;

export const codes = channels.flatMap(({ channel, prefix, field, form, read, stored, without }) => {
  // Relies on codes being appended in the order they were sent: the last match is the newest.
  const lastOf = ({ state }: Call, { cpf }: Person) =>
    state.member.codes.findLast((code) => code.channel === channel && code.cpf === cpf && !code.used);
  const age = ({ now }: Call, code: Code) => now.getTime() - Date.parse(code.at);

  return [
    openRoute('PUT', `${channel}/envia-codigo`, (call) => {
      const { state, body, now } = call;
      // The code is made here, whatever the request says.
      mustHave(body, { codigo: /^string$/, [field]: maybe(form) });
      const person = named(state, body);
      // When this reads as empty, the code goes to the stored contact. A contact that is given
      // needs the proof even if it equals the stored one.
      const changed = read(body[field]);
      if (changed && !mayChangeContacts(call, person)) throw new Refusal(403, 'COD_CONTATO_NAO_AUTORIZADO');
      const to = changed || stored(state, person);
      if (!to) throw new Refusal(400, without);
      const last = lastOf(call, person);
      // A used code doesn't delay the next, since `lastOf` skips it. After 4 seconds a request is
      // refused, after exactly 10 it passes.
      if (last && age(call, last) < resendAfter)
        throw new Refusal(400, `${prefix}_INTERVALO_DE_REENVIO_NAO_PERMITIDO`);

      // From 100000 to 999999, so there are six digits and no leading zero to lose.
      const code = String(100_000 + Math.floor(Math.random() * 900_000));
      state.member.codes.push({
        channel,
        to,
        code,
        at: now.toISOString(),
        cpf: person.cpf,
        tries: 0,
        used: false,
      });
      // Eleven characters, as long as a mobile number, with the middle ones hidden.
      return {
        cod: 'COD_SUCESSO',
        ...(channel === 'sms' && { celular: to.replace(/^(..).*(....)$/, '$1*****$2') }),
      };
    }),

    openRoute('PUT', `${channel}/verifica-codigo`, (call) => {
      const { state, body, headers } = call;
      mustHave(body, { codigo: /^\d+$/, [field]: maybe(form), audit: auditFrom(headers) });
      const person = named(state, body);
      const sent = lastOf(call, person);
      if (!sent) throw new Refusal(400, `${prefix}_CODIGO_NAO_ENVIADO`);
      if (age(call, sent) > expiresAfter || sent.tries >= mostTries)
        throw new Refusal(400, `${prefix}_CODIGO_EXPIRADO`);
      // Counted before the comparison, so that wrong attempts add up too.
      sent.tries += 1;
      // The code only confirms the contact it was sent to, not another one named in this request.
      const isMeant = (read(body[field]) || stored(state, person)) === sent.to;
      if (sent.code !== String(body.codigo) || !isMeant) throw new Refusal(400, `${prefix}_CODIGO_INCORRETO`);
      sent.used = true;
      const deviceId = headers.get('device-id') ?? '';
      return {
        cod: 'COD_SUCESSO',
        auth_token: giveToken(state, { kind: 'verified', deviceId, ...ownerOf(person) }),
      };
    }),
  ];
});
