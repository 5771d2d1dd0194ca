/*
 * Shows a photo in a frame where it can be dragged and zoomed, then cuts out the square that the
 * frame covers. The photo is measured first, and until its size is known nothing is drawn and
 * saving is disabled. Size, zoom and shift give the scale and the limited offsets `x` and `y`, and
 * both the drawing and the cut are worked out from these, so they must change together.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, PanResponder, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Dialog } from '#/components/Dialog';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { cropPhoto } from '#/platform/cropPhoto';
import { toast } from '#/platform/toast';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

const MAX_ZOOM = 2.5;

type Props = {
  photo: string;
  /** The edge of what comes out. */
  size?: number;
  onCropped: (photo: string) => unknown;
  onCancel: () => void;
};

/** Moves and enlarges a photo under a round frame; what shows in it is cut out. */
export function PhotoCropper({ photo, size: output = 250, onCropped, onCancel }: Props) {
  // Whatever the screen leaves beside the words and the buttons, so that nothing has to scroll.
  const frame = Math.max(140, Math.min(240, useWindowDimensions().height - 430));
  // In pixels of the photo; undefined until it has been measured.
  const [size, setSize] = useState<{ width: number; height: number }>();
  const [zoom, setZoom] = useState(1);
  // In points on the screen, as the finger left it. It may lie beyond the edge of the photo; `x`
  // and `y` are the limited values.
  const [shift, setShift] = useState({ x: 0, y: 0 });
  // Serves both the measuring and the cutting. It returns nothing, so after a failed cut `save`
  // gets undefined and skips `onCropped`.
  const fail = () => {
    toast('Não foi possível abrir esta foto.');
    onCancel();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a photo is measured once
  useEffect(() => Image.getSize(photo, (width, height) => setSize({ width, height }), fail), [photo]);

  /** Points on the screen for a pixel of the photo. */
  const scale = size ? (frame / Math.min(size.width, size.height)) * zoom : 1;
  // Keeps the frame filled. A photo of 1000 by 500 in a frame of 200 has scale 0.4 and is drawn
  // 400 by 200, so it can move 100 to either side and not at all up or down.
  const inside = (value: number, length: number) => {
    const room = Math.max(0, (length * scale - frame) / 2);
    return Math.min(room, Math.max(-room, value));
  };
  const x = inside(shift.x, size?.width ?? 0);
  const y = inside(shift.y, size?.height ?? 0);

  // One for all drawings: it keeps how far the finger has come.
  const place = useRef({ x, y });
  // Runs after each drawing, so the next drag starts from where the photo really stands, not from
  // a shift beyond the limit.
  useEffect(() => {
    place.current = { x, y };
  });
  // Created once, so that a redraw during a drag doesn't replace the responder and lose `start`.
  // Its handlers would see the first drawing's `x` and `y` for good, hence the ref.
  const [drag] = useState(() => {
    let start = { x: 0, y: 0 };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant: () => {
        start = place.current;
      },
      onPanResponderMove: (_, { dx, dy }) => setShift({ x: start.x + dx, y: start.y + dy }),
    });
  });

  const save = async () => {
    if (!size) return;
    // Back from points to pixels. With scale 0.4 and a frame of 200 the edge is 500; a photo 1000
    // wide dragged 100 to the right gives 250 - 250 = 0, its left edge.
    const edge = frame / scale;
    const square = {
      x: (size.width - edge) / 2 - x / scale,
      y: (size.height - edge) / 2 - y / scale,
      size: edge,
    };
    const cut = await cropPhoto(photo, square, output).catch(fail);
    if (cut) await onCropped(cut);
  };

  return (
    <Dialog
      visible
      title="Edição da foto"
      onDismiss={onCancel}
      buttons={[
        { title: 'Salvar', onPress: save, disabled: !size },
        { title: 'Cancelar', onPress: onCancel },
      ]}
    >
      <TolvText style={styles.hint}>Arraste a foto para o lugar certo.</TolvText>
      <View
        role="img"
        aria-label="Foto a recortar"
        style={[styles.frame, { width: frame, height: frame }]}
        {...drag.panHandlers}
      >
        {size && (
          <Image
            source={{ uri: photo }}
            style={{
              width: size.width * scale,
              height: size.height * scale,
              transform: [{ translateX: x }, { translateY: y }],
            }}
          />
        )}
      </View>
      <View style={styles.zoom}>
        <TolvTextButton
          text="Diminuir"
          disabled={zoom <= 1}
          onPress={() => setZoom(Math.max(1, zoom - 0.25))}
        />
        <TolvTextButton
          text="Aumentar"
          disabled={zoom >= MAX_ZOOM}
          onPress={() => setZoom(Math.min(MAX_ZOOM, zoom + 0.25))}
        />
      </View>
    </Dialog>
  );
}

/**
 * The radius of 120 is half the largest frame, so every frame size comes out round. The cut itself
 * is square and includes the corners.
 */
const styles = StyleSheet.create({
  hint: { textAlign: 'center' },
  frame: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 120,
    overflow: 'hidden',
    backgroundColor: colors.altoGrey,
  },
  zoom: { flexDirection: 'row', justifyContent: 'center', gap: theme.space.l },
});
