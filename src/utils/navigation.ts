import { type FreeRoute, routesName, type TopRoute } from '#/utils/routesName';

type Params = ReactNavigation.RootParamList;

/** What follows a screen's name: its parameters, unless it can do without. */
export type Needs<Name extends TopRoute> = [Name] extends [FreeRoute]
  ? [params?: Params[Name]]
  : [params: Params[Name]];

/** What code outside the screens uses of the navigation container. */
export type NavigationRoot = {
  dispatch: (action: { type: string; payload: object }) => void;
  resetRoot: (state: { index: number; routes: { name: string; params?: object }[] }) => void;
  getRootState: () => State | undefined;
};

type State = {
  index: number;
  routeNames: string[];
  routes: { key: string; name: string; params?: { state?: State }; state?: State }[];
};

let root: NavigationRoot | null = null;

/** The drawer's screen or flow that is in front, with what `showOnly` needs to open it again. */
export function flowInFront() {
  const drawer = root?.getRootState()?.routes.find(({ name }) => name === routesName.drawerNavigation)?.state;
  const flow = drawer?.routes[drawer.index];
  if (!flow) return;
  const name = flow.name as TopRoute;
  // Until its screens are loaded, its parameters tell which ones it opens with.
  const state = flow.state ?? flow.params?.state;
  if (!state) return { name, params: { ...flow.params, state } };
  const routes = state.routes.map(({ name, params }) => ({ name, params }));
  return { name, params: { state: { index: state.index, routes } }, isOpening: !flow.state };
}

export const connectNavigation = (container: NavigationRoot) => {
  root = container;
};

/** A screen is either in the root stack, or inside the drawer. */
const target = (name: string, params?: object) =>
  root?.getRootState()?.routeNames.includes(name)
    ? { name, params }
    : { name: routesName.drawerNavigation, params: { screen: name, params } };

/** Opens a screen for code outside the screens, wherever the screen lives. One that is open already comes back. */
export const openScreen = <Name extends TopRoute>(name: Name, ...[params]: Needs<Name>) =>
  root?.dispatch({ type: 'NAVIGATE', payload: { ...target(name, params), pop: true } });

const routesOf = () => root?.getRootState()?.routes ?? [];

export const isScreenOpen = (name: TopRoute) => routesOf().some((route) => route.name === name);

/** Leads back to what lies below a screen. */
export function closeScreen(name: TopRoute) {
  const routes = routesOf();
  const at = routes.findIndex((route) => route.name === name);
  if (at > 0) root!.dispatch({ type: 'POP', payload: { count: routes.length - at } });
}

/** The same, with nothing left of what was open. */
export const showOnly = <Name extends TopRoute>(name: Name, ...[params]: Needs<Name>) =>
  showAgain({ name, params });

/** The screens of the root stack that lie over its first one. */
export const screensOver = () =>
  routesOf()
    .slice(1)
    .map(({ key, name, params }) => ({ key, name, params }));

/** Opens a screen with others over it, and nothing else. */
export const showAgain = (first: { name: string; params?: object }, over: { name: string }[] = []) =>
  root?.resetRoot({ index: over.length, routes: [target(first.name, first.params), ...over] });
