import { type ComponentType, use } from 'react';

type Module = { default: ComponentType<any> };
type Load = () => Promise<Module>;

/** Long enough for the failure to be shown. */
const FORGOTTEN = 1000;

/**
 * A screen that is loaded when it is first drawn, or before by `load`. One that could not be loaded, as happens
 * in a browser without a connection, is asked for again when it is opened again.
 */
export function screen(load: Load): ComponentType<any> & { load: Load } {
  let loading: Promise<Module> | undefined;
  let module: Module | undefined;
  const loaded = () => {
    loading ??= load().then(
      (result) => {
        module = result;
        return result;
      },
      (error) => {
        setTimeout(() => {
          loading = undefined;
        }, FORGOTTEN);
        throw error;
      },
    );
    return loading;
  };
  // biome-ignore lint/correctness/noComponentHookFactories: made once for each row of the route tables
  const Screen = (props: object) => {
    // To wait for what is there already would show a spinner for the 300 ms that React keeps one at least.
    const { default: Component } = module ?? use(loaded());
    return <Component {...props} />;
  };
  return Object.assign(Screen, { load: loaded });
}

export type Route = [name: string, component: ReturnType<typeof screen>];

/** Features to come lead to one plain page that says so. */
export const soon = screen(() => import('#/screens/Soon/Soon'));
