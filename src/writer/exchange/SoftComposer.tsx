import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { GrowingField } from "../../ui/GrowingField";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

interface SoftComposerProps {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  /** A line under the bar. */
  hint: string;
  sendLabel: string;
  onSend: () => void;
  busy: boolean;
  /** Says what the field is for. */
  accessibilityLabel: string;
}

/** The bar at the foot of an exchange. Its return key sends and leaves the keyboard up. */
export function SoftComposer(props: SoftComposerProps) {
  const { busy, sendLabel, onSend } = props;
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={styles.dock}>
      <View style={[styles.bar, isFocused && styles.focused]}>
        <GrowingField
          value={props.value}
          onChangeText={props.onChangeText}
          ink={homeOnGlow.ink}
          placeholder={props.placeholder}
          placeholderTextColor={homeOnGlow.muted}
          maxLength={4000}
          editable={!busy}
          submitBehavior="submit"
          returnKeyType="send"
          onSubmitEditing={onSend}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          aria-label={props.accessibilityLabel}
        />
        <GlowButton
          label={sendLabel}
          tone="bright"
          aria-busy={busy}
          disabled={busy}
          onPress={onSend}
        />
      </View>
      {props.hint !== "" && <Text style={styles.hint}>{props.hint}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  dock: { gap: 8, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 },
  bar: {
    flexDirection: "row",
    alignItems: "flex-end",
    gap: 8,
    padding: 6,
    paddingLeft: 14,
    borderWidth: 1,
    borderRadius: 28,
    borderColor: homeOnGlow.line,
    backgroundColor: homeOnGlow.plate,
  },
  focused: { borderColor: homeOnGlow.muted },
  hint: { ...glowText.caption, ...glowLook.tag, alignSelf: "center", textAlign: "center" },
});
