/*
 * Shows a venue's drawing with free and held seats painted in the colours of the legend, and hands
 * each press to onTouch by seat id. A press that isEchoInPage recognises is dropped, so it doesn't
 * reach onTouch.
 */
import { useWindowDimensions, View } from 'react-native';
import { SeatMap } from '#/platform/seatMap';
import { useChosenSession } from '#/screens/TicketOffice/queue';
import { seatColors } from '#/screens/TicketOffice/seats/Legends';
import { mapSize } from '#/screens/TicketOffice/seats/mapSize';
import type { Seats } from '#/screens/TicketOffice/seats/seats';
import { isEchoInPage } from '#/utils/doubleTap';

type Props = { drawing: string; seats: Seats; onTouch: (id: string) => void; onUnreadable: () => void };

/** The venue's drawing with the free seats and the person's own. */
export function HallMap({ drawing, seats: { free, held }, onTouch, onUnreadable }: Props) {
  const { local, unidade } = useChosenSession()!.event;
  // Without a mouse, a 400 by 800 window and a venue with no special entry give a width of 352
  // (400 × 0.88) and a least height of about 421 (800 / 1.9), if MAX_WIDTH allows 400.
  const { width, height } = mapSize(local?.id, unidade?.id, useWindowDimensions());
  return (
    <View style={{ flexGrow: 1, minHeight: height }}>
      <SeatMap
        drawing={drawing}
        width={width}
        paints={[
          { color: seatColors.free, words: 'disponível', seats: free },
          {
            color: seatColors.held,
            words: 'selecionado',
            seats: held.map(({ codigoCadeiraSvg }) => codigoCadeiraSvg),
          },
        ]}
        onPress={(id) => isEchoInPage(id) || onTouch(id)}
        onUnreadable={onUnreadable}
      />
    </View>
  );
}
