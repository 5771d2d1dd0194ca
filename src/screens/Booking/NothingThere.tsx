/*
 * Shows a notice in the place of bookings, built from words given directly or fetched by their
 * code.
 */
import { Notice } from '#/components/Notice';
import { tellMore } from '#/contexts/tellMore';
import type { Words } from '#/screens/Booking/flow';
import { useScreenText } from '#/store/texts';

export function NothingThere({ words }: { words: Words }) {
  const held = useScreenText(words.cod ?? '', 'schedulesMessages');
  const details = useScreenText(words.details ?? '', 'schedulesMessages').text('texto1');
  const { more } = words;
  // `??` lets a given text win even when it is empty, whereas `||` passes over an empty
  // `conteudo1` to `texto1`.
  const text = words.text ?? (held.text('conteudo1') || held.text('texto1'));
  return (
    <Notice
      feature="bookings"
      title={words.title ?? held.title}
      text={[text, details].filter(Boolean).join('\n\n')}
      action={more ? { title: 'Saiba mais', onPress: () => tellMore(more) } : undefined}
    />
  );
}
