import { type ComponentProps, type ReactNode, useState } from "react";
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from "react-native";
import { CalmButton } from "./CalmButton";
import { alpha } from "./look/metrics";
import { Text } from "./text";

export interface LabelButtonProps
  extends Omit<ComponentProps<typeof CalmButton>, "children" | "style"> {
  label: string;
  /** What it started is still running: it takes no presses, and a spinner stands in place of its label. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface DrawnLabelButtonProps extends LabelButtonProps {
  /** How the kits draw it. */
  look: {
    face: StyleProp<ViewStyle>;
    text: StyleProp<TextStyle>;
    /** Of the label, and of the spinner unless that has its own. */
    ink: string;
    spinner?: string;
    /** Its opacity while it takes no presses. */
    resting?: number;
  };
  /** Marks before and after the label. */
  before?: ReactNode;
  after?: ReactNode;
}

/** A button with a label on it, which the kits draw in their own looks. */
export function LabelButton({
  label,
  accessibilityLabel = label,
  "aria-label": spoken = accessibilityLabel,
  busy,
  disabled,
  style,
  look,
  before,
  after,
  ...props
}: DrawnLabelButtonProps) {
  const { face, text, ink, spinner = ink, resting = alpha.disabledContent } = look;
  const rests = disabled || busy;
  // A name that stays would hide what the button comes to say, like "Copied".
  const [first] = useState({ label, spoken });
  const news = label !== first.label && spoken === first.spoken ? label : undefined;
  return (
    <CalmButton
      aria-busy={busy}
      aria-valuetext={news}
      {...props}
      aria-label={spoken}
      disabled={rests}
      style={[face, rests && { opacity: resting }, style]}
    >
      {before}
      {/* Unseen it still keeps the button's width: its neighbours stay where they are. */}
      <Text style={[text, { color: ink }, busy && styles.unseen]}>{label}</Text>
      {after}
      {busy && <ActivityIndicator color={spinner} style={StyleSheet.absoluteFill} />}
    </CalmButton>
  );
}

const styles = StyleSheet.create({ unseen: { opacity: 0 } });
