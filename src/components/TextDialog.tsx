import { Dialog } from '#/components/Dialog';
import { RichText } from '#/components/RichText';
import { fill } from '#/store/displayForm';
import type { FileName } from '#/store/remoteFiles';
import { useScreenText } from '#/store/texts';
import { theme } from '#/utils/theme';

type Props = {
  /** The code of its text, and the file that holds it. */
  cod: string;
  file: FileName;
  /** In place of the text's own. */
  title?: string;
  /** Replace the text's placeholders: `{ $NOME_UNIDADE: 'Vila Aurora' }`. */
  values?: Record<string, string | undefined>;
  /** The main one first. Its words come from the text's button with this `id`, else from `title`. */
  buttons: { id: string; title: string; onPress: () => unknown }[];
  onDismiss: () => void;
};

/** A dialog with a text of the organisation that closes when its screen is left. Otherwise `showDialog` is simpler. */
export function TextDialog({ cod, file, title, values = {}, buttons, onDismiss }: Props) {
  const { title: own, text, button } = useScreenText(cod, file);
  return (
    <Dialog
      visible
      title={title ?? own}
      onDismiss={onDismiss}
      buttons={buttons.map(({ id, title, onPress }) => ({ title: button(id) || title, onPress }))}
    >
      <RichText style={theme.text.large}>{fill(text('texto1'), values, true)}</RichText>
    </Dialog>
  );
}
