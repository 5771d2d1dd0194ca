import { useEffect, useState } from 'react';
import { useDialogs } from '#/contexts/dialogs';
import { type FileSet, RealmHelper } from '#/database/RealmHelper';
import { onAppState } from '#/platform/appState';
import { isNewVisit, pageId, renewPageId, showPageId } from '#/platform/pageId';
import { on } from '#/utils/events';
import { flowInFront, screensOver, showAgain } from '#/utils/navigation';
import { routesName, type TopRoute } from '#/utils/routesName';

type Values = Record<string, unknown>;
type Screen = { name: string; params?: object };
type Way = Screen & { name: TopRoute };
/** `over`: the screens of the root stack that lay over the flow, and held something too. */
type Work = { at: number; flow: Way; over?: Screen[]; values: Values; record?: unknown };
/** As it is stored. `tries`: how many starts have opened it already, with nothing stored since. */
type Kept = Work & { tries?: number };

/** Work that is older does not open by itself. */
const AN_HOUR = 3_600_000;

/** What `useLastingState` holds now, by flow and name. */
const open = new Map<string, unknown>();

/** What was stored when the phone ended the app. Each screen takes its part back when it opens. */
let left: Work | undefined;
on('sessionEnded', () => {
  left = undefined;
  asRead = undefined;
});

/** From the moment when what was left has been read until all screens go, as when Android makes them anew. */
let isRunning = false;
let isInFront = true;
let pause: ReturnType<typeof setTimeout> | undefined;

/**
 * Called when something that is held may have changed: it is stored after a second, or at once while another app is in
 * front, as Android stops all timers there.
 */
export function workChanged() {
  clearTimeout(pause);
  if (isInFront) pause = setTimeout(storeWork, 1000);
  else Promise.resolve().then(storeWork);
}

/**
 * Like `useState`, but the value survives when the phone ends the app, as many do while the camera or another app is in
 * front. The next start opens the named flow again, or the named screen over it, so its screens must be able to load
 * everything else anew.
 */
export function useLastingState<T>(flow: TopRoute, name: string, first: T) {
  const key = `${flow}/${name}`;
  const state = useState<T>(() => (left?.values[key] as T | undefined) ?? first);
  const [value] = state;
  useEffect(() => {
    delete left?.values[key];
    open.set(key, value);
    workChanged();
    return () => {
      open.delete(key);
      workChanged();
    };
  }, [key, value]);
  return state;
}

type LastingRecord<T> = {
  /** What it is made of. */
  stores: { subscribe: (listener: () => void) => unknown }[];
  /** The record as text can hold it; nothing while there is none. */
  hold: () => T | undefined;
  /** Called with the stored record, just before the flow is opened again. */
  goOn: (held: T) => void;
};

const records = new Map<TopRoute, LastingRecord<any>>();

/** The same for a record that the screens of a flow share, such as an enrolment. Called once for each flow. */
export function lastingRecord<T>(flow: TopRoute, record: LastingRecord<T>) {
  records.set(flow, record);
  for (const store of record.stores) store.subscribe(workChanged);
  handBack();
}

/** Called twice, as either the flow's module or the stored work may be loaded first. */
function handBack() {
  if (!left?.record) return;
  const { flow, record } = left;
  const lasting = records.get(flow.name);
  if (!lasting) return;
  delete left.record;
  lasting.goOn(record);
}

let wayBack: Way | undefined;

/** For a screen whose flow can't be opened again: the next start leads there instead. */
export function useWayBack(way: Way) {
  useEffect(() => {
    wayBack = way;
    workChanged();
    return () => {
      wayBack = undefined;
      workChanged();
    };
  }, [way]);
}

/** What is to be stored now: the work of the flow in front, else earlier work that was not opened again yet. */
function present(): Work | undefined {
  const { isOpening, ...flow }: Way & { params?: { state?: object }; isOpening?: boolean } =
    flowInFront() ?? { name: routesName.welcome };
  // While its screens are being loaded again, all of it is as it was left.
  const record = records.get(flow.name)?.hold() ?? (isOpening ? left?.record : undefined);
  if (wayBack && !record) return { at: Date.now(), flow: wayBack, values: {} };
  const all = [...Object.entries(left?.values ?? {}), ...open];
  const heldBy = ({ name }: Screen) => all.filter(([key]) => key.startsWith(`${name}/`));
  const over = screensOver().filter(
    (screen) =>
      // Once the access is renewed, it closes with all that lies over it.
      (screen.name === routesName.loginUserPassword && flow.name !== routesName.welcome) ||
      // Whoever only reads there has an empty form.
      heldBy(screen).some(([, value]) => JSON.stringify(value) !== '{}'),
  );
  const isHeld = record || isOpening || heldBy(flow).length > 0;
  if (isHeld || over.some((screen) => heldBy(screen).length)) {
    // A flow that holds nothing can't be opened again in the middle.
    const below = isHeld || !flow.params?.state ? flow : { name: routesName.homePage };
    return { at: Date.now(), flow: below, over, values: Object.fromEntries(all), record };
  }
  if (left?.record) return left;
  // It was opened again, or is too old for that.
  return left && Object.keys(left.values).length ? { ...left, at: 0 } : undefined;
}

