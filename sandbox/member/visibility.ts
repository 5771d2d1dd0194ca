/*
 * Shows and changes who sees whose credential. The state holds only the hidden pairs, as
 * "viewer-seen", so a pair that is absent is visible. Both routes work on the family of the person
 * who calls.
 */
import { incomplete, Refusal, route } from '../frame.ts';
import { familyOf, isHolder, personOf, relative } from '../whoIs.ts';

/** Who of a family sees whose credential. */
export const visibility = [
  route('GET', 'visibilidade/configuracao', (call) => {
    const person = personOf(call);
    const family = familyOf(call.state, person);
    // A holder gets the settings of the whole family, a dependent only their own.
    const viewers = isHolder(person) ? family : [person];
    return Object.fromEntries(
      viewers.map(({ credencial: viewer }) => [
        viewer,
        family
          .filter(({ credencial }) => credencial !== viewer)
          .map(({ credencial: seen }) => ({
            credencialDoVisualizador: viewer,
            credencialDoVisualizavel: seen,
            mostrar: !call.state.member.hidden.includes(`${viewer}-${seen}`),
          })),
      ]),
    );
  }),

  route('PUT', 'visibilidade', (call) => {
    const { credencialDoVisualizador, credencialDoVisualizavel, mostrar, nameViewer } = call.body;
    const person = personOf(call);
    const viewer = relative(call, credencialDoVisualizador);
    const seen = relative(call, credencialDoVisualizavel);
    // The holder decides for all. A dependent decides who sees their own credential, and may hide others from their own view.
    const mayDecide = isHolder(person) || person === seen || (person === viewer && !mostrar);
    // Showing again what a dependent has hidden from themselves is up to the one seen or the
    // holder.
    if (!mayDecide) throw new Refusal(403, 'COD_SEM_PERMISSAO');
    // `nameViewer` has to be the name of the one who is seen.
    if (viewer === seen || typeof mostrar !== 'boolean' || nameViewer !== seen.nome) throw incomplete();
    const entry = `${viewer.credencial}-${seen.credencial}`;
    // Taking the pair out first keeps it from being listed twice when it is hidden again.
    const others = call.state.member.hidden.filter((one) => one !== entry);
    call.state.member.hidden = mostrar ? others : [...others, entry];
    return { cod: 'COD_SUCESSO' };
  }),
];
