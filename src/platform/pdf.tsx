import { type Directory, File } from 'expo-file-system';
import { type ReactNode, useEffect } from 'react';
import { passingFolder } from '#/platform/passingFiles';
import { toast } from '#/platform/toast';

type Props = {
  /** The document as a data address. */
  content: string;
  /** The phone has nothing that can show it. */
  onFailed: () => void;
  /** What stands on the screen behind the reader. `open`: this reader opens only by a press. */
  children: (open?: () => void) => ReactNode;
};

/** Shows a PDF in the phone's own reader, over the app. */
export function Pdf({ content, onFailed, children }: Props): ReactNode {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a document opens once
  useEffect(() => {
    let folder: Directory | undefined;
    const show = async () => {
      folder = await passingFolder();
      const file = new File(folder, 'documento.pdf');
      await file.write(content.slice(content.indexOf(',') + 1), { encoding: 'base64' });
      await File.preview(file, { mimeType: 'application/pdf' }).catch((error) => {
        toast('Este celular não tem um leitor de PDF. Instale um e tente de novo.');
        throw error;
      });
    };
    show().catch(onFailed);
    return () => {
      if (folder?.exists) folder.delete();
    };
  }, [content]);
  return children();
}
