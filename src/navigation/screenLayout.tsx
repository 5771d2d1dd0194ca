import { CommonActions, useNavigation } from '@react-navigation/native';
import { Component, type ReactNode, Suspense } from 'react';
import { Loading } from '#/components/Loading';
import { ScreenApology } from '#/components/ScreenApology';
import { whereToStart } from '#/screens/Splash/start';
import { reportCrash } from '#/services/crashReporter';

class Boundary extends Component<{ children: ReactNode; goHome: () => void }> {
  state = { failed: false };
  static getDerivedStateFromError() {
    return { failed: true };
  }
  componentDidCatch(error: Error) {
    reportCrash(error);
  }
  render() {
    if (!this.state.failed) return this.props.children;
    return <ScreenApology retry={() => this.setState({ failed: false })} goHome={this.props.goHome} />;
  }
}

/** Around every screen: it is loaded when first opened, and one that fails to draw offers a way home. */
export function screenLayout({ children }: { children: ReactNode }) {
  return <Layout>{children}</Layout>;
}

function Layout({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const goHome = async () =>
    navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: await whereToStart() }] }));
  return (
    <Boundary goHome={goHome}>
      <Suspense fallback={<Loading />}>{children}</Suspense>
    </Boundary>
  );
}
