import { useState } from "react";
import { StyleSheet } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { useOnScreen } from "../../core/on-screen";
import { ChatSheet } from "./ChatSheet";
import { LineWords } from "./LineWords";
import type { WholeChatProps } from "./WholeChat";

/** The chat of a fight in one row: what was said last. The rest opens in a sheet. */
export function ChatRow(props: WholeChatProps) {
  const [isOpen, setOpen] = useState(false);
  const isOnScreen = useOnScreen();
  const latest = props.chat.lines.at(-1);
  return (
    <>
      <CalmButton
        aria-label={
          latest ? `Latest from ${latest.display_name}. ${latest.text}. Open chat.` : "Open chat"
        }
        pressScale={0.98}
        onPress={() => setOpen(true)}
        style={[glowLook.pill, glowLook.chip, styles.row]}
      >
        {latest ? <LineWords line={latest} /> : <Text style={glowText.label}>Chat</Text>}
      </CalmButton>
      <ChatSheet {...props} visible={isOnScreen && isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({ row: { justifyContent: "flex-start" } });
