import { Component, type ComponentType, type ReactNode } from "react";

/**
 * Ends the app when a failure reaches its root, as React Native does by itself, but by the way on which
 * crash reports hear of it.
 */
class FatalErrors extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown): void {
    ErrorUtils.getGlobalHandler()(error, true);
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

export const withFatalErrors = (Root: ComponentType): ComponentType =>
  function Guarded(props) {
    return (
      <FatalErrors>
        <Root {...props} />
      </FatalErrors>
    );
  };
