import { type ComponentRef, createContext, type RefObject, use } from "react";
import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { Text } from "../../ui/text";

/** Where a tool's page finds the words that it leads to. */
export const ResultPlace = createContext<RefObject<ComponentRef<typeof Text> | null> | null>(null);

/** What a tool has made of the draft. */
export const ResultText = ({ text }: { text: string }) => (
  <Text ref={use(ResultPlace)} style={styles.result}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  result: { color: homeOnGlow.ink, fontSize: 20, lineHeight: 28 },
});
