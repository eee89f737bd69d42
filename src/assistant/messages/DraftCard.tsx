/*
 * Shows a draft with a button that copies it and then says so.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { copyAnyhow } from "../../platform/copy-anyhow";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { Text } from "../../ui/text";
import { linkRuns } from "../reply/link-runs";
import { bubble } from "./bubble";
import { LinkedText } from "./LinkedText";

/** Words that the assistant has written for the user to take along. */
export function DraftCard({ text }: { text: string }) {
  // Holds the text that was copied, not a yes or no, so the button offers "Copy" again once the
  // draft changes.
  const [copied, setCopied] = useState("");
  const copy = async () => {
    const words = text.trim();
    // Compares by the untrimmed text later, though the trimmed words are copied. Blank drafts and
    // failed copies leave the button as it was.
    if (words && (await copyAnyhow(words))) setCopied(text);
  };
  // Without the first check an empty draft would count as copied from the start.
  const isCopied = copied !== "" && copied === text;
  return (
    <View style={[bubble.theirs, styles.card]}>
      <View style={glowLook.wrap}>
        <Text style={styles.label}>Draft</Text>
        <GlowButton
          label={isCopied ? "Copied" : "Copy"}
          aria-label="Copy draft"
          icon={isCopied ? icons.check : icons.copy}
          onPress={() => void copy()}
        />
      </View>
      <LinkedText runs={linkRuns(text)} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: "stretch", gap: 8 },
  label: { ...glowText.caption, flexGrow: 1 },
});
