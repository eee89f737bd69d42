/*
 * The buttons of the login stages. LoginAction only draws what it is told; AttemptAction reads the
 * running attempt from the store and works out the label, the wheel and the lock from it. A button
 * that starts an attempt should use the latter, one that merely changes the stage the former.
 */
import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import { useStore } from "../../platform/store";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { type Attempt, BUSY_LABELS, type Login } from "./login";

interface LoginActionProps {
  label: string;
  accessibilityLabel?: string;
  /** Of the button; a plain one has an edge here. */
  tone: "bright" | "quiet" | "plain";
  disabled?: boolean;
  /** Shows a wheel in place of the icon. */
  busy?: boolean;
  icon?: ReactNode;
  onPress: () => void;
}

/**
 * The spoken label falls back to the visible one, so label has to stay before it in this list.
 */
export function LoginAction({
  label,
  accessibilityLabel = label,
  tone,
  disabled = false,
  busy = false,
  icon,
  onPress,
}: LoginActionProps) {
  // The wheel takes a colour that stands out from the button: plate on a bright one, ink on the
  // others.
  const mark = busy ? (
    <ActivityIndicator
      aria-hidden
      size="small"
      color={tone === "bright" ? homeOnGlow.plate : homeOnGlow.ink}
    />
  ) : (
    icon
  );
  return (
    <GlowButton
      large
      label={label}
      aria-label={accessibilityLabel}
      aria-busy={busy}
      tone={tone}
      icon={mark}
      disabled={disabled}
      onPress={onPress}
      style={[tone === "plain" && styles.edged, disabled && styles.disabled]}
    />
  );
}

/**
 * Leaves out busy and accessibilityLabel, which AttemptAction sets itself.
 */
interface AttemptActionProps
  extends Pick<LoginActionProps, "label" | "tone" | "disabled" | "icon" | "onPress"> {
  login: Login;
  starts: Attempt;
}

/** A button that starts an attempt, and says so while it runs. */
export function AttemptAction({ login, starts, label, disabled, ...props }: AttemptActionProps) {
  // Any attempt locks the button, but only its own changes the label. While busyKey is "google",
  // the button for "password" is disabled and still says "Sign in". The spoken label stays the
  // resting one throughout, with aria-busy telling of the progress.
  const { busyKey } = useStore(login.state);
  const busy = busyKey === starts;
  return (
    <LoginAction
      {...props}
      label={busy ? BUSY_LABELS[starts] : label}
      accessibilityLabel={label}
      busy={busy}
      disabled={disabled || busyKey !== null}
    />
  );
}

const styles = StyleSheet.create({
  edged: { borderColor: homeOnGlow.ink },
  disabled: { opacity: 0.7 },
});
