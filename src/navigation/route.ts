import { type ComponentType, lazy } from 'react';

export type Route = [name: string, component: ComponentType<any>];

/** A screen that is loaded when it is first opened. */
export const screen = (load: () => Promise<{ default: ComponentType<any> }>) => lazy(load);

/** Features to come lead to one plain page that says so. */
export const soon = screen(() => import('#/screens/Soon/Soon'));
