import { type Answer, operation, type Request } from '#/services/call';
import { question } from '#/services/query';

/** A page of terms is more than a word. A Wi-Fi's sign-in page names no terms, or has something to fill in. */
const isTerms = (page: unknown) =>
  typeof page === 'string' &&
  page.length > 20 &&
  /termo|pol(í|i|&iacute;)tica/i.test(page) &&
  !/<(form|input|button)\b/i.test(page);

/** A text that somebody is asked to accept. Any other page in its place counts as no answer. */
export const termsPage = (name: string, ask: (request: Request) => Promise<Answer<string>>) =>
  question(name, async (request): Promise<Answer<string>> => {
    const answer = await ask(request);
    return answer.kind === 'accepted' && !isTerms(answer.data)
      ? { kind: 'noAnswer', reason: 'connection' }
      : answer;
  });

const file = (name: string) =>
  termsPage(name, operation<string>('static', `GET termos/quorvane/pt_BR/${name}.html`));

/** What a family agrees to when it enrols for dental care. */
export const fetchDentalTerm = termsPage(
  'dentalTerm',
  operation<string>(
    'static',
    'GET lusquena/static/inscricoes-online/odonto/termos/pt_BR/termo-inscricao-odonto.html',
  ),
);

/** What a member agrees to by a credential request. Always read anew: nobody accepts an older text. */
export const fetchRenewalTerm = file('termo-renovacao');
export const fetchExtensionTerm = file('termo-prorrogacao');
