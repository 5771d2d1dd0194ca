/*
 * Draws one slot of a form for documents: a title with optional help, the files it holds and a
 * button for more. The parent owns the files; adding, selecting and deleting each hand a new array
 * to `onChange`, and the next render shows it. A new file comes from `requestFile` and is checked
 * for its size before it joins the list. The selection is a flag on the files themselves, so the
 * parent reads it from the same array.
 */
import type { Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FieldFrame } from '#/components/form/FieldFrame';
import type { Focusable } from '#/components/form/useForm';
import { Icon } from '#/components/Icon';
import { IconButton } from '#/components/IconButton';
import { OwnPicture } from '#/components/OwnPicture';
import { Rows } from '#/components/Rows';
import { useFocusable } from '#/components/ScrollBody';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import { requestFile, type UploadKinds } from '#/contexts/fileRequest';
import { colors } from '#/utils/colors';
import { FileType, type PickedFile } from '#/utils/pickedFile';
import { theme } from '#/utils/theme';

/** What one slot of a form takes. */
export type AttachmentGroup = {
  /**
   * Written as `type` into each file added here, which ties the file to its group.
   */
  cod: string;
  titulo?: string;
  placeholder?: string;
  /** What to attach, in more words. */
  tooltip?: string;
  obrigatorio?: boolean;
  /** Absent: no limit. */
  maximoArquivos?: number;
  /**
   * Handed on to `requestFile` as it is.
   */
  tiposDeUploads?: UploadKinds;
};

/** A file that was just chosen, or one that the server already has. */
export type Attachment = Partial<PickedFile> & {
  /** The code of its group. */
  type?: string;
  filename?: string;
  url?: string;
};

type Props = {
  item: AttachmentGroup;
  value: Attachment[];
  /** After a file was added, selected or deleted. */
  onChange: (files: Attachment[]) => void;
  /** Called before and after a file is chosen in another app. The phone may end this app meanwhile. */
  onAsking?: (asking: boolean) => void;
  /**
   * Takes away adding and deleting. A long press still selects.
   */
  readonly?: boolean;
  error?: string;
  ref?: Ref<Focusable>;
};

/**
 * In bytes: 10485760. A file of exactly this size is already refused.
 */
const TOO_LARGE = 10 * 1024 * 1024;

/**
 * The type decides first, then the ending of `filename` in upper or lower case, so "foto.JPG"
 * counts without a type. `name` isn't looked at.
 */
const isPicture = ({ typeFile, filename = '' }: Attachment) =>
  typeFile === FileType.image || /\.(jpe?g|png)/i.test(filename);

/**
 * The dots come on top of `most`: with 15, a name of 15 characters stays whole and one of 16
 * becomes 15 and three dots.
 */
const shortened = (name: string, most: number) => (name.length > most ? `${name.slice(0, most)}...` : name);

