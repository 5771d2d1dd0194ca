import { type ComponentType, lazy } from 'react';

type Load = () => Promise<{ default: ComponentType<any> }>;

/** A screen that is loaded when it is first drawn, or before by `load`. */
export const screen = (load: Load) => Object.assign(lazy(load), { load });

export type Route = [name: string, component: ReturnType<typeof screen>];

/** Features to come lead to one plain page that says so. */
export const soon = screen(() => import('#/screens/Soon/Soon'));
