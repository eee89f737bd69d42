/*
 * Draws the search input with its Clear and microphone buttons, and a line below for what the
 * voice search has to say. It holds no state: the text, the listening flag and the note come in as
 * props, and each keystroke or press goes out through a callback. What the user types is seen once
 * the parent hands it back as text.
 */
import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { homeLook } from "../../ui/look/home-look";
import { Text, type TextInput } from "../../ui/text";
import { useAnnounced } from "../../ui/use-announced";

/**
 * Both the hint in the empty field and its label, which stays when the hint has made way for text.
 */
const PLACEHOLDER = "Who or what";

interface SearchFieldProps {
  /**
   * Reaches the input itself, so that the parent can focus it again after it has mounted.
   */
  ref: Ref<TextInput>;
  /**
   * While this is "", the Clear button isn't drawn.
   */
  text: string;
  isListening: boolean;
  /** Why nothing is heard, if so. */
  voiceNote: string;
  onChangeText: (text: string) => void;
  onPressMicrophone: () => void;
  onClear: () => void;
}

/** Takes the keyboard as it opens. */
export function SearchField(props: SearchFieldProps) {
  const { ref, text, isListening, voiceNote, onChangeText, onPressMicrophone, onClear } = props;
  // The view around the note below stays mounted while the note is "", since a live region has to
  // exist before its content changes to be announced dependably.
  useAnnounced(voiceNote);
  return (
    <View style={styles.part}>
      <GlowField
        ref={ref}
        autoFocus
        aria-label={PLACEHOLDER}
        placeholder={PLACEHOLDER}
        icon={icons.search}
        value={text}
        onChangeText={onChangeText}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        fieldStyle={styles.field}
        after={
          <>
            {text !== "" && (
              <GlowButton
                tone="plain"
                label="Clear"
                aria-label="Clear search"
                pressScale={0.96}
                onPress={onClear}
                style={styles.clear}
              />
            )}
            <IconButton
              label={isListening ? "Stop voice search" : "Voice search"}
              icon={icons.microphone}
              selected={isListening}
              pressScale={0.9}
              onPress={onPressMicrophone}
            />
          </>
        }
      />
      <View aria-live="polite">
        {voiceNote !== "" && <Text style={styles.note}>{voiceNote}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: 8, paddingHorizontal: 20, paddingBottom: 8 },
  field: { paddingEnd: 6, borderRadius: 26 },
  note: { ...glowText.label, ...glowLook.tag, color: homeLook.coral },
  clear: { paddingHorizontal: 4 },
});
