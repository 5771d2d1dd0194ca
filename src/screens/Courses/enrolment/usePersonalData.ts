/*
 * Supplies the starting values of an enrolment's address, e-mail and price. Data already stored
 * for the participant is returned untouched. Otherwise the values come from the member's record in
 * the credential list, or, if the enrolment has no `person`, from the visitor registration of the
 * logged-in user, which is looked up by CPF. Missing text becomes an empty string and a missing
 * price null, so the form has a complete object even before the answers arrive.
 */
import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/person';
import { type PersonalData, useEnrolment, useParticipant } from '#/screens/Courses/enrolment/enrolment';
import { pricesOf } from '#/screens/Courses/enrolment/prices';
import { authenticationService } from '#/services/authentication';
import type { Answer } from '#/services/call';
import { onlineSubscriptionsService, type VisitorRegistration } from '#/services/onlineSubscriptions';
import { question, useAnswer } from '#/services/query';
import { useRemoteFile } from '#/store/useRemoteFile';
import { applyMask, masks } from '#/utils/mask';

/** What a visitor has told at the registration; empty for somebody who has none. */
const registration = question('registration', async ({ query }): Promise<Answer<VisitorRegistration>> => {
  const known = await authenticationService.queryByCPF({ query });
  if (known.kind !== 'accepted') return known;
  const { visitante } = known.data;
  // A CPF without a visitor counts as an accepted answer with empty data, so the fields start
  // blank instead of the question failing.
  if (!visitante) return { ...known, data: {} };
  return onlineSubscriptionsService.getVisitorDetails({ path: { visitante } });
});

const mainAddress = ({ enderecos }: Person) =>
  enderecos?.find(({ tipoEndereco }) => tipoEndereco === 'PRINCIPAL');

/** What `DataStep` shows at first: what was sent already, or else what the person's record holds. */
export function usePersonalData(): PersonalData {
  const { person } = useEnrolment()!;
  const { course, data } = useParticipant();
  const { credentialList, mainUserLogged } = useRealm();
  const states = useRemoteFile('states')?.estado ?? [];
  const { data: visitor } = useAnswer(
    registration,
    { query: { cpf: mainUserLogged?.cpf } },
    { enabled: !person && !!mainUserLogged?.cpf },
  );
  // This return has to stay below the hooks above, which must run in the same order at each
  // render.
  if (data) return data;

  const member = credentialList?.find(({ user }) => String(user.credencial) === person)?.user;
  const address = (member ? mainAddress(member) : visitor?.enderecos?.[0]) ?? {};
  const { cep, logradouro, numero, complemento, bairro, cidade, estado } = address;
  // Some records hold the state's name, others its letters.
  const state = states.find(({ cod, titulo }) =>
    [cod, titulo].some((name) => name.toUpperCase() === String(estado ?? '').toUpperCase()),
  );
  // With a state `{ cod: 'AC', titulo: 'Acre' }`, an address that holds "acre" gives `uf` "AC";
  // while the states aren't loaded, the text stays as the record has it. The e-mail uses `||`, so
  // an empty one is passed over too.
  return {
    cep: applyMask(masks.cep, cep ?? ''),
    logradouro: logradouro ?? '',
    numero: String(numero ?? ''),
    complemento: complemento ?? '',
    bairro: bairro ?? '',
    cidade: cidade ?? '',
    uf: state?.cod ?? String(estado ?? ''),
    email: member?.credenciadoEmail || mainUserLogged?.credenciadoEmail || visitor?.email || '',
    valorId: pricesOf(course)[0]?.VALOR_ID ?? null,
  };
}
