/*
 * Serves what a family group sees and changes of its members: the list, photos, contacts and
 * names. Routes that read a photo find the person with `relative`, those that write with
 * `editable`; the lookup of names goes straight to the people. Photos end up in
 * `state.member.photos`, contacts in the person's own record.
 */
import { incomplete, Refusal, route } from '../frame.ts';
import { photosOf } from '../photos.ts';
import { byCpf, byCredential, digitsOf, editable, familyOf, isHolder, personOf, relative } from '../whoIs.ts';
import { checkContacts, saveContacts } from './contacts.ts';

export const family = [
  route('GET', 'exibicao/consulta-credenciado', (call) => {
    const viewer = personOf(call);
    // Called without using its result: the list below is the viewer's group, whichever relative
    // was named.
    relative(call, call.query.get('credencial'));
    if (viewer.recusa.exibicao) return { cod: viewer.recusa.exibicao };
    const group = familyOf(call.state, viewer);
    // In a group of four the holder gets 3 dependents, the others 0. `oculto` looks one way only:
    // whether this viewer has the person hidden, not the reverse.
    return {
      cod: 'COD_SUCESSO',
      credenciados: group.map((person) => ({
        ...person.credenciado,
        ehTitular: isHolder(person),
        numeroDeDependentes: isHolder(person) ? group.length - 1 : 0,
        ehPrincipal: person === viewer,
        oculto: call.state.member.hidden.includes(`${viewer.credencial}-${person.credencial}`),
      })),
    };
  }),

  route('GET', 'exibicao/consulta-foto', (call) => {
    const person = relative(call, call.query.get('credencial'));
    const { whole, at } = photosOf(call.state, person);
    if (!whole) throw new Refusal(404, 'COD_FOTO_NAO_ENCONTRADA');
    return { cod: 'COD_SUCESSO', foto: { fotoEmBase64: whole, timestampDaUltimaAtualizacao: at } };
  }),
  route('GET', 'exibicao/foto-cropada', (call) => {
    const person = relative(call, call.query.get('credencial'));
    const { cut: fotoEmBase64 } = photosOf(call.state, person);
    if (!fotoEmBase64) throw new Refusal(404, 'COD_FOTO_CROPADA_NAO_ENCONTRADA');
    return { cod: 'COD_SUCESSO', foto: { fotoEmBase64 } };
  }),
  route('PUT', 'exibicao/foto-cropada', (call) => {
    const { credencial } = editable(call, call.query.get('credencial'));
    const { foto } = call.body;
    // The credential comes in the query and in the body. They are compared as texts, since one of
    // them may be a number.
    if (String(call.body.credencial) !== String(credencial)) throw incomplete();
    if (!/^data:image\/\w+;base64,./.test(foto)) throw new Refusal(400, 'COD_FOTO_INVALIDA');
    const { photos } = call.state.member;
    // The spread keeps a `whole` photo that was stored before; only the cut one and the time are
    // replaced.
    photos[credencial!] = { ...photos[credencial!], foto, at: call.now.getTime() };
    return { cod: 'COD_SUCESSO' };
  }),

  route(
    'PUT',
    'exibicao/credenciado',
    (call) => {
      const person = editable(call, call.query.get('credencial'));
      const { endereco, ...contacts } = call.body;
      // Must come before saving, which writes field by field: a refusal then leaves the record
      // untouched.
      checkContacts(person, contacts);
      saveContacts(person, { ...contacts, enderecos: endereco }, call.now);
      return { cod: 'COD_SUCESSO' };
    },
    'any',
  ),

  route('GET', 'credenciado-nomes', ({ state, query }) => {
    const credencial = query.get('credencial');
    // The credential wins if both are given; an empty one falls back to the CPF.
    const person = credencial ? byCredential(state, credencial) : byCpf(state, digitsOf(query.get('cpf')));
    if (!person) throw new Refusal(404, 'COD_CREDENCIAL_NAO_ENCONTRADA');
    // Of three words the first is `nome` and the other two are `sobrenome`, which is empty for a
    // single word.
    const [nome, ...others] = person.nome.split(' ');
    return {
      nome,
      sobrenome: others.join(' '),
      nomeSocial: null,
      sobrenomeSocial: null,
      nomeAfetivo: null,
      sobrenomeAfetivo: null,
    };
  }),
];
