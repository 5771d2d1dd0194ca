/*
 * Lists stored files that have a name, and opens pictures and PDFs. A picture is shown in a bottom
 * sheet over the list, driven by `shown`, while a PDF goes to its own route. What a file is gets
 * decided by the endings of its address and name, not by its content.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '#/components/BottomSheet';
import { Icon } from '#/components/Icon';
import { OwnPicture } from '#/components/OwnPicture';
import { Rows } from '#/components/Rows';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import type { StoredFile } from '#/services/requestRecords';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';
import { validateUrlContainsToken } from '#/utils/validations';

type Props = { title: string; files: StoredFile[]; token: string | undefined };

/**
 * `kinds` is a piece of a regular expression. The query is cut off first, so "/a/400.JPG?x=1" is
 * tested as "/a/400.JPG" and matches "jpe?g|png", as case is ignored. One match suffices, so an
 * address without an ending can still be recognised by its filename.
 */
const endsWith = (kinds: string, { url, filename = '' }: StoredFile) =>
  [url.split('?')[0]!, filename].some((name) => new RegExp(`\\.(${kinds})$`, 'i').test(name));

/** The documents of one group. A touch opens one. */
export function StoredFiles({ title, files, token = '' }: Props) {
  const navigation = useNavigation();
  // Holds the file together with its finished address; undefined keeps the sheet closed.
  const [shown, setShown] = useState<StoredFile & { address: string }>();
  return (
    <View accessible={false}>
      <TolvText style={theme.text.strong}>{title}</TolvText>
      <Rows>
        {files
          .filter(({ filename }) => filename)
          .map((file) => {
            // This address is the one to open and draw, while the row's key and the test of the
            // ending use the stored `url`.
            const address = validateUrlContainsToken(file.url, token);
            const isPicture = endsWith('jpe?g|png', file);
            const isDocument = endsWith('pdf', file);
            // The row is disabled for other kinds, so the second branch is reached only by PDFs.
            // If address and name disagree, say ".jpg" and ".pdf", the file counts as a picture.
            const open = () =>
              isPicture
                ? setShown({ ...file, address })
                : navigation.navigate(routesName.pdf, { uri: address });
            return (
              <Touch key={file.url} disabled={!isPicture && !isDocument} onPress={open} style={styles.row}>
                {isPicture ? (
                  <OwnPicture address={address} style={styles.picture} />
                ) : (
                  <Icon name="file" size={32} />
                )}
                <View style={styles.words}>
                  <TolvText style={theme.text.strong}>{file.filename}</TolvText>
                  <TolvText style={theme.text.small}>{isPicture ? 'Imagem' : 'Arquivo'}</TolvText>
                </View>
              </Touch>
            );
          })}
      </Rows>
      <BottomSheet visible={!!shown} title={shown?.filename} onClose={() => setShown(undefined)}>
        <OwnPicture address={shown?.address} style={styles.whole} resizeMode="contain" alt={title} />
      </BottomSheet>
    </View>
  );
}

/**
 * The words take the width that the picture or icon leaves in the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.gap, minHeight: 60 },
  picture: { width: 54, height: 40, borderRadius: theme.radius.field, backgroundColor: theme.colors.grey },
  words: { flex: 1 },
  whole: { width: '100%', height: 480 },
});
