import { Component, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { reportCrash } from "../platform/app-life/crash-reports";
import { GlowButton } from "../ui/glow/GlowButton";
import { glowLook, glowText } from "../ui/glow/glow-look";
import { PageTitle } from "../ui/PageTitle";
import { Text } from "../ui/text";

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
      <View style={styles.page}>
        <View style={glowLook.card}>
          <PageTitle style={glowText.headline}>This screen failed</PageTitle>
          <Text style={glowText.lede}>
            Something went wrong in it. The rest of the app goes on.
          </Text>
          <GlowButton
            large
            tone="bright"
            label={onLeave ? "Back" : "Try again"}
            onPress={onLeave ?? (() => this.setState({ hasFailed: false }))}
          />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: "center", padding: 16 } });
