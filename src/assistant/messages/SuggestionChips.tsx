/*
 * Offers ready-made phrases as buttons, and hands the words of the pressed one to the caller,
 * either to send or to fill in.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import type { AssistantChip } from "../assistant-client";

interface SuggestionChipsProps {
  chips: readonly Partial<AssistantChip>[];
  isBusy: boolean;
  /**
   * Gets a chip's send text, but only when its fill is blank.
   */
  onSend: (text: string) => void;
  /**
   * Goes first: a chip with both texts is filled in, not sent.
   */
  onFill: (text: string) => void;
  /** Where they are all that there is to see. */
  centred?: boolean;
}

/** What the user could say next. */
export function SuggestionChips({ chips, isBusy, onSend, onFill, centred }: SuggestionChipsProps) {
  const { fontScale } = useWindowDimensions();
  // Any field may be absent. A label of spaces would be an empty button, and without send or fill
  // a press would do nothing, so { label: "Tea", send: " " } is dropped.
  const usable = chips.filter(
    ({ label, send, fill }) => label?.trim() && (send?.trim() || fill?.trim()),
  );
  // Else an empty row would still take the full width.
  if (usable.length === 0) return null;
  return (
    <View style={[styles.chips, centred && styles.centred]}>
      {usable.map(({ label, send = "", fill = "" }, at) => (
        <CalmButton
          // biome-ignore lint/suspicious/noArrayIndexKey: the server may say the same twice
          key={at}
          aria-label={label}
          disabled={isBusy}
          onPress={() => (fill.trim() ? onFill(fill) : onSend(send))}
          style={[
            glowLook.pill,
            glowLook.chip,
            { maxWidth: WIDEST * Math.max(1, fontScale) },
            isBusy && styles.disabled,
          ]}
        >
          <Text numberOfLines={1} style={glowText.label}>
            {label}
          </Text>
        </CalmButton>
      ))}
    </View>
  );
}

const WIDEST = 160;

const styles = StyleSheet.create({
  chips: { ...glowLook.wrap, width: "100%" },
  centred: { justifyContent: "center" },
  disabled: { opacity: 0.5 },
});
