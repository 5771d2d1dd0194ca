/** The root stack's handle, as far as code outside the screens uses it. */
export type NavigationHandle = {
  navigate: (name: string, params?: object) => void;
  reset: (state: { index: number; routes: { name: string; params?: object }[] }) => void;
};

/**
 * One-shot flags and handles that screens hand each other. Nothing tells of a change: a reader looks
 * when it opens or gains focus. Gone when the app ends.
 */
export const global = {
  navigation: null as NavigationHandle | null,
  setVisibleGlobalLoading: null as ((visible: boolean) => void) | null,
  /** The next request flow that opens looks up the open order first. */
  validateRouteRenewCredential: true,
  hasNavigateToMySchedules: false,
  hasNavigateToDermatologicalExam: false,
  hasNavigateToAllPayments: false,
  valueObservation: '',
  pollingLoadSeatMap: false,
  poolSchedule: null as object | null,
  needRefreshMyTickets: false,
  needRefreshMySchedules: false,
  isFirstAccess: false,
  hasAnotherDeviceLogin: false,
  deviceName: '',
  accessDate: '',
};

const initial = { ...global };

/** Back to the first values, but for the handles of what is mounted. */
export function resetGlobal() {
  const { navigation, setVisibleGlobalLoading } = global;
  Object.assign(global, initial, { navigation, setVisibleGlobalLoading });
}
