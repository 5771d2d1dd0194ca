/*
 * Takes a visitor from sign-up to membership. Signing up adds a person to `state.people` or
 * corrects a registration without a password; the routes with a token then read and change that
 * record through `visitorOf`. Once the record holds a credential, the last route exchanges the
 * visitor's token for a member's session.
 */
import { type Call, openRoute, Refusal, Reply, route } from '../frame.ts';
import { aDay, anEmail, aPhone, isYesOrNo, mustHave } from '../mustHold.ts';
import type { Person } from '../people.ts';
import { giveToken } from '../tokens.ts';
import { byCpf, digitsOf, personOf } from '../whoIs.ts';

/**
 * The token decides, not the person: one without a visitor number gets a 404.
 */
function visitorOf(call: Call) {
  if (!call.bearer.visitante) throw new Refusal(404, 'COD_VISITANTE_NAO_ENCONTRADO');
  return personOf(call);
}

const short = { nome: /\S/, cpf: /^\d{11}$/, celular: aPhone };
/** What the longer of the two sign-ups tells besides. */
const full = {
  email: anEmail,
  dataNascimento: aDay,
  autorizacaoContato: { email: isYesOrNo, sms: isYesOrNo },
};

export const visitors = [
  openRoute('POST', 'visitante/cadastro', ({ state, body }) => {
    // One field of the longer form is enough to require them all: an e-mail address alone is
    // refused without birth date and contact choices.
    const isFull = Object.keys(full).some((field) => field in body);
    mustHave(body, isFull ? { ...short, ...full } : short);
    const { nome, cpf, celular, email = '', dataNascimento = '' } = body;
    const known = byCpf(state, cpf);
    // Members and visitors with a password are turned away; only a registration without one goes
    // on to be corrected.
    if (known?.credencial || known?.senha) throw new Refusal(409, 'COD_CPF_JA_CADASTRADO');

    // Without a password the registration has never been used: signing up again corrects it.
    const person: Person = {
      about: 'Cadastro feito no aplicativo.',
      nome: nome.trim().toUpperCase(),
      cpf,
      senha: null,
      celular,
      email: email.toLowerCase(),
      dataNascimento,
      credencial: null,
      titular: null,
      credenciado: null,
      visitante: known?.visitante ?? state.member.nextVisitor++,
      enderecos: [],
      autorizacaoContato: { sms: false, push: false, email: false, ...body.autorizacaoContato },
      credenciamentoEm: null,
      recusa: {},
      foto: null,
      notificacoes: 0,
      aceitouTermoDeVacinacao: true,
    };
    // Codes that were sent to the old contacts don't count for the new ones.
    state.member.codes = state.member.codes.filter((code) => code.cpf !== cpf);
    // Overwriting in place keeps one record per CPF. The visitor number stays too, as `person`
    // took it over from `known`, and `nextVisitor` only moves on for a new one.
    if (known) Object.assign(known, person);
    else state.people.push(person);
    return new Reply(201, { visitante: person.visitante, status: 201 });
  }),

  route('GET', 'visitante', (call) => {
    const { nome, cpf, celular, autorizacaoContato, credenciamentoEm } = visitorOf(call);
    return { nome, cpf, celular, autorizacaoContato, credenciamentoEm };
  }),
  route('PUT', 'visitante', (call) => {
    const person = visitorOf(call);
    const { celular, autorizacaoContato } = call.body;
    // The name must equal the stored one, so it can't be changed here. The phone number comes with
    // a hyphen after seven digits: "1198765-4321" is stored as 11987654321.
    mustHave(call.body, {
      nome: person.nome,
      celular: /^\d{7}-\d{3,4}$/,
      autorizacaoContato: { sms: isYesOrNo, push: isYesOrNo },
    });
    person.celular = digitsOf(celular);
    // Merged, so a choice the request doesn't mention, such as `email`, stays as it was.
    Object.assign(person.autorizacaoContato, autorizacaoContato);
    return { cod: 'COD_SUCESSO' };
  }),

  route('GET', 'visitantes/{visitor}/cadastro', (call) => {
    const { visitante, nome, cpf, email, dataNascimento, enderecos } = visitorOf(call);
    // The number in the path must be the caller's own; it is a text there, hence the conversion.
    if (String(visitante) !== call.params.visitor) throw new Refusal(403, 'COD_SEM_PERMISSAO');
    return { nome, cpf, email, dataNascimento, enderecos };
  }),

  /** The registration has become a credential: the visitor goes on as a member, without a new log-in. */
  route('GET', 'visitante/obter-token-credenciado', (call) => {
    const { state, bearer } = call;
    const person = visitorOf(call);
    const { credenciamentoEm, credenciado } = person;
    if (!credenciamentoEm || !credenciado) throw new Refusal(404, 'COD_VISITANTE_SEM_CREDENCIAL');
    const { credencial } = credenciado;
    // Until now the credential was only in `credenciado`. The person also becomes their own
    // holder, as `titular` gets the same number.
    Object.assign(person, { credencial, titular: credencial });
    // Keeps the device of the visitor's token, so the new session belongs to the same one.
    const auth_token = giveToken(state, { kind: 'session', deviceId: bearer.deviceId, credencial });
    return { credencial, auth_token };
  }),
];
