import { StyleSheet, View } from "react-native";
import { CountedHeading } from "../../ui/glow/CountedHeading";
import { GlowField } from "../../ui/glow/GlowField";
import { icons } from "../../ui/icons";

interface SearchFieldsProps {
  query: string;
  onQuery: (text: string) => void;
  note: string;
  onNote: (text: string) => void;
}

/** Whom the user looks for, and what goes along with a request to them. */
export const SearchFields = ({ query, onQuery, note, onNote }: SearchFieldsProps) => (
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
    <GlowField
      icon={icons.pencil}
      aria-label="Optional note on the request"
      placeholder="Optional note on the request"
      value={note}
      onChangeText={onNote}
    />
  </View>
);

const styles = StyleSheet.create({ fields: { gap: 10 } });
