import { operation } from '#/services/call';

/** What a member agrees to by a credential request. Always read anew: nobody accepts an older text. */
export const fetchRenewalTerm = operation<string>('static', 'GET termos/quorvane/pt_BR/termo-renovacao.html');
export const fetchAccreditationTerm = operation<string>(
  'static',
  'GET termos/quorvane/pt_BR/termo-credenciamento.html',
);
