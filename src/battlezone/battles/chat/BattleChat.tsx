import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Modal } from "../../../platform/dialog";
import type { Session } from "../../../services/http/session";
import { CalmButton } from "../../../ui/CalmButton";
import { CurrencyMark } from "../../../ui/CurrencyMark";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { useRowPause } from "../../../ui/press-pause";
import { ChatComposer } from "../../core/chat/ChatComposer";
import type { Battle } from "../../core/clients/battles-client";
import { SlideCover } from "../../core/look/SlideCover";
import { useOnScreen } from "../../core/on-screen";
import type { RoleGrants } from "../role-grants";
import { BattleChatScreen } from "./BattleChatScreen";
import { LatestLines } from "./LatestLines";
import { useBattleChat } from "./use-battle-chat";

interface BattleChatProps {
  session: Session;
  battle: Battle;
  grants: RoleGrants;
  /** Leads to the sheet that raises volts, while they are taken. */
  onRaise?: () => void;
}

/** The chat of a fight, at the foot of its stage; it can take the whole screen. */
export function BattleChat({ session, battle, grants, onRaise }: BattleChatProps) {
  const youId = battle.people.find(({ is_you }) => is_you)?.user_id;
  const chat = useBattleChat(session, battle.id, youId);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const isOnScreen = useOnScreen();
  // The second tap on "Close" would leave the fight, whose own way back stands in the same place.
  const isClosing = useRowPause(isOpen ? ["chat"] : []);
  return (
    <View style={styles.dock}>
      <GlowButton
        label="See all"
        aria-label="See all messages"
        hitSlop={8}
        onPress={() => setOpen(true)}
        style={styles.all}
      />
      <LatestLines lines={chat.lines} battle={battle} grants={grants} />
      <ErrorNote error={chat.error} />
      <ChatComposer {...chat} label="Battle message" sendMark="↑" onSend={chat.send}>
        {onRaise && (
          <CalmButton aria-label="Send" onPress={onRaise} style={styles.volts}>
            <CurrencyMark id="volt" size={18} />
          </CalmButton>
        )}
      </ChatComposer>
      <Modal
        visible={isOnScreen && (isOpen || isClosing)}
        transparent
        animationType="none"
        statusBarTranslucent
        navigationBarTranslucent
        onRequestClose={close}
      >
        <SlideCover
          cover={isOpen ? <BattleChatScreen chat={chat} youId={youId} onClose={close} /> : null}
        />
      </Modal>
    </View>
  );
}

const styles = StyleSheet.create({
  dock: { gap: 6 },
  all: { alignSelf: "flex-end", minHeight: 32 },
  volts: { alignItems: "center", justifyContent: "center", width: 44, height: 44 },
});
