import { Component, type ReactNode } from "react";
import { reportCrash } from "../platform/app-life/crash-reports";
import { PlainPage } from "./PlainPage";

interface ScreenGuardProps {
  /** What is shown: something else gets a chance of its own. */
  shows: unknown;
  /** Leads back to where the screen was opened; without it, the screen can be tried again. */
  onLeave?: () => void;
  children: ReactNode;
}

interface ScreenGuardState {
  shows: unknown;
  hasFailed: boolean;
}

/** Keeps the app going when a screen in it fails. React tells only classes of that. */
export class ScreenGuard extends Component<ScreenGuardProps, ScreenGuardState> {
  override state: ScreenGuardState = { shows: this.props.shows, hasFailed: false };

  static getDerivedStateFromProps({ shows }: ScreenGuardProps, state: ScreenGuardState) {
    return Object.is(shows, state.shows) ? null : { shows, hasFailed: false };
  }

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown): void {
    reportCrash(error);
  }

  override render() {
    const { onLeave, children } = this.props;
    if (!this.state.hasFailed) return children;
    return (
      <PlainPage
        title="This screen failed"
        text="Something went wrong in it. The rest of the app goes on."
        label={onLeave ? "Back" : "Try again"}
        onPress={onLeave ?? (() => this.setState({ hasFailed: false }))}
      />
    );
  }
}
