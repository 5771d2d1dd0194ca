/*
 * A search field in a row: an icon, the input, and one button at the end whose job depends on what
 * is in the field. Typing and clearing take the same path, which keeps the text here and tells the
 * listener. With text in the field the button empties it; without text it closes the field, if
 * `onClose` was given.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { BackKey } from '#/components/BackKey';
import { Icon } from '#/components/Icon';
import { IconButton } from '#/components/IconButton';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

export type SearchProps = {
  placeholder: string;
  /** What is searched for, where that can come from elsewhere, such as a link: the field opens with it. */
  text?: string;
  onChangeText?: (text: string) => void;
};

type Props = SearchProps & {
  /** Closes the field: its own button does while it is empty, and the back key. */
  onClose?: () => void;
  autoFocus?: boolean;
};

export function TolvSearchBar(props: Props) {
  const { placeholder, onChangeText, onClose, autoFocus } = props;
  const [typed, setTyped] = useState('');
  // A given `text` wins over what was typed, even an empty one, since `??` passes over only null
  // and undefined. Whoever passes it must bring it up to date from `onChangeText`, or the input
  // falls back to the old words.
  const query = props.text ?? typed;
  const type = (text: string) => {
    setTyped(text);
    onChangeText?.(text);
  };
  const clear = () => type('');
  // For the back key, which can come while there is still text: the listener first gets an empty
  // text, then the field closes. The button at the end calls `onClose` directly, because it closes
  // only when there is nothing to clear.
  const close = () => {
    if (query) clear();
    onClose?.();
  };
  return (
    <View style={styles.bar} accessibilityRole="search">
      {onClose && <BackKey onBack={close} />}
      <Icon name="search" />
      <TextInput
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={theme.colors.muted}
        value={query}
        onChangeText={type}
        returnKeyType="search"
        autoCorrect={false}
        autoFocus={autoFocus}
        style={styles.input}
      />
      {query ? (
        <IconButton icon="x" size={24} label="Limpar" onPress={clear} />
      ) : (
        onClose && <IconButton icon="x" size={24} label="Fechar a busca" onPress={onClose} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: theme.touch,
    paddingLeft: theme.space.s,
    borderRadius: theme.radius.field,
    backgroundColor: colors.white,
  },
  input: {
    ...theme.text.body,
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    height: theme.touch,
    paddingHorizontal: theme.space.s,
    outlineStyle: 'none',
  } as object,
});
