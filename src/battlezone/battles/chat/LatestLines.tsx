import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { Rows } from "../../../ui/Rows";
import { OnItsWay } from "../../../ui/thread/OnItsWay";
import { LineWords } from "../../core/chat/LineWords";
import type { ChatLine } from "../../core/clients/chat-lines";
import type { WholeChatProps } from "./WholeChat";

const SHOWN = 4;

interface LatestLinesProps extends Pick<WholeChatProps, "below"> {
  lines: readonly ChatLine[];
}

/** The last words of a fight's chat. */
export function LatestLines({ lines, below }: LatestLinesProps) {
  return (
    // They stand at the foot of the stage, so each new line moves the others up.
    <Rows fromEnd style={styles.lines}>
      {lines.slice(-SHOWN).map((line) => (
        <View key={line.id} style={styles.said}>
          <OnItsWay line={line}>
            <View style={styles.bubble}>
              <LineWords line={line} />
            </View>
          </OnItsWay>
          {below?.(line)}
        </View>
      ))}
    </Rows>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 6 },
  said: { alignItems: "flex-start" },
  bubble: {
    maxWidth: "100%",
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: homeOnGlow.plate,
  },
});
