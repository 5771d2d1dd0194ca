/*
 * Reports uncaught errors and shows the app's root. Splash stays mounted until it calls onOpen;
 * the start it decides before that mounts Main in a hidden Activity, which opening makes visible.
 * Fatal errors also emit an event after the report.
 */
import { StatusBar } from 'expo-status-bar';
import { Activity, lazy, Suspense, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { onUncaught } from '#/platform/uncaught';
import { Opening } from '#/screens/Splash/Opening';
import Splash from '#/screens/Splash/Splash';
import { Unloaded } from '#/screens/Splash/Unloaded';
import { reportCrash } from '#/services/crashReporter';
import { emit } from '#/utils/events';

onUncaught((error, isFatal) => {
  reportCrash(error);
  if (isFatal) emit('crashed');
});

/**
 * React calls this both as the initial state and as the updater on retry. Each call makes a new
 * lazy component, because one whose import failed keeps its error.
 */
const loadMain = () => lazy(() => import('#/navigation/Main'));

/** The opening picture shows at once. Behind it the first screen is loaded and drawn, but does nothing yet. */
export function App() {
  const [start, setStart] = useState('');
  const [open, setOpen] = useState(false);
  const [Main, setMain] = useState(loadMain);

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <StatusBar style="dark" />
      {start && (
        <Activity mode={open ? 'visible' : 'hidden'}>
          <Unloaded retry={() => setMain(loadMain)}>
            <Suspense fallback={<Opening />}>
              <Main start={start} />
            </Suspense>
          </Unloaded>
        </Activity>
      )}
      {!open && <Splash onDecided={setStart} onOpen={() => setOpen(true)} />}
    </SafeAreaProvider>
  );
}
