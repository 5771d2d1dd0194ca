/*
 * Draws an info button that opens a dialog with `text`, titled `about`, which its label names too.
 */
import { IconButton } from '#/components/IconButton';
import { showDialog } from '#/contexts/dialogs';

export function HelpButton({ about, text }: { about: string; text: string }) {
  return (
    <IconButton
      icon="info"
      label={`Ajuda: ${about}`}
      onPress={() => showDialog({ title: about, messageDescription: text })}
    />
  );
}
