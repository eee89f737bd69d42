import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { NewsText } from "../../ui/NewsText";

/** What failed last; without words there is nothing. */
export function ContactError({ error }: { error: string }) {
  if (!error) return null;
  return (
    <View style={glowLook.plate}>
      <NewsText role="alert" style={styles.error}>
        {error}
      </NewsText>
    </View>
  );
}

const styles = StyleSheet.create({ error: { ...glowText.line, color: homeLook.coral } });
