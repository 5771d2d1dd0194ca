import type { ReactNode } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/components/IconButton';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { MAX_WIDTH } from '#/utils/metrics';
import { theme } from '#/utils/theme';

type Props = { visible: boolean; title?: string; onClose: () => void; children: ReactNode };

/** A sheet that rises from the bottom edge over the screen. */
export function BottomSheet({ visible, title, onClose, children }: Props) {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal
      aria-label={title || 'Aviso'}
      visible={visible}
      transparent
      animationType="slide"
      onRequestClose={onClose}
      statusBarTranslucent
    >
      <View style={styles.screen}>
        <Pressable style={StyleSheet.absoluteFill} onPress={onClose} accessible={false} tabIndex={-1} />
        <View style={[styles.sheet, { maxHeight: height * 0.845 }]} accessibilityViewIsModal>
          <View style={styles.head}>
            <TolvText heading style={styles.title}>
              {title}
            </TolvText>
            <IconButton icon="x" label="Fechar" onPress={onClose} />
          </View>
          <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + theme.space.l }]}>
            {children}
          </ScrollView>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', backgroundColor: theme.colors.cover },
  sheet: {
    width: '100%',
    maxWidth: MAX_WIDTH,
    backgroundColor: colors.white,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: theme.space.l,
    paddingRight: theme.space.s,
    paddingTop: theme.space.s,
  },
  title: { ...theme.text.heading, flex: 1 },
  content: { paddingHorizontal: theme.space.l, gap: theme.space.m },
});
