import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";

/** What failed last; without words there is nothing. */
export function ContactError({ error }: { error: string }) {
  if (!error) return null;
  return (
    <View style={glowLook.plate}>
      <Text role="alert" style={styles.error}>
        {error}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ error: { ...glowText.line, color: homeLook.coral } });
