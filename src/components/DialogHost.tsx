/*
 * Shows the first dialog that waits in the `useDialogs` store and passes the user's choice to its
 * `answer`. With none waiting it draws nothing. The content decides on the title, the second
 * button and where an icon stands.
 */
import { StyleSheet, View } from 'react-native';
import { Dialog } from '#/components/Dialog';
import { Icon } from '#/components/Icon';
import { RichText } from '#/components/RichText';
import { TolvText } from '#/components/tolvText';
import { useDialogs } from '#/contexts/dialogs';
import { theme } from '#/utils/theme';

/** Draws what `showDialog` asks for. Mounted once, above every screen. */
export function DialogHost() {
  // Only the first is drawn; those behind it show when they reach the front. The `key` below gives
  // each its own `Dialog`, so no state passes from one to the next.
  const dialog = useDialogs((waiting) => waiting[0]);
  if (!dialog) return null;
  const { content, answer } = dialog;
  const icon = content.messageDescriptionIcon;
  const column = content.iconDirection === 'column';
  // Text is centred only below an icon. Beside one, or without any, it keeps its usual alignment.
  const align = icon && column ? styles.center : undefined;
  // Three ways out, three answers: 'action' for the main button, 'close' for the second, 'dismiss'
  // for leaving without a button. The second exists only if it has a text, and an empty text for
  // the main one falls back to "Ok, entendi".
  return (
    <Dialog
      key={dialog.id}
      visible
      title={content.title}
      onDismiss={() => answer('dismiss')}
      buttons={[
        { title: content.actionButtonText || 'Ok, entendi', onPress: () => answer('action') },
        ...(content.closeButton ? [{ title: content.closeButton, onPress: () => answer('close') }] : []),
      ]}
    >
      {!!content.messageTitle && (
        <TolvText style={[theme.text.heading, align]}>{content.messageTitle}</TolvText>
      )}
      <View style={icon && (column ? styles.column : styles.row)}>
        {icon && <Icon name={icon} size={column ? 48 : 28} color={content.colorIcon} />}
        <View style={icon && !column && styles.beside}>
          {icon && !!content.iconDescription && (
            <TolvText style={[theme.text.heading, align]}>{content.iconDescription}</TolvText>
          )}
          <RichText style={{ ...theme.text.large, ...align }}>{content.messageDescription}</RichText>
        </View>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: theme.space.m },
  column: { alignItems: 'center', gap: theme.space.m },
  beside: { flex: 1 },
  center: { textAlign: 'center' },
});
