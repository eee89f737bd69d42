import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import { stan } from "../../../core/look/stan";
import { cueHold, cueKind } from "./cue-hold";

/** What the camera makes of a fighter, in words that stay long enough to be read. */
export function EyeCue({ text }: { text: string }) {
  const shown = useHeldCue(text);
  if (!shown) return null;
  const kind = cueKind(shown);
  return (
    <View accessible role="status" aria-live="polite" aria-label={shown} style={styles.line}>
      <View style={[styles.lamp, kind === "problem" && styles.bad]} />
      {kind !== "locked" && (
        <Text aria-hidden numberOfLines={1} style={styles.text}>
          {shown}
        </Text>
      )}
    </View>
  );
}

function useHeldCue(text: string): string {
  const [shown, setShown] = useState({ text, since: 0 });
  useEffect(() => {
    if (text === shown.text) return;
    const show = () => setShown({ text, since: Date.now() });
    const timer = setTimeout(show, cueHold(shown, text, Date.now()));
    return () => clearTimeout(timer);
  }, [text, shown]);
  return shown.text;
}

const styles = StyleSheet.create({
  line: { ...glowLook.row, justifyContent: "center", minHeight: 20, maxWidth: "100%" },
  lamp: { width: 10, height: 10, borderRadius: 5, backgroundColor: stan.formOk },
  bad: { backgroundColor: stan.formBad },
  text: { ...glowText.label, flexShrink: 1 },
});
