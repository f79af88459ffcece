import { Log } from 'app/foundation/log';
import { Component, type ReactNode } from 'react';

type DamageGuardProps = {
  /** What is drawn. Another one, such as the next answer, is tried anew. */
  of?: unknown;
  /** Says that something is there which can't be shown: a gap would look like nothing. */
  instead: (tryAgain: () => void) => ReactNode;
  children: ReactNode;
};

type DamageGuardState = { of?: unknown; hasFailed: boolean };

/** A damaged record of the service takes only its own place away, and not the app. */
export class DamageGuard extends Component<DamageGuardProps, DamageGuardState> {
  state: DamageGuardState = { hasFailed: false };

  static getDerivedStateFromProps({ of }: DamageGuardProps, state: DamageGuardState) {
    return of === state.of ? null : { of, hasFailed: false };
  }

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch(error: unknown) {
    Log.warnOnce(error, { logTag: 'DamageGuard' });
  }

  private tryAgain = () => this.setState({ hasFailed: false });

  render() {
    return this.state.hasFailed ? this.props.instead(this.tryAgain) : this.props.children;
  }
}
