import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import { useStore } from "../../platform/store";
import { CalmButton } from "../../ui/CalmButton";
import { glowHalo, homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { homeSoftShadow } from "../../ui/shadows";
import { Text } from "../../ui/text";
import { type Attempt, BUSY_LABELS, type Login } from "./login";
import { loginSans } from "./login-look";

interface LoginActionProps {
  label: string;
  accessibilityLabel?: string;
  tone: "dark" | "quiet" | "outline";
  disabled?: boolean;
  /** Shows a wheel in place of the icon. */
  busy?: boolean;
  icon?: ReactNode;
  onPress: () => void;
}

export function LoginAction({
  label,
  accessibilityLabel = label,
  tone,
  disabled = false,
  busy = false,
  icon,
  onPress,
}: LoginActionProps) {
  const color = tone === "dark" ? homeOnGlow.plate : homeOnGlow.ink;
  return (
    <CalmButton
      aria-label={accessibilityLabel}
      aria-busy={busy}
      disabled={disabled}
      onPress={onPress}
      style={[styles.action, styles[tone], disabled && styles.disabled]}
    >
      {busy ? <ActivityIndicator aria-hidden size="small" color={color} /> : icon}
      <Text style={[styles.label, { color }, tone === "outline" && glowHalo]}>{label}</Text>
    </CalmButton>
  );
}

interface AttemptActionProps
  extends Pick<LoginActionProps, "label" | "tone" | "disabled" | "icon" | "onPress"> {
  login: Login;
  starts: Attempt;
}

/** A button that starts an attempt, and says so while it runs. */
export function AttemptAction({ login, starts, label, disabled, ...props }: AttemptActionProps) {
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
  action: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 10,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 999,
  },
  dark: { backgroundColor: homeOnGlow.ink, borderColor: homeOnGlow.ink, ...homeSoftShadow },
  quiet: { backgroundColor: homeGlowCardPlate, borderColor: homeOnGlow.line, ...homeSoftShadow },
  outline: { borderColor: homeOnGlow.ink },
  disabled: { opacity: 0.7 },
  label: { ...loginSans("600"), flexShrink: 1, fontSize: 16, textAlign: "center" },
});
