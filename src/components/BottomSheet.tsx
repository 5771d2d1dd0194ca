import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/components/IconButton';
import { Overlay } from '#/components/Overlay';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { MAX_WIDTH } from '#/utils/metrics';
import { theme } from '#/utils/theme';

type Props = { visible: boolean; title?: string; onClose: () => void; children: ReactNode };

/** A sheet that rises from the bottom edge over the screen. */
export function BottomSheet({ visible, title, onClose, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Overlay visible={visible} title={title} animation="slide" onDismiss={onClose} style={styles.screen}>
      <View style={styles.sheet} accessibilityViewIsModal>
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
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end' },
  sheet: {
    width: '100%',
    maxWidth: MAX_WIDTH,
    maxHeight: '84.5%',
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
