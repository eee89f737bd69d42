import { StyleSheet, View } from "react-native";
import { CountedHeading } from "../../ui/glow/CountedHeading";
import { GlowField } from "../../ui/glow/GlowField";
import { icons } from "../../ui/icons";
import { NoteField } from "./NoteField";
import type { RequestNotes } from "./request-notes";

interface SearchFieldsProps {
  query: string;
  onQuery: (text: string) => void;
  notes: RequestNotes;
}

/** Whom the user looks for, and what goes along with a request to them. */
export const SearchFields = ({ query, onQuery, notes }: SearchFieldsProps) => (
  <View style={styles.fields}>
    <CountedHeading title="Search" count={0} />
    <GlowField
      icon={icons.search}
      aria-label="Username or name"
      placeholder="Username or name"
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="search"
      value={query}
      onChangeText={onQuery}
    />
    <NoteField notes={notes} />
  </View>
);

const styles = StyleSheet.create({ fields: { gap: 10 } });
