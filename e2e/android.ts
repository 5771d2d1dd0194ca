import { randomFillSync } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { DatabaseSync, type StatementSync } from 'node:sqlite';
import { createContext, runInContext } from 'node:vm';
import { expect, onTestFinished, vi } from 'vitest';
import { createSandbox } from '../sandbox/app.ts';
import { PASSWORD } from '../sandbox/people.ts';
import type { Rule } from '../sandbox/rules.ts';
import { androidFiles } from './androidFiles.ts';

/** A view that the app asks the phone to draw. */
type View = { kind: string; props: any; handle: unknown; children: View[] };

/** A native module. It takes every call; most have nothing to answer. */
const native = (answers: object = {}): any =>
  new Proxy({ getConstants: () => ({}), ...answers } as Record<string, unknown>, {
    get: (given, name: string) => given[name] ?? function none() {},
  });
const constants = (values: object) => ({ getConstants: () => values });

const URGENT = 1;
const frame = { x: 0, y: 0, width: 390, height: 844 };
const pixels = { width: 390, height: 844, scale: 1, fontScale: 1 };

/**
 * An Android phone that runs the app's bundle: React Native's own code and the libraries of a phone, on a
 * stand-in for what lies below them. It shows what only a browser forgives.
 */
export function androidPhone() {
  const sandbox = createSandbox();
  const database = new DatabaseSync(':memory:');
  const keys = new Map<string, string>();
  const settings = new Map<string, string>();
  const blobs: Uint8Array[] = [];
  const phone = {
    online: true,
    /** The app ends as soon as another one is in front. */
    isShortOfMemory: false,
    timesLeft: 0,
    /** By their addresses; a folder has no content. */
    files: new Map<string, Buffer<ArrayBuffer> | null>(),
    /** What the phone itself has shown: short messages, and the titles of alerts. */
    told: [] as string[],
    /** Which kinds of address another app opens, and what was opened. */
    opens: ['https:'],
    opened: [] as string[],
    /** What the app has told the pages inside it. */
    scripts: [] as string[],
    problems: [] as string[],
  };

  let app: any;
  /** Callbacks of the app that native code calls. */
  const callable = new Map<string, () => any>();
  /** The activity's own, which Android may make anew. */
  let root = 1;
  let drawn: View[] = [];
  let tell: (handle: unknown, event: string, payload: object) => void;
  let priority = 0;
  /** Touches are handled at the highest priority, as on a phone. */
  const tellAtOnce: typeof tell = (...event) => {
    priority = URGENT;
    tell(...event);
    priority = 0;
  };

  /** Errors that the app did not catch: on a phone they would close it. */
  const safely = (act: () => unknown) => {
    try {
      act();
    } catch (error) {
      phone.problems.push(String((error as Error).stack ?? error));
    }
  };
  /** How often the app was started. Timers and calls of an earlier start are ignored. */
  let run = 0;
  onTestFinished(() => {
    run += 1;
  });
  const inThisRun = (act: (...values: any[]) => unknown, values: unknown[] = []) => {
    const own = run;
    return () => own === run && safely(() => act(...values));
  };
  const later = (act: (...values: any[]) => unknown, after?: number, ...values: unknown[]) =>
    Number(setTimeout(inThisRun(act, values), after));

  const copy = (view: View, children = view.children, props = {}): View => ({
    ...view,
    props: { ...view.props, ...props },
    children: [...children],
  });
  const views = native({
    createNode: (_tag: number, kind: string, _root: number, props: any, handle: unknown) => {
      if (props?.onLayout) later(() => tell(handle, 'topLayout', { layout: frame }));
      return { kind, props: props ?? {}, handle, children: [] };
    },
    cloneNode: (view: View) => copy(view),
    cloneNodeWithNewProps: (view: View, props: object) => copy(view, undefined, props),
    cloneNodeWithNewChildren: (view: View, children: View[] = []) => copy(view, children),
    cloneNodeWithNewChildrenAndProps: (view: View, props: object) => copy(view, [], props),
    unstable_DiscreteEventPriority: URGENT,
    unstable_getCurrentEventPriority: () => priority,
    appendChild: (view: View, child: View) => {
      view.children.push(child);
      if (child.kind === 'RCTRawText' && !view.kind.endsWith('Text'))
        phone.problems.push(`Outside a <Text>, where no phone shows it: ${child.props.text}`);
    },
    createChildSet: () => [],
    appendChildToSet: (set: View[], child: View) => set.push(child),
    completeRoot: (of: number, set: View[]) => {
      if (of === root) drawn = set;
    },
    dispatchCommand: (_view: View, name: string, [script]: [string]) => {
      if (name === 'injectJavaScript') phone.scripts.push(script);
    },
    registerEventHandler: (handler: typeof tell) => {
      tell = handler;
    },
  });

  const modules: Record<string, object | null> = {
    NativeAnimatedTurboModule: null,
    AppState: constants({ initialAppState: 'active' }),
    DeviceEventManager: { invokeDefaultBackPressHandler: () => (phone.timesLeft += 1) },
    DialogManagerAndroid: { showAlert: ({ title }: { title: string }) => phone.told.push(title) },
    DeviceInfo: constants({ Dimensions: { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels } }),
    ExceptionsManager: { reportException: ({ message }: Error) => phone.problems.push(message) },
    FileReaderModule: {
      readAsDataURL: async ({ blobId, type }: { blobId: number; type: string }) =>
        `data:${type};base64,${Buffer.from(blobs[blobId]!).toString('base64')}`,
    },
    ImageLoader: { getSize: async () => ({ width: 400, height: 300 }) },
    IntentAndroid: {
      getInitialURL: async () => null,
      openURL: async (address: string) => {
        if (!phone.opens.includes(new URL(address).protocol)) throw new Error('No Activity found');
        phone.opened.push(address);
      },
    },
    NativeIdleCallbacksCxx: { requestIdleCallback: later },
    NativeMicrotasksCxx: { queueMicrotask: (act: () => void) => queueMicrotask(inThisRun(act)) },
    NativePerformanceCxx: { now: () => performance.now() },
    PlatformConstants: constants({ reactNativeVersion: {} }),
    PlatformLocalStorage: {
      multiGet: (names: string[], done: (...result: unknown[]) => void) =>
        later(
          done,
          0,
          null,
          names.map((name) => [name, settings.get(name) ?? null]),
        ),
      multiSet: (pairs: [string, string][], done: () => void) => {
        for (const [name, value] of pairs) settings.set(name, value);
        later(done);
      },
      multiRemove: (names: string[], done: () => void) => {
        for (const name of names) settings.delete(name);
        later(done);
      },
    },
    RNCSafeAreaContext: constants({
      initialWindowMetrics: { frame, insets: { top: 24, right: 0, bottom: 48, left: 0 } },
    }),
    ToastAndroid: { show: (text: string) => phone.told.push(text) },
    SourceCode: constants({ scriptURL: 'file:///index.android.bundle' }),
  };

  const tellState = (app_state: string) =>
    app.__rctDeviceEventEmitter.emit('appStateDidChange', { app_state });

  async function answerTo(request: Request) {
    if (!phone.online) throw new Error('Unable to resolve host');
    const own = run;
    try {
      return await sandbox.handle(request);
    } finally {
      // The start that asked has ended.
      if (own !== run) await new Promise(() => {});
    }
  }

  const files = androidFiles({
    files: phone.files,
    send: answerTo,
    visit: () => {
      tellState('background');
      if (!phone.isShortOfMemory) tellState('active');
      return !phone.isShortOfMemory;
    },
  });

  /** The modules whose classes the app's side extends. */
  const libraries = (Shared: new () => object): Record<string, object> => ({
    ...files(Shared),
    ExpoApplication: { nativeApplicationVersion: '1.0.0' },
    ExpoCrypto: { getRandomValues: randomFillSync },
    ExpoFetchModule: {
      unstable_createBlobData: async (bytes: Uint8Array) => blobs.push(bytes) - 1,
      NativeResponse: class extends Shared {
        answer?: Response;
        get status() {
          return this.answer!.status;
        }
        get _rawHeaders() {
          return [...this.answer!.headers];
        }
        text() {
          return this.answer!.text();
        }
        async arrayBuffer() {
          return new app.Uint8Array(Buffer.from(await this.answer!.arrayBuffer())).buffer;
        }
      },
      NativeRequest: function NativeRequest(response: { answer: Response }) {
        return {
          cancel() {},
          async start(address: string, init: RequestInit, body: Uint8Array<ArrayBuffer> | null) {
            response.answer = await answerTo(
              new Request(address, { ...init, body: body && Buffer.from(body) }),
            );
          },
        };
      },
    },
    ExpoNetwork: { getNetworkStateAsync: async () => ({ isConnected: phone.online }) },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (name: string) => keys.get(name) ?? null,
      setValueWithKeyAsync: async (value: string, name: string) => void keys.set(name, value),
    },
    ExpoSQLite: native({
      defaultDatabaseDirectory: '/data',
      NativeDatabase: class extends Shared {
        async initAsync() {}
        async execAsync(source: string) {
          database.exec(source);
        }
        async prepareAsync(made: { statement: StatementSync }, source: string) {
          made.statement = database.prepare(source);
        }
      },
      NativeStatement: class extends Shared {
        statement!: StatementSync;
        rows: unknown[][] = [];
        async runAsync(_database: object, values: Record<string, string>) {
          this.rows = this.statement.all(...Object.values(values)).map((row) => Object.values(row));
          return { firstRowValues: this.rows.shift() ?? [] };
        }
        async getAllAsync() {
          return this.rows;
        }
        async getColumnNamesAsync() {
          return this.statement.columns().map(({ name }) => name);
        }
        async finalizeAsync() {}
      },
    }),
  });

  /** Starts the app anew, with what earlier starts have stored. */
  function start() {
    run += 1;
    drawn = [];
    const context = createContext({});
    app = runInContext('globalThis', context);
    Object.assign(app, {
      global: app,
      setTimeout: later,
      setImmediate: later,
      requestAnimationFrame: later,
      cancelAnimationFrame: clearTimeout,
      clearTimeout,
      setInterval: (act: () => unknown, every: number) => Number(setInterval(inThisRun(act), every)),
      clearInterval,
      TextEncoder,
      TextDecoder,
      atob,
      btoa,
      HermesInternal: native({ hasPromise: () => true }),
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, module: () => object) => callable.set(name, module),
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => [],
      __nativeComponentRegistry__hasComponent: () => true,
      nativeLoggingHook() {},
      nativeFabricUIManager: views,
      nativeModuleProxy: {},
      __turboModuleProxy: (name: string) =>
        name in modules ? modules[name] && native(modules[name]) : native(),
    });
    runInContext(
      `class Shared { addListener() { return { remove() {} } } removeListener() {} removeAllListeners() {} }
      globalThis.expo = { EventEmitter: Shared, SharedObject: Shared, SharedRef: Shared, NativeModule: Shared }`,
      context,
    );
    const given = libraries(app.expo.SharedObject);
    app.expo.modules = new Proxy(given, { get: (_, name: string) => given[name] ?? native() });
    const folder = 'dist/phone/_expo/static/js/android';
    runInContext(readFileSync(`${folder}/${readdirSync(folder)[0]}`, 'utf8'), context);
    draw();
  }
  const draw = () => app.RN$AppRegistry.runApplication('main', { rootTag: root, fabric: true });

  /** Android makes the activity anew, as for a larger display, while what runs in the app goes on. */
  function remake() {
    tellState('background');
    app.RN$stopSurface(root);
    root += 10;
    drawn = [];
    draw();
    tellState('active');
  }

  const words = ({ props, children }: View): string =>
    props.display === 'none' ? '' : (props.text ?? children.map(words).join(''));
  const all = (view: View): View[] =>
    view.props.display === 'none' ? [] : [view, ...view.children.flatMap(all)];
  /** The last match on the screen in front; while a dialog is open, only in that. */
  const find = (fits: (view: View) => boolean, group?: RegExp) =>
    vi.waitFor(
      () => {
        const views = drawn.flatMap(all);
        const dialog = views.findLast(({ kind }) => kind === 'ModalHostView');
        const front = views.findLastIndex(({ kind }) => kind === 'RNSScreen');
        const seen = dialog ? all(dialog) : views.slice(front + 1);
        const place = group && seen.findLast(({ props }) => group.test(props.accessibilityLabel));
        const found = (place ? all(place) : seen).findLast(fits);
        if (!found) {
          const { told, problems } = phone;
          throw new Error(`Not among: ${[...drawn.map(words), ...told, ...problems].join('\n')}`);
        }
        return found;
      },
      { timeout: 10_000 },
    );

  const rows = (table: string) => database.prepare(`SELECT * FROM ${table}`).all().length;
  async function control(method: string, path: string, body?: object) {
    const address = `http://sandbox/_sandbox/${path}`;
    const answer = await sandbox.handle(new Request(address, { method, body: JSON.stringify(body) }));
    return answer.status === 204 ? undefined : answer.json();
  }

  const sees = (text: string) => find((view) => view.kind === 'RCTRawText' && view.props.text.includes(text));

  let taps = 0;
  async function tap(name: string | RegExp, group?: RegExp) {
    const fits = (label: string) => (typeof name === 'string' ? label === name : name.test(label));
    const { handle } = await find(
      (view) => view.props.onClick && fits(view.props.accessibilityLabel ?? words(view)),
      group,
    );
    // Each tap has another place: two in one place would count as a double tap.
    taps += 1;
    const touch = { identifier: 0, timestamp: Date.now(), pageX: 0, pageY: 100 * taps };
    tellAtOnce(handle, 'topTouchStart', { touches: [touch], changedTouches: [touch] });
    tellAtOnce(handle, 'topTouchEnd', { touches: [], changedTouches: [touch] });
  }

  async function type(label: string, text: string) {
    const { handle } = await find(
      ({ kind, props }) => kind === 'AndroidTextInput' && props.accessibilityLabel === label,
    );
    tellAtOnce(handle, 'topChange', { text, eventCount: 1 });
  }

  return Object.assign(phone, {
    start,
    remake,
    sees,
    tap,
    type,
    back: () => app.__rctDeviceEventEmitter.emit('hardwareBackPress'),

    /** The keyboard opens, and stays open from one screen to the next. */
    openKeyboard: (height: number) =>
      app.__rctDeviceEventEmitter.emit('keyboardDidShow', {
        endCoordinates: { screenX: 0, screenY: frame.height - height, width: frame.width, height },
      }),
    /** Whether the screen keeps this much room free at its lower end. */
    leavesFree: (height: number) => find(({ props }) => props.paddingBottom === height),

    async logIn(credencial: string) {
      start();
      await tap('Começar');
      await tap('Credencial');
      await type('Digite o número da credencial, sem o dígito', credencial);
      await tap('Continuar');
      await type('Senha', PASSWORD);
      await tap('Continuar');
      // A dialog may lie over the greeting already.
      await vi.waitFor(() => expect(drawn.map(words).join()).toContain('Olá, '), { timeout: 10_000 });
    },

    /** Touches a seat on the seat map, which is an embedded page. */
    async touchSeat(seat: string) {
      const { handle } = await find(({ kind }) => kind === 'RNCWebView');
      // The map is touched some time after the last tap, or it would be the second half of a double tap.
      await new Promise((resolve) => setTimeout(resolve, 600));
      tellAtOnce(handle, 'topMessage', { data: seat });
      await vi.waitFor(() => expect(phone.scripts.at(-1)).toMatch(new RegExp(`selecionado.*${seat}`)));
    },

    /** A page inside the app goes to another address. */
    async leavePage(url: string) {
      const { messagingModuleName } = (await find(({ kind }) => kind === 'RNCWebView')).props;
      const event = { messagingModuleName, nativeEvent: { url, lockIdentifier: 1 } };
      callable.get('RNCWebViewMessagingModule')!().onShouldStartLoadWithRequest(event);
    },

    /** The phone ends the app while another one is in front; then the person opens it again. */
    async comeBack(meanwhile: () => unknown = () => {}) {
      const work = () => database.prepare('SELECT * FROM Work').all();
      const before = work();
      tellState('background');
      await vi.waitFor(() => {
        expect(work()).toHaveLength(1);
        expect(work()).not.toEqual(before);
      });
      await meanwhile();
      start();
    },

    rows,
    /** Whoever waits in a queue is next. */
    callNext() {
      const { courses, diningHall, ticketOffice } = sandbox.state;
      for (const place of [...courses.queue, ...diningHall.queue, ...ticketOffice.queue])
        place.since -= 60_000;
    },
    /** Empties the queues of courses and tickets, as if every place had been lost. */
    forgetQueues() {
      sandbox.state.courses.queue = [];
      sandbox.state.ticketOffice.queue = [];
    },
    /** The next matching requests get this answer. */
    answer: (rule: Rule) => control('POST', 'rules', rule),
    async requests(method: string, path: RegExp) {
      const all: { method: string; path: string; body: any }[] = await control('GET', 'requests');
      return all.filter((one) => one.method === method && path.test(one.path));
    },
  });
}
