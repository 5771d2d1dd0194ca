const cache = 'file:///cache';

type Phone = {
  /** By their addresses; a folder has no content. */
  files: Map<string, Buffer<ArrayBuffer> | null>;
  send: (request: Request) => Promise<Response>;
  /** Another app opens in front of this one. Gives false when the phone ends this one meanwhile. */
  visit: () => boolean;
};

/** The files of a phone, with the libraries that choose, photograph, cut and send them. */
export function androidFiles({ files, send, visit }: Phone) {
  /** Each library writes its files into a folder of its own. */
  const made = (library: string, name: string, mimeType: string) => {
    const uri = `${cache}/${library}/${name}`;
    const content = Buffer.from(name);
    files.set(`${cache}/${library}`, null).set(uri, content);
    return { canceled: false, assets: [{ uri, name, mimeType, base64: content.toString('base64') }] };
  };

  const never = new Promise<never>(() => {});
  /** If the phone ends the app while the camera is open, the photo stays in the picker's folder. */
  const takePhoto = async () => {
    const photo = made('ImagePicker', 'foto.jpg', 'image/jpeg');
    return visit() ? photo : never;
  };
  /** If the phone ends the app meanwhile, it never gets the chosen file. */
  const choose = async (...file: Parameters<typeof made>) => (visit() ? made(...file) : never);

  const image = {
    crop: () => image,
    resize: () => image,
    renderAsync: async () => image,
    saveAsync: async () => made('ImageManipulator', 'corte.jpg', 'image/jpeg').assets[0],
  };

  return (Shared: new () => object): Record<string, object> => {
    /** A file or a folder. */
    class Entry extends Shared {
      uri: string;
      constructor(uri: string) {
        super();
        this.uri = uri.replace(/\/$/, '');
      }
      validatePath() {
        // As Java does, which opens them.
        if (/[[\]|^]/.test(this.uri)) throw new Error(`Illegal character in path: ${this.uri}`);
      }
      get exists() {
        return files.has(this.uri);
      }
      get size() {
        return files.get(this.uri)?.length ?? 0;
      }
      get modificationTime() {
        return [...files.keys()].indexOf(this.uri);
      }
      listAsRecords() {
        const inside = [...files].filter(([uri]) => uri.startsWith(`${this.uri}/`));
        return inside.map(([uri, content]) => ({ uri, isDirectory: !content }));
      }
      create() {
        files.set(this.uri, null);
      }
      delete() {
        if (!this.exists) throw new Error(`${this.uri} does not exist`);
        for (const uri of files.keys()) if (`${uri}/`.startsWith(`${this.uri}/`)) files.delete(uri);
      }
      async write(content: string, { encoding }: { encoding: 'base64' }) {
        files.set(this.uri, Buffer.from(content, encoding));
      }
      async copy({ uri }: Entry) {
        files.set(uri, files.get(this.uri)!);
      }
    }

    class Upload extends Shared {
      async start(address: string, { uri }: Entry, { fieldName, mimeType, headers }: any) {
        const body = new FormData();
        const name = uri.split('/').at(-1)!;
        body.append(fieldName, new File([files.get(uri)!], name, { type: mimeType }));
        const answer = await send(new Request(address, { method: 'POST', headers, body }));
        return { status: answer.status, body: await answer.text() };
      }
    }

    return {
      FileSystem: {
        cacheDirectory: cache,
        FileSystemFile: Entry,
        FileSystemDirectory: Entry,
        FileSystemUploadTask: Upload,
        FileSystemDownloadTask: Shared,
        FileSystemWatcher: Shared,
      },
      ExpoDocumentPicker: {
        getDocumentAsync: async () => {
          const { assets } = await choose('DocumentPicker', 'a1b2c3.pdf', 'application/pdf');
          return { assets: [{ ...assets[0], name: 'laudo[1].pdf' }] };
        },
      },
      ExpoImageManipulator: { manipulate: () => image },
      ExponentImagePicker: {
        launchCameraAsync: takePhoto,
        launchImageLibraryAsync: () => choose('ImagePicker', 'foto.jpg', 'image/jpeg'),
        // The picker keeps one only when an app goes in peace.
        getPendingResultAsync: async () => null,
      },
    };
  };
}
