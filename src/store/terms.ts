import { RealmHelper } from '#/database/RealmHelper';
import { isMember } from '#/database/schemas';
import { type Answer, operation } from '#/services/call';
import { question } from '#/services/query';

/** Tells the terms from the log-in page of a public Wi-Fi, which names no terms or has fields to fill in. */
const isTerms = (page: unknown) =>
  typeof page === 'string' &&
  page.length > 20 &&
  /termo|pol(í|i|&iacute;)tica/i.test(page) &&
  !/<(form|input|button)\b/i.test(page);

/** A text that somebody is asked to accept. Any other page in its place counts as no answer. */
function termsPage(path: string) {
  const ask = operation<string>('static', `GET ${path}.html`);
  return question(path, async (request): Promise<Answer<string>> => {
    const answer = await ask(request);
    return answer.kind === 'accepted' && !isTerms(answer.data)
      ? { kind: 'noAnswer', reason: 'connection' }
      : answer;
  });
}

const termsOfMembers = termsPage('termos/quorvane/pt_BR/politicas-de-privacidade-e-termo-de-uso');
const termsOfVisitors = termsPage('termos/quorvane/pt_BR/politicas-de-privacidade-e-termo-de-uso-visitante');

/** The terms of use. Without a word on who reads them (`hasCredential`), the session decides. */
export const termsOfUse = question('termsOfUse', async ({ query, signal }) => {
  const ofMember = query?.hasCredential ?? isMember(await RealmHelper.getSession());
  return (ofMember ? termsOfMembers : termsOfVisitors)({ signal });
});

/** What a family agrees to when it enrols for dental care. */
export const fetchDentalTerm = termsPage(
  'lusquena/static/inscricoes-online/odonto/termos/pt_BR/termo-inscricao-odonto',
);

/** What a member agrees to by a credential request. Always read anew: nobody accepts an older text. */
export const fetchRenewalTerm = termsPage('termos/quorvane/pt_BR/termo-renovacao');
export const fetchExtensionTerm = termsPage('termos/quorvane/pt_BR/termo-prorrogacao');
