import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { GlowField } from "../../../ui/glow/GlowField";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { IconButton } from "../../../ui/glow/IconButton";
import { icons } from "../../../ui/icons";
import { Text } from "../../../ui/text";

interface RosterBarProps {
  /** What is searched for; null while the search is closed. */
  search: string | null;
  onSearch: (search: string | null) => void;
  isFighter: boolean;
  canChallenge: boolean;
  onAsk: () => void;
}

/** Above the fighters: the search, and what the user can do here. */
export function RosterBar(props: RosterBarProps) {
  const { search, onSearch, isFighter, canChallenge, onAsk } = props;
  const isOpen = search !== null;
  return (
    <View style={styles.bar}>
      <IconButton
        label={isOpen ? "Close search" : "Search fighters"}
        icon={isOpen ? icons.cross : icons.search}
        expanded={isOpen}
        onPress={() => onSearch(isOpen ? null : "")}
      />
      {isOpen && (
        <GlowField
          autoFocus
          aria-label="Search fighters"
          placeholder="Search fighters"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          value={search}
          onChangeText={onSearch}
          fieldStyle={styles.field}
          after={
            search !== "" && (
              <GlowButton
                tone="plain"
                label="Clear"
                aria-label="Clear search"
                onPress={() => onSearch("")}
                style={styles.clear}
              />
            )
          }
        />
      )}
      {!isOpen && canChallenge && (
        <Text numberOfLines={2} style={[glowText.label, glowLook.badge, styles.hint]}>
          Long press to challenge
        </Text>
      )}
      {!isOpen && !isFighter && <GlowButton label="Become a fighter" onPress={onAsk} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...glowLook.wrap, minHeight: 44 },
  field: { flex: 1, paddingEnd: 6 },
  clear: { paddingHorizontal: 8 },
  hint: { flexShrink: 1 },
});
