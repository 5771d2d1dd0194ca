/*
 * Records two kinds of consent: the terms of use as entries in `state.member.accepted`, the
 * vaccination terms as a flag on the person.
 */
import { incomplete, openRoute, Refusal, Reply, route } from '../frame.ts';
import { bearerOf } from '../tokens.ts';
import { named, personOf } from '../whoIs.ts';

export const terms = [
  // Accepted before the first log-in too, when nobody has a token yet; one that does come must be good.
  openRoute('POST', 'termo-de-responsabilidade/aceite', ({ state, body, headers }) => {
    const person = named(state, body);
    // False without the header, so `bearerOf` is only asked about a token that came.
    const bearer = headers.has('authorization') && bearerOf(state, headers, 'any');
    // A token must belong to the very person the body names; only then is the acceptance proved.
    if (bearer && personOf({ state, bearer }) !== person) throw incomplete();
    state.member.accepted.push({ cpf: person.cpf, isProved: !!bearer });
    return { cod: 'COD_SUCESSO', nome: person.nome };
  }),
  route('GET', 'api/termos/vacinacao-covid19', (call) => {
    if (!personOf(call).aceitouTermoDeVacinacao) throw new Refusal(404, 'COD_TERMO_NAO_ENCONTRADO');
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', 'api/termos/vacinacao-covid19', (call) => {
    personOf(call).aceitouTermoDeVacinacao = true;
    return new Reply(201, { cod: 'COD_SUCESSO' });
  }),
];
