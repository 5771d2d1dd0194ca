import { Refusal, route } from '../frame.ts';
import type { Person } from '../people.ts';
import { portraits } from '../portraits.ts';
import type { State } from '../state.ts';
import { byCpf, byCredential, digitsOf, editable, familyOf, isHolder, personOf, relative } from '../whoIs.ts';
import { saveContacts } from './contacts.ts';

const portraitOf = ({ foto }: Person) => (foto === null ? undefined : portraits[foto]);
const photoTakenAt = 1_700_000_000_000;
const cutOf = (state: State, { credencial }: Person) => state.member.photos[credencial!];

export const family = [
  route('GET', 'exibicao/consulta-credenciado', (call) => {
    const viewer = personOf(call);
    relative(call, call.query.get('credencial'));
    if (viewer.recusa.exibicao) return { cod: viewer.recusa.exibicao };
    const group = familyOf(call.state, viewer);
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
    const portrait = portraitOf(person);
    if (!portrait) throw new Refusal(404, 'COD_FOTO_NAO_ENCONTRADA');
    return {
      cod: 'COD_SUCESSO',
      foto: {
        fotoEmBase64: `data:image/jpeg;base64,${portrait}`,
        timestampDaUltimaAtualizacao: cutOf(call.state, person)?.at ?? photoTakenAt,
      },
    };
  }),
  route('GET', 'exibicao/foto-cropada', (call) => {
    const person = relative(call, call.query.get('credencial'));
    const fotoEmBase64 = cutOf(call.state, person)?.foto ?? portraitOf(person);
    if (!fotoEmBase64) throw new Refusal(404, 'COD_FOTO_CROPADA_NAO_ENCONTRADA');
    return { cod: 'COD_SUCESSO', foto: { fotoEmBase64 } };
  }),
  route('PUT', 'exibicao/foto-cropada', (call) => {
    const { credencial } = editable(call, call.query.get('credencial'));
    const { foto } = call.body;
    if (!/^data:image\/\w+;base64,./.test(foto)) throw new Refusal(400, 'COD_FOTO_INVALIDA');
    call.state.member.photos[credencial!] = { foto, at: call.now.getTime() };
    return { cod: 'COD_SUCESSO' };
  }),

  route(
    'PUT',
    'exibicao/credenciado',
    (call) => {
      const person = editable(call, call.query.get('credencial'));
      const { endereco, ...contacts } = call.body;
      saveContacts(person, { ...contacts, enderecos: endereco }, call.now);
      return { cod: 'COD_SUCESSO' };
    },
    'any',
  ),

  route('GET', 'credenciado-nomes', ({ state, query }) => {
    const credencial = query.get('credencial');
    const person = credencial ? byCredential(state, credencial) : byCpf(state, digitsOf(query.get('cpf')));
    if (!person) throw new Refusal(404, 'COD_CREDENCIAL_NAO_ENCONTRADA');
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
