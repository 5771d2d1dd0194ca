import { Component, type ReactNode } from 'react';
import { reportCrash } from '#/services/crashReporter';

type Props = { children: ReactNode; instead: (retry: () => void) => ReactNode };

/** What can't be drawn is reported and replaced, and everything around it goes on. */
export class Boundary extends Component<Props> {
  state = { failed: false };
  static getDerivedStateFromError() {
    return { failed: true };
  }
  componentDidCatch(error: Error) {
    reportCrash(error);
  }
  render() {
    const { children, instead } = this.props;
    return this.state.failed ? instead(() => this.setState({ failed: false })) : children;
  }
}
