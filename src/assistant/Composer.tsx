import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight } from "../platform/keyboard";
import { useStore } from "../platform/store";
import { useDraft } from "../services/drafts";
import type { Session } from "../services/http/session";
import { CalmButton } from "../ui/CalmButton";
import { GrowingField } from "../ui/GrowingField";
import { homeOnGlow } from "../ui/glow/glow";
import { glowLook } from "../ui/glow/glow-look";
import { icons } from "../ui/icons";
import { LineIcon } from "../ui/LineIcon";
import type { TextInput } from "../ui/text";
import { messageDraft } from "./talk";

interface ComposerProps {
  session: Session;
  field: Ref<TextInput>;
  isBusy: boolean;
  onSend: (text: string) => void;
}

/** Where the user writes to the assistant. */
export function Composer({ session, field, isBusy, onSend }: ComposerProps) {
  const { text, type } = useDraft(...messageDraft(session));
  const isTyping = useStore(keyboardHeight) > 0;
  const { bottom } = useSafeAreaInsets();
  const canSend = text.trim() !== "" && !isBusy;
  return (
    <View style={[styles.dock, { paddingBottom: isTyping ? GAP : Math.max(bottom, GAP) }]}>
      <View style={glowLook.composer}>
        <GrowingField
          ref={field}
          aria-label="Message the assistant"
          placeholder="Message"
          placeholderTextColor={homeOnGlow.muted}
          ink={homeOnGlow.ink}
          maxHeight={96}
          editable={!isBusy}
          value={text}
          onChangeText={type}
        />
        <CalmButton
          aria-label="Send"
          disabled={!canSend}
          onPress={() => onSend(text)}
          style={[styles.send, canSend && styles.ready]}
        >
          <LineIcon
            path={icons.arrow}
            size={20}
            color={canSend ? homeOnGlow.plate : homeOnGlow.ink}
          />
        </CalmButton>
      </View>
    </View>
  );
}

const GAP = 8;

const styles = StyleSheet.create({
  dock: { paddingHorizontal: 12, paddingTop: GAP },
  send: {
    alignItems: "center",
    justifyContent: "center",
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: homeOnGlow.chip,
  },
  ready: { backgroundColor: homeOnGlow.ink },
});
