import { StyleSheet, View } from "react-native";
import { CountedHeading } from "../../ui/glow/CountedHeading";
import { GlowField } from "../../ui/glow/GlowField";
import { icons } from "../../ui/icons";
import { NoteField } from "./NoteField";

interface SearchFieldsProps {
  query: string;
  onQuery: (text: string) => void;
  deviceKey: string;
}

/** Whom the user looks for, and what goes along with a request to them. */
export const SearchFields = ({ query, onQuery, deviceKey }: SearchFieldsProps) => (
  <View style={styles.fields}>
    <CountedHeading title="Search" />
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
    <NoteField deviceKey={deviceKey} />
  </View>
);

const styles = StyleSheet.create({ fields: { gap: 10 } });