/** Calls `end` when the person leaves the flow. */
export function useFlowEnd(end: () => void) {
  useEffect(() => () => void (isRunning && end()), [end]);
}

/** For what shows in the place of a broken screen: two more starts open that, but not again and again. */
export function useNothingStored() {
  useEffect(() => {
    isBroken = true;
    return () => {
      isBroken = false;
    };
  }, []);
}
let isBroken = false;
on('crashed', () => {
  isBroken = true;
  asRead = undefined;
  RealmHelper.keepWork(pageId(), null);
});

/** Whether this page has stored something that may still be there. */
let isStored = false;
/** The files beside it. */
let attached: FileSet | undefined;

/** What this start has read, until it stores something. If a screen could not be loaded, the start does not count. */
let asRead: string | undefined;
on('notLoaded', () => {
  if (asRead) RealmHelper.keepWork(pageId(), asRead, attached);
});

/** Called by itself before what must not be forgotten, whatever happens within that second. */
export function storeWork() {
  clearTimeout(pause);
  pause = undefined;
  if (!isRunning || isBroken) return;
  asRead = undefined;
  const work = present();
  if (!work && !isStored) return;
  // A saved address has an earlier page's id, and somebody else may open it.
  if (!isStored) renewPageId();
  isStored = !!work;
  const files: string[] = [];
  const text = JSON.stringify(work, (name, value) => {
    // A chosen file's content also stands at its address: on the phone's disk, or in a browser in the address itself.
    if (name === 'base64') return '';
    const isFile = typeof value === 'string' && value.startsWith('data:');
    return isFile ? `${FILE}${files.push(value) - 1}` : value;
  });
  const isSame =
    files.length === (attached?.files.length ?? 0) && files.every((file, i) => file === attached!.files[i]);
  if (!isSame) attached = files.length ? { id: String(Math.random()), files } : undefined;
  RealmHelper.keepWork(pageId(), work ? text : null, attached);
  // Somebody else may open the same address: it brings back nothing of a person who was not logged in.
  showPageId(!!work?.at && work.flow.name !== routesName.welcome);
  // On a full phone what was left can't be deleted. It must not come back all the same.
  if (!work) renewPageId();
}

/** Stands before the place of a file among those that are stored beside the work. Nobody can type it. */
const FILE = '\0';

/** Stores the work whenever it has changed, and each time the app leaves the front. Gives how to stop. */
export function keepWork() {
  isInFront = true;
  const stop = onAppState((active) => {
    isInFront = active;
    if (!active) storeWork();
  });
  return () => {
    stop();
    if (pause) storeWork();
    isRunning = false;
  };
}

async function readKept(): Promise<Work | undefined> {
  const kept = await RealmHelper.getWork(pageId());
  isStored = !!kept;
  if (!kept) {
    showPageId(false);
    return;
  }
  const { text } = kept;
  asRead = text;
  attached = kept.attached;
  const { tries = 0, ...work }: Kept = JSON.parse(text, (_, value) =>
    value?.[0] === FILE ? attached?.files[Number(value.slice(1))] : value,
  );
  // Two more starts may open it, as many people reload a page that is slow. No other does: its screen may crash the app.
  const tried = tries < 2 ? JSON.stringify({ ...JSON.parse(text), tries: tries + 1 }) : null;
  await RealmHelper.keepWork(pageId(), tried, attached);
  return work;
}

let comingBack = Promise.resolve(false);
let startedAt = 0;

/** Whether something comes back right now, at the start. */
export const hasComeBack = async () => Date.now() - startedAt < 10_000 && comingBack.catch(() => false);

/** Called at the start: opens what was being filled in when the phone ended the app. */
export function resumeWork() {
  startedAt = Date.now();
  comingBack = openKept();
}

/** Whoever comes from another site may be somebody else, who must not read what was typed in a sign-up. */
function forgetSignUp(work: Work) {
  for (const name of [routesName.newUserRegistration, routesName.registerVisitor]) {
    work.over = work.over?.filter((screen) => screen.name !== name);
    for (const key of Object.keys(work.values)) if (key.startsWith(`${name}/`)) delete work.values[key];
  }
}

async function openKept() {
  left = await readKept();
  isRunning = true;
  // A log-in that a full phone could not store has ended with the app.
  if (left && left.flow.name !== routesName.welcome && !(await RealmHelper.getSession())) left = undefined;
  if (!left) return false;
  if (isNewVisit()) forgetSignUp(left);
  const { at, flow, over } = left;
  delete left.over;
  if (Date.now() - at >= AN_HOUR) {
    delete left.record;
    return false;
  }
  handBack();
  // The home page was in front for a moment, and what it has to say would lead away from here. Without access nothing here
  // goes on: that question stays, unless its answer is what comes back.
  const isAnswered = over?.some(({ name }) => name === routesName.loginUserPassword);
  for (const { content, answer } of useDialogs.getState()) {
    if (!content.isVital || isAnswered) answer('dismiss');
  }
  showAgain(flow, over);
  return true;
}
