import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { keyboardHeight, lowerKeyboard } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { CalmButton } from "../../ui/CalmButton";
import { Dot } from "../../ui/Dot";
import { Dock } from "../../ui/glow/Dock";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowComposer, SEND_READY } from "../../ui/glow/GlowComposer";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { disc } from "../../ui/look/disc";
import { Text } from "../../ui/text";
import type { RoomViewProps } from "./room-view.types";
import { threadIcons } from "./thread-icons";

type RoomDockProps = Pick<RoomViewProps, "composer" | "onShareFind" | "onOpenZone">;

/** Where the user writes, or adds something else to the room. */
export function RoomDock({ composer, onShareFind, onOpenZone }: RoomDockProps) {
  const [isAdding, setAdding] = useState(false);
  const isTyping = useStore(keyboardHeight) > 0;
  // Above the keyboard of a low phone it would push the field out of sight: there it waits.
  const isOpen = isAdding && !isTyping;
  const add = (open: () => void) => () => {
    setAdding(false);
    open();
  };
  return (
    <Dock space={16} keyboardSpace={8} style={styles.dock}>
      {!isTyping && (
        <View style={styles.quiet}>
          <Dot />
          <Text style={styles.quietWords}>QUIET SHARED ROOM • END-TO-END SYNCED</Text>
        </View>
      )}
      {isOpen && (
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
      <GlowComposer
        aria-label="Message"
        placeholder="Type a message..."
        multiline
        maxHeight={THREE_LINES}
        value={composer.text}
        onChangeText={composer.type}
        before={
          <CalmButton
            aria-label={isOpen ? "Close add menu" : "Add"}
            aria-expanded={isOpen}
            onPress={() => {
              lowerKeyboard();
              setAdding(!isOpen);
            }}
            style={[styles.add, isOpen && styles.adding]}
          >
            <LineIcon path={icons.plus} size={20} color={homeOnGlow.ink} />
          </CalmButton>
        }
        isSending={composer.isSending}
        sendButton={SEND}
        onSend={composer.send}
      />
    </Dock>
  );
}

/** With the space around them. */
const THREE_LINES = 88;

const SEND = {
  label: "Send message",
  icon: threadIcons.send,
  resting: { ...SEND_READY, opacity: 0.35 },
};

const styles = StyleSheet.create({
  dock: { backgroundColor: homeOnGlow.plate },
  quiet: { ...glowLook.row, justifyContent: "center" },
  quietWords: { ...glowText.caption, flexShrink: 1, fontSize: 10, letterSpacing: 0.6 },
  choices: { alignItems: "flex-start", gap: 8, paddingVertical: 4 },
  add: { ...disc(44), backgroundColor: homeOnGlow.chip },
  adding: { transform: [{ rotate: "45deg" }] },
});
