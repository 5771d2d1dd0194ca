/*
 * Introduces a change of data with a text from the store and starts it with `begin`. Until
 * `useEntry` has nothing more to show in its place, its `waiting` screen stands here instead.
 */
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { useFlow } from '#/screens/Requests/flows';
import { useEntry } from '#/screens/Requests/start/useEntry';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { theme } from '#/utils/theme';

/** The first screen of a change of data: says what can be changed. */
export default function EditOrInclude() {
  const flow = useFlow();
  // Also given to `useEntry`, so going back leads to the flow's own `shown` screen in either case.
  const screen = { title: 'Editar ou incluir', onBack: () => showOnly(flow.shown.name) };
  const { waiting, begin, busy } = useEntry(screen);
  const { text } = useScreenText('TELA_EDITAR_INCLUIR', 'editScreens');
  return (
    waiting || (
      <Screen {...screen} busy={busy} foot={<TolvButton title="Começar" onPress={() => begin()} />}>
        <RichText style={theme.text.large}>{text('texto1')}</RichText>
      </Screen>
    )
  );
}
