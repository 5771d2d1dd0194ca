import { asRefusal } from '#/contexts/changeOnce';
import { readFamily } from '#/contexts/familySync';
import type { Person } from '#/database/person';
import { RealmHelper } from '#/database/RealmHelper';
import { userRow } from '#/database/schemas';
import { type Answer, mayBeDone, saysYes } from '#/services/call';
import { exhibitionService } from '#/services/credential';
import { VisitorService } from '#/services/visitor';
import { applyMask, phoneDigits } from '#/utils/mask';
import { PhoneType } from '#/utils/phoneType';

/** The digits of a person's phones, the e-mail address, and what the organisation may send there. */
export type Contacts = {
  celular: string;
  residencial: string;
  comercial: string;
  email: string;
  sms: boolean;
  push: boolean;
  porEmail: boolean;
};

/** Takes a member's record, or a patient's of the dental programme. */
export function contactsOf(person: Person & { email?: string }): Contacts {
  // The server may have kept a landline's country code without its "+".
  const digits = (number: unknown) => phoneDigits(String(number ?? '')).replace(/^55(?=\d{10}$)/, '');
  const phone = (type: string) => digits(person.telefones?.find(({ tipo }) => tipo === type)?.numero);
  const consents = person.autorizacaoContato;
  return {
    // A visitor has no other phone.
    celular: phone(PhoneType.MOBILE) || digits(person.celular),
    residencial: phone(PhoneType.HOME),
    comercial: phone(PhoneType.COMPANY),
    email: person.credenciadoEmail ?? person.email ?? '',
    sms: !!consents?.sms,
    push: !!consents?.push,
    porEmail: !!consents?.email,
  };
}

/** Sends a member's contacts. Gives the answer, and the fields of the stored record that change with it. */
async function sendMember(person: Person, contacts: Contacts) {
  const { celular, residencial, comercial, email, sms, push, porEmail } = contacts;
  const { credencial, telefones: held = [] } = person;
  const known = contactsOf(person);
  const isSame = (['celular', 'residencial', 'comercial'] as const).every(
    (name) => contacts[name] === known[name],
  );
  // The record may hold more phones than these three. An empty number deletes the phone on the server.
  const telefones = isSame
    ? held
    : [
        { numero: residencial, tipo: PhoneType.HOME },
        { numero: celular, tipo: PhoneType.MOBILE },
        { numero: comercial, tipo: PhoneType.COMPANY },
      ];
  const autorizacaoContato = {
    ...person.autorizacaoContato,
    sms,
    push,
    email: porEmail,
    canalAtualizacao: 'MOBILE',
    dataAtualizacao: new Date().toISOString(),
  };
  const body = { email, telefones, autorizacaoContato };
  const answer = await exhibitionService.updateCredentialDetails({ query: { credencial }, body });
  return { answer, record: { credenciadoEmail: email, telefones, autorizacaoContato } };
}

async function sendVisitor({ nome }: Person, { celular, sms, push }: Contacts) {
  const record = {
    nome,
    celular: applyMask('9999999-9999', celular),
    autorizacaoContato: { sms, push },
  };
  return { answer: await VisitorService.updateVisitor({ body: record }), record };
}

/**
 * Changes some of a person's contacts. The server takes them all at once, so the others are read right before: they
 * may have been changed elsewhere. After an answer that got lost the record tells whether the change was made.
 */
export async function changeContacts(person: Person, changes: Partial<Contacts>): Promise<Answer> {
  const now = async () => {
    const family = await RealmHelper.getCredentialList();
    return family.find(({ user }) => user.credencial === person.credencial)?.user ?? person;
  };
  const unread = await readFamily();
  if (unread) return unread;
  const before = await now();
  const contacts = { ...contactsOf(before), ...changes };
  const { answer, record } = await (person.credencial ? sendMember : sendVisitor)(before, contacts);
  if (saysYes(answer)) {
    // Shown at once, even if the record can't be read again.
    await RealmHelper.updateDataList([userRow({ ...before, ...record })]);
    readFamily();
    return answer;
  }
  if (!mayBeDone(answer) || (await readFamily())) return asRefusal(answer);
  const after = contactsOf(await now());
  const isMade = (Object.keys(changes) as (keyof Contacts)[]).every((name) => after[name] === contacts[name]);
  return isMade ? { kind: 'accepted', status: 200, data: null } : answer;
}