/** The documents of one slot of a form. A long press selects some, for the screen to act on. */
export function FileAttachedForm({ item, value, onChange, onAsking, readonly, error, ref }: Props) {
  const { frame, control } = useFocusable(ref);
  // The heading, and also the name of the group for screen readers and the title of the help
  // dialog.
  const title = item.titulo || item.placeholder || '';
  // One selected file is enough to change how all react: a short touch then toggles too, and each
  // is announced as a checkbox. Once the last is deselected, only a long press selects.
  const selecting = value.some(({ isSelected }) => isSelected);
  // With a limit of 2 the button shows for no file or one and goes at two. A limit of 0 leaves no
  // room at all.
  const hasRoom = item.maximoArquivos === undefined || value.length < item.maximoArquivos;

  const add = async () => {
    onAsking?.(true);
    const file = await requestFile(item.tiposDeUploads);
    // Comes before the result is looked at, so the parent also hears the end when nothing was
    // chosen.
    onAsking?.(false);
    if (!file) return;
    // Holds a message, or `false` for a file that can be taken: 0 bytes is empty, 10485760 too
    // large, anything between passes.
    const problem =
      file.size >= TOO_LARGE
        ? 'Anexo excede o tamanho máximo permitido (10mb).'
        : file.size <= 0 && 'O arquivo está vazio. Escolha outro, por favor.';
    // A refused file is dropped and `onChange` isn't called. A good one goes to the end of the
    // list.
    if (problem) await showDialog({ title: 'Atenção', messageDescription: problem });
    else onChange([...value, { ...file, type: item.cod }]);
  };
  // Finds the file by identity, so it must be the very object from `value`. It is replaced by a
  // copy, the others stay the same objects, and a missing flag becomes `true`.
  const toggle = (file: Attachment) =>
    onChange(value.map((one) => (one === file ? { ...one, isSelected: !one.isSelected } : one)));
  // The button for this is drawn only if there is a `tooltip`, which is why `!` holds.
  const help = () => showDialog({ title, messageDescription: item.tooltip! });

  return (
    <FieldFrame ref={frame} error={error}>
      <View ref={control} role="group" aria-label={title} tabIndex={-1} style={styles.group}>
        <View style={styles.row}>
          <TolvText style={styles.title}>{title}</TolvText>
          {!!item.tooltip && <IconButton icon="info" label={`Ajuda: ${title}`} onPress={help} />}
        </View>
        <Rows>
          {value.map((file, i) => {
            // `filename` goes before `name`; a file with neither is drawn with an empty name.
            const name = file.filename ?? file.name ?? '';
            // Drawn from the file, not from `base64`: large photos are scaled down first.
            const picture = isPicture(file) && (file.filePath ?? file.url);
            // A selected file shows a tick in place of its picture, and its whole name. Otherwise
            // the name is cut at 15 characters, or at 45 when read-only, where no delete button
            // takes up room. The index serves as key only for a file with neither `url` nor
            // `filePath`.
            return (
              <View
                // In a browser the address is the whole content.
                key={file.url ?? file.filePath?.slice(0, 300) ?? i}
                style={[styles.row, styles.attachment, file.isSelected && styles.selected]}
              >
                <Pressable
                  role={selecting ? 'checkbox' : undefined}
                  aria-checked={selecting ? !!file.isSelected : undefined}
                  aria-label={name}
                  onLongPress={() => toggle(file)}
                  onPress={selecting ? () => toggle(file) : undefined}
                  style={[styles.row, styles.fill]}
                >
                  {file.isSelected ? (
                    <Icon name="check" color={colors.kumeraBrown} />
                  ) : picture ? (
                    <OwnPicture address={picture} style={styles.picture} />
                  ) : (
                    <View style={[styles.picture, styles.document]}>
                      <Icon name="file" size={28} />
                    </View>
                  )}
                  <View style={styles.fill}>
                    <TolvText>{file.isSelected ? name : shortened(name, readonly ? 45 : 15)}</TolvText>
                    <TolvText style={theme.text.small}>{FileType.getText(file.typeFile)}</TolvText>
                  </View>
                </Pressable>
                {!readonly && (
                  <IconButton
                    icon="trash-2"
                    label={`Excluir ${name}`}
                    onPress={() => onChange(value.filter((one) => one !== file))}
                  />
                )}
              </View>
            );
          })}
        </Rows>
        {hasRoom && !readonly && <TolvButton look="secondary" title="+ ADICIONAR" onPress={add} />}
      </View>
    </FieldFrame>
  );
}

/**
 * The group can be focused from code because of its `tabIndex`; without `outlineStyle` a browser
 * could draw its focus ring around the whole slot.
 */
const styles = StyleSheet.create({
  group: { gap: theme.space.xs, outlineStyle: 'none' } as object,
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.gap, minHeight: theme.touch },
  title: { ...theme.text.heading, flex: 1 },
  attachment: { paddingVertical: theme.space.s },
  selected: { borderRadius: 24, backgroundColor: '#FFFAE6', paddingLeft: theme.space.m },
  fill: { flex: 1 },
  picture: { width: 50, height: 50, borderRadius: theme.radius.field, backgroundColor: colors.galleryGray },
  document: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.grey },
});
