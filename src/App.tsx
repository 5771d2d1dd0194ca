import { StatusBar } from 'expo-status-bar';
import { Activity, lazy, Suspense, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Opening } from '#/screens/Splash/Opening';
import Splash from '#/screens/Splash/Splash';

const Main = lazy(() => import('#/navigation/Main'));

/** The opening picture shows at once. Behind it the first screen is loaded and drawn, but does nothing yet. */
export function App() {
  const [start, setStart] = useState('');
  const [open, setOpen] = useState(false);

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <StatusBar style="dark" />
      {start && (
        <Activity mode={open ? 'visible' : 'hidden'}>
          <Suspense fallback={<Opening />}>
            <Main start={start} />
          </Suspense>
        </Activity>
      )}
      {!open && <Splash onDecided={setStart} onOpen={() => setOpen(true)} />}
    </SafeAreaProvider>
  );
}
