/*
 * Finds title and feature by code: the text's own title wins, then the kind's label, then nothing.
 */
import { kindOf } from '#/screens/Booking/kinds';
import { useScreenText } from '#/store/texts';
import { featureOf } from '#/utils/features';

export function useKind(tipo: string) {
  const kind = kindOf(tipo);
  const { title } = useScreenText(tipo, 'schedulesMessages');
  return { title: title || kind?.label || '', feature: featureOf(kind?.route) };
}
