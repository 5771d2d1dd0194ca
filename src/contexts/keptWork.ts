import { useEffect, useState } from 'react';
import { RealmHelper } from '#/database/RealmHelper';
import { onAppState } from '#/platform/appState';
import { mayEnd } from '#/platform/mayEnd';
import { on } from '#/utils/events';
import { flowInFront, showOnly } from '#/utils/navigation';
import type { TopRoute } from '#/utils/routesName';

type Values = Record<string, unknown>;
type Way = { name: TopRoute; params: object };
type Work = { at: number; flow: Way; values: Values; record?: unknown };

/** What was left longer ago does not open by itself. */
const AN_HOUR = 3_600_000;

/** What open screens hold and no server has yet. */
const open = new Map<string, unknown>();

/** The same, of a run that the phone has ended, until its screens are there again. */
let left: Work | undefined;
on('sessionEnded', () => {
  left = undefined;
});

/**
 * A state that outlives the app: many phones end it while their camera or another app is in front. The flow that is
 * named is then opened again as it was, so its screens must find all else that they need by themselves.
 */
export function useLastingState<T>(flow: TopRoute, name: string, first: T) {
  const key = `${flow}/${name}`;
  const state = useState<T>(() => (left?.values[key] as T | undefined) ?? first);
  const [value] = state;
  useEffect(() => {
    delete left?.values[key];
    open.set(key, value);
    return () => void open.delete(key);
  }, [key, value]);
  return state;
}

type LastingRecord<T> = {
  /** The record as text can hold it; nothing while there is none. */
  hold: () => T | undefined;
  /** Gets it back, just before its flow is opened again. */
  goOn: (held: T) => void;
};

const records = new Map<TopRoute, LastingRecord<any>>();

/** For a flow whose screens share a record outside of them, which outlives the app as a whole. */
export function lastingRecord<T>(flow: TopRoute, record: LastingRecord<T>) {
  records.set(flow, record);
  handBack();
}

/** The flow's module may be loaded before or after what was left of it. */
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
    return () => {
      wayBack = undefined;
    };
  }, [way]);
}

/** What the flow in front holds, or else what nobody has come back to yet. */
function present(): Work | undefined {
  const flow = flowInFront();
  const record = flow && records.get(flow.name)?.hold();
  if (wayBack && !record) return { at: Date.now(), flow: wayBack, values: {} };
  const all = [...Object.entries(left?.values ?? {}), ...open];
  const values = all.filter(([key]) => key.startsWith(`${flow?.name}/`));
  if (flow && (record || values.length))
    return { at: Date.now(), flow, values: Object.fromEntries(values), record };
  return left?.record || Object.keys(left?.values ?? {}).length ? left : undefined;
}

/** Android makes all screens anew while the app runs on, and what they hold goes on. */
let areRemade = false;

/** For what has to be ended once a flow was left. */
export function useFlowEnd(end: () => void) {
  useEffect(() => () => void (areRemade || end()), [end]);
}

/** What a chosen file holds lies on the phone already, at its address. */
const withoutContent = (name: string, value: unknown) => (name === 'base64' ? '' : value);

/** Stores the work each time the app leaves the front. Gives how to stop. */
export function keepWork() {
  if (!mayEnd) return;
  areRemade = false;
  let work: string | null = null;
  const stop = onAppState((active) => {
    if (!active) work = JSON.stringify(present(), withoutContent) ?? null;
    RealmHelper.keepWork(active ? null : work);
  });
  return () => {
    stop();
    areRemade = true;
    // The old screens have heard that the app is in front again.
    RealmHelper.keepWork(work);
  };
}

async function readKept(): Promise<Work | undefined> {
  const kept = mayEnd && (await RealmHelper.getWork());
  if (!kept) return;
  // Once: a screen that ends the app must not do so at every start.
  await RealmHelper.keepWork(null);
  return JSON.parse(kept);
}

/** Goes on where the phone has ended the app. */
export async function resumeWork() {
  left = await readKept();
  if (!left) return;
  const { at, flow } = left;
  if (Date.now() - at >= AN_HOUR) return void delete left.record;
  handBack();
  showOnly(flow.name, flow.params);
}
