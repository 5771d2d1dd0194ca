import { type ComponentType, use } from 'react';
import { emit } from '#/utils/events';

type Load<Name extends string = string> = () => Promise<Record<Name, ComponentType<any>>>;

/** What a row of a route table shows. Without `load` it is there as soon as the table is. */
type Screen = ComponentType<any> & { load?: Load };

/**
 * A route table: a row for each name. One that this build leaves out is undefined. No road leads to `ExtendCredential`,
 * `acceptTerms`, `examMoreInfo`, `showVideo`, and the `eventFilter` of tickets and the `filter` of courses: that is meant.
 */
export type Routes<Name extends string = string> = Record<Name, Screen | undefined>;

export const rowsOf = (routes: Routes) =>
  Object.entries(routes).flatMap(([name, component]) => (component ? [{ name, component }] : []));

/** Long enough for the failure to be shown. */
const FORGOTTEN = 1000;

/**
 * A screen that is loaded when it is first drawn, or before by `load`: what a module exports by this name. One that
 * could not be loaded, as happens in a browser without a connection, is asked for again when it is opened again.
 */
export function screen<Name extends string = 'default'>(load: Load<Name>, name = 'default' as Name) {
  let loading: ReturnType<typeof load> | undefined;
  const loaded = () => {
    if (loading) return loading;
    const module = load();
    module.then(
      // React draws what says of itself that it is there. It would wait for any other promise, under a spinner
      // that it keeps for at least 300 ms.
      (value) => Object.assign(module, { status: 'fulfilled', value }),
      () =>
        setTimeout(() => {
          loading = undefined;
        }, FORGOTTEN),
    );
    loading = module;
    return module;
  };
  // biome-ignore lint/correctness/noComponentHookFactories: made once for each row of the route tables
  const Screen = (props: object) => {
    const module = loaded();
    module.catch(() => emit('notLoaded'));
    const Component: ComponentType<any> = use(module)[name];
    return <Component {...props} />;
  };
  return Object.assign(Screen, { load: loaded });
}
