import { getNetworkStateAsync } from 'expo-network';

/** Whether the device has a connection. One that does not say so in a second counts as connected. */
export const isConnected = (): Promise<boolean> =>
  Promise.race([
    getNetworkStateAsync().then(
      ({ isConnected }) => isConnected !== false,
      () => true,
    ),
    new Promise<boolean>((resolve) => setTimeout(resolve, 1000, true)),
  ]);
