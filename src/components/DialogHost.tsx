import { StyleSheet, View } from 'react-native';
import { Dialog } from '#/components/Dialog';
import { useDialogs } from '#/components/dialogs';
import { Icon, type IconName } from '#/components/Icon';
import { openAppPath } from '#/components/openAppPath';
import { RichText } from '#/components/RichText';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

/** Draws what `showDialog` asks for. Mounted once, above every screen. */
export function DialogHost() {
  const dialog = useDialogs((waiting) => waiting[0]);
  if (!dialog) return null;
  const { content, answer } = dialog;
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
      {content.messageDescriptionIcon && (
        <View style={content.iconDirection === 'column' ? styles.column : styles.row}>
          <Icon name={content.messageDescriptionIcon as IconName} size={48} color={content.colorIcon} />
          {!!content.iconDescription && (
            <TolvText style={theme.text.heading}>{content.iconDescription}</TolvText>
          )}
        </View>
      )}
      {!!content.messageTitle && <TolvText style={theme.text.heading}>{content.messageTitle}</TolvText>}
      <RichText
        style={theme.text.large}
        routes={content.routes}
        onRoute={(route) => {
          answer('dismiss');
          openAppPath(route);
        }}
      >
        {content.messageDescription}
      </RichText>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.space.m },
  column: { alignItems: 'center', gap: theme.space.s },
});
