/*
 * Shows a sheet with the sources that fit the pending file request, and hands the picked file to
 * the request's `answer`. The request lives in a shared store, and the sheet is open as long as
 * one is there. Either way out empties the store first and answers afterwards.
 */
import { StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/BottomSheet';
import { Icon, type IconName } from '#/components/Icon';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { useFileRequest } from '#/contexts/fileRequest';
import { hasCamera, pickFile, type Source } from '#/platform/pickFile';
import { theme } from '#/utils/theme';

/**
 * `kind` is matched against the kinds that a request accepts: "foto" leaves the gallery and the
 * camera, "arquivo" the document. An empty list accepts all three.
 */
const sources: { source: Source; kind: 'foto' | 'arquivo'; icon: IconName; label: string }[] = [
  { source: 'gallery', kind: 'foto', icon: 'image', label: 'Galeria' },
  { source: 'camera', kind: 'foto', icon: 'camera', label: 'Câmera' },
  { source: 'document', kind: 'arquivo', icon: 'file', label: 'Documento' },
];

/** Where an attachment comes from. Mounted once; `requestFile` opens it. */
export function PickerFileDialog() {
  const request = useFileRequest();
  if (!request) return null;
  const { kinds, answer } = request;
  // The store's whole state is the request or null, so null replaces it instead of being merged.
  const close = () => useFileRequest.setState(null, true);

  const choose = async (source: Source) => {
    // The sheet goes before the picker opens. `answer` was taken from the request beforehand and
    // still works once the store is empty.
    close();
    answer(await pickFile(source));
  };
  const dismiss = () => {
    close();
    // Null tells whoever asked that nothing was chosen.
    answer(null);
  };
  return (
    <BottomSheet visible title="Escolha o arquivo" onClose={dismiss}>
      {sources
        .filter(({ kind }) => !kinds.length || kinds.includes(kind))
        .filter(({ source }) => source !== 'camera' || hasCamera())
        .map(({ source, icon, label }) => (
          <Touch key={source} onPress={() => choose(source)} style={styles.row}>
            <Icon name={icon} size={30} />
            <TolvText style={theme.text.large}>{label}</TolvText>
          </Touch>
        ))}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.space.m, minHeight: 56 },
});
