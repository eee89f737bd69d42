import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text, TextInput } from "../../ui/text";
import { WriterIcon } from "../../ui/WriterIcon";

interface ContactSearchBarProps {
  query: string;
  onChangeQuery: (query: string) => void;
  /** False while the page itself offers to clear the query. */
  canClear: boolean;
}

/** Looks for names among the people that are loaded. */
export function ContactSearchBar({ query, onChangeQuery, canClear }: ContactSearchBarProps) {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.bar, isFocused && styles.focused]}>
      <WriterIcon name="search" size={18} color={homeOnGlow.muted} />
      <TextInput
        aria-label="Search contacts"
        placeholder="Who are you texting..."
        returnKeyType="search"
        value={query}
        onChangeText={onChangeQuery}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.field}
      />
      {canClear && query !== "" && (
        <CalmButton aria-label="Clear search" hitSlop={14} onPress={() => onChangeQuery("")}>
          <Text style={glowText.label}>Clear</Text>
        </CalmButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...glowLook.row,
    minHeight: 48,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: homeOnGlow.line,
    backgroundColor: homeOnGlow.chip,
  },
  focused: { borderColor: homeOnGlow.ink },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    fontSize: 16,
    color: homeOnGlow.ink,
    // The border of the bar tells of the focus.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
});
