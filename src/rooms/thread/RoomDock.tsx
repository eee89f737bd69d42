import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { CalmButton } from "../../ui/CalmButton";
import { GrowingField } from "../../ui/GrowingField";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import { Dot } from "./Dot";
import type { RoomViewProps } from "./room-view.types";
import { threadIcons } from "./thread-icons";

type RoomDockProps = Pick<RoomViewProps, "composer" | "onShareFind" | "onOpenZone">;

/** Where the user writes, or adds something else to the room. */
export function RoomDock({ composer, onShareFind, onOpenZone }: RoomDockProps) {
  const [isAdding, setAdding] = useState(false);
  const isTyping = useStore(keyboardHeight) > 0;
  const { bottom } = useSafeAreaInsets();
  const add = (open: () => void) => () => {
    setAdding(false);
    open();
  };
  return (
    <View style={[styles.dock, { paddingBottom: isTyping ? 8 : Math.max(bottom, 16) }]}>
      <View style={styles.quiet}>
        <Dot />
        <Text style={styles.quietWords}>QUIET SHARED ROOM • END-TO-END SYNCED</Text>
      </View>
      {isAdding && (
        <View style={styles.choices}>
          <GlowButton
            label="Add a find"
            aria-label="Add photo or place find"
            onPress={add(onShareFind)}
          />
          <GlowButton
            label="Private zone"
            aria-label="Create a private zone"
            onPress={add(() => onOpenZone())}
          />
        </View>
      )}
      <View style={glowLook.composer}>
        <CalmButton
          aria-label={isAdding ? "Close add menu" : "Add"}
          aria-expanded={isAdding}
          onPress={() => setAdding(!isAdding)}
          style={[styles.disc, isAdding && styles.adding]}
        >
          <LineIcon path={icons.plus} size={20} color={homeOnGlow.ink} />
        </CalmButton>
        <GrowingField
          aria-label="Message"
          placeholder="Type a message..."
          placeholderTextColor={homeOnGlow.muted}
          ink={homeOnGlow.ink}
          maxHeight={THREE_LINES}
          value={composer.text}
          onChangeText={composer.type}
        />
        <SendButton canSend={composer.text.trim() !== ""} onPress={composer.send} />
      </View>
    </View>
  );
}

function SendButton({ canSend, onPress }: { canSend: boolean; onPress: () => void }) {
  return (
    <CalmButton
      aria-label="Send message"
      disabled={!canSend}
      onPress={onPress}
      style={[styles.disc, styles.send, !canSend && styles.resting]}
    >
      <LineIcon path={threadIcons.send} size={20} color={homeOnGlow.plate} />
    </CalmButton>
  );
}

/** With the space around them. */
const THREE_LINES = 88;

const styles = StyleSheet.create({
  dock: { gap: 6, paddingHorizontal: 12, paddingTop: 8, backgroundColor: homeOnGlow.plate },
  quiet: { ...glowLook.row, justifyContent: "center" },
  quietWords: { ...glowText.caption, flexShrink: 1, fontSize: 10, letterSpacing: 0.6 },
  choices: { alignItems: "flex-start", gap: 8, paddingVertical: 4 },
  disc: {
    alignItems: "center",
    justifyContent: "center",
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: homeOnGlow.chip,
  },
  adding: { transform: [{ rotate: "45deg" }] },
  send: { backgroundColor: homeOnGlow.ink },
  resting: { opacity: 0.35 },
});
