/*
 * Explains what can be changed and starts the request on a press. `useEntry` decides what is seen:
 * the text with its button, or, once nothing is busy, the notice about the unanswered query.
 */
import { Unanswered } from '#/components/Answered';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { useFlow } from '#/screens/Requests/flows';
import { useEntry } from '#/screens/Requests/useEntry';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { theme } from '#/utils/theme';

/** What can be changed, before a new request begins. */
export default function EditOrInclude() {
  const flow = useFlow();
  const { held, isHere, begin, busy } = useEntry();
  const { text } = useScreenText('TELA_EDITAR_INCLUIR', 'editScreens');
  // `begin` is wrapped in a function so that the press event does not arrive as its first
  // argument.
  return (
    <Screen
      title="Editar ou incluir"
      onBack={() => showOnly(flow.shown.name)}
      busy={busy}
      foot={isHere && <TolvButton title="Começar" onPress={() => begin()} />}
    >
      {isHere ? (
        <RichText style={theme.text.large}>{text('texto1')}</RichText>
      ) : (
        !busy && <Unanswered query={held} />
      )}
    </Screen>
  );
}
