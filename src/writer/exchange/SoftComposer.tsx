/*
 * Draws a docked text field with a send button and a hint below it. It keeps no text of its own:
 * `value` comes in and edits go out through `onChangeText`, so the caller has to feed a change
 * back for it to last. While `busy` is set, neither the field nor the button can be used.
 */
import { StyleSheet } from "react-native";
import { ComposerBar } from "../../ui/glow/ComposerBar";
import { Dock } from "../../ui/glow/Dock";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

interface SoftComposerProps {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  /** A line under the bar. */
  hint: string;
  sendLabel: string;
  /**
   * Handed as it is to both the return key and the button, with no look at `value`, so what an
   * empty draft does is up to the caller.
   */
  onSend: () => void;
  busy: boolean;
  /** Says what the field is for. */
  accessibilityLabel: string;
}

/** The bar at the foot of an exchange. Its return key sends and leaves the keyboard up. */
export function SoftComposer(props: SoftComposerProps) {
  const { busy, sendLabel, onSend } = props;
  return (
    <Dock space={16} style={styles.dock}>
      <ComposerBar
        aria-label={props.accessibilityLabel}
        placeholder={props.placeholder}
        multiline
        maxLength={4000}
        editable={!busy}
        submitBehavior="submit"
        returnKeyType="send"
        onSubmitEditing={onSend}
        value={props.value}
        onChangeText={props.onChangeText}
        after={
          <GlowButton
            label={sendLabel}
            tone="bright"
            aria-busy={busy}
            disabled={busy}
            onPress={onSend}
          />
        }
      />
      <Text style={styles.hint}>{props.hint}</Text>
    </Dock>
  );
}

const styles = StyleSheet.create({
  dock: { paddingHorizontal: 16 },
  hint: { ...glowText.caption, ...glowLook.tag, alignSelf: "center", textAlign: "center" },
});
