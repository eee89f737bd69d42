/*
 * Edits a draft of several lines through one field that holds only the last of them. The stored
 * draft is a single string; at each render it is split into finished lines, drawn as text, and the
 * active line. Typing, Return and Backspace each build a new whole string and store it, after
 * which the lines are split anew.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDraft } from "../../services/drafts";
import { Text, TextInput, withoutOutline } from "../../ui/text";
import type { ComposerLook } from "./composer-look";
import {
  activeLine,
  earlierLines,
  withActiveLine,
  withNewLine,
  withoutEmptyLine,
} from "./draft-lines";
import { writeDraft } from "./write-draft";

interface DraftLinesProps {
  look: ComposerLook;
  deviceKey: string;
}

/** The draft, with its last line in a field. */
export function DraftLines({ look, deviceKey }: DraftLinesProps) {
  // The typing and Return handlers take the draft from get, so they build on what is stored at
  // that moment rather than on what was last rendered.
  const { text: draft, get, type } = useDraft(...writeDraft(deviceKey));
  const [isFocused, setFocused] = useState(false);
  // "Hey\n\nSee" gives the earlier lines "Hey" and "", and the active line "See". The blank one is
  // drawn as a space, so that it keeps its height.
  const earlier = earlierLines(draft);
  const active = activeLine(draft);
  const earlierStyle = [look.earlier, { color: look.muted }];
  // The first line is written where the second will be: a line that is finished moves up.
  const roomAbove = earlier.length === 0 && { paddingTop: look.earlier.lineHeight };

  return (
    <View style={styles.lines}>
      <View aria-hidden style={[styles.rail, { backgroundColor: look.rail }]} />
      {earlier.map((line, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines come and go at the end alone.
        <Text key={place} style={earlierStyle}>
          {line || " "}
        </Text>
      ))}
      <TextInput
        aria-label="Draft"
        accessibilityHint="Type a line. Return starts the next line."
        value={active}
        onChangeText={(text) => type(withActiveLine(get(), text))}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => type(withNewLine(get()))}
        onKeyPress={(event) => {
          // Backspace is left to the field while the active line has text, and when no line stands
          // above it.
          if (event.nativeEvent.key !== "Backspace" || active || earlier.length === 0) return;
          // A browser would take a letter off the line that comes back.
          event.preventDefault();
          // Takes off the last line break: "Hey\n" becomes "Hey", and "Hey" is the active line
          // again.
          type(withoutEmptyLine(draft));
        }}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        placeholder={isFocused && earlier.length === 0 ? "Next line" : ""}
        placeholderTextColor={look.muted}
        style={[look.active, styles.field, roomAbove, { color: look.ink }]}
      />
      {draft === "" && !isFocused && (
        <View aria-hidden style={styles.sample}>
          <Text style={earlierStyle}>The line</Text>
          <Text style={[look.active, { color: look.ink }]}>Next line</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { paddingStart: 16 },
  rail: { position: "absolute", top: 2, bottom: 2, start: 0, width: 3, borderRadius: 2 },
  field: { paddingVertical: 0, paddingHorizontal: 0, ...withoutOutline },
  sample: { position: "absolute", top: 0, start: 16, pointerEvents: "none" },
});
