/*
 * Draws runs of text as one paragraph in which those with an address open it on a press.
 */
import { type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { openOnWeb } from "../../services/open-on-web";
import { Text } from "../../ui/text";
import type { LinkRun } from "../../words/web-address";
import { bubble } from "./bubble";

interface LinkedTextProps {
  /**
   * In reading order. A run without `href` is plain text.
   */
  runs: readonly LinkRun[];
  style?: StyleProp<TextStyle>;
}

/** A text whose web addresses can be pressed. */
export function LinkedText({ runs, style = bubble.text }: LinkedTextProps) {
  // The links are texts within a text, so they wrap with the words around them and take over their
  // style.
  return (
    <Text style={style}>
      {runs.map(({ text: run, href }, at) =>
        href ? (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: a text can name the same page twice
            key={at}
            role="link"
            onPress={() => void openOnWeb(href)}
            style={styles.link}
          >
            {run}
          </Text>
        ) : (
          run
        ),
      )}
    </Text>
  );
}

/**
 * Adds the underline alone; size and colour come from the outer text.
 */
const styles = StyleSheet.create({ link: { textDecorationLine: "underline" } });
