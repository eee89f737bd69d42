import { useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Modal } from "../../../platform/dialog";
import type { Session } from "../../../services/http/session";
import { CalmButton } from "../../../ui/CalmButton";
import { CurrencyMark } from "../../../ui/CurrencyMark";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { glowLook } from "../../../ui/glow/glow-look";
import { useRowPause } from "../../../ui/press-pause";
import { ChatComposer } from "../../core/chat/ChatComposer";
import { LatestLine } from "../../core/chat/LatestLine";
import { useChatFold } from "../../core/chat/use-chat-fold";
import type { Battle } from "../../core/clients/battles-client";
import type { ChatLine } from "../../core/clients/chat-lines";
import { SlideCover } from "../../core/look/SlideCover";
import { useOnScreen } from "../../core/on-screen";
import type { RoleGrants } from "../role-grants";
import { BattleChatScreen } from "./BattleChatScreen";
import { LatestLines } from "./LatestLines";
import { LineRoles } from "./LineRoles";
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
  const isFolded = useChatFold(battle.you_are_host ? LEAST_HEIGHT.host : LEAST_HEIGHT.guest);
  const volts = onRaise && (
    <CalmButton aria-label="Send" onPress={onRaise} style={styles.volts}>
      <CurrencyMark id="volt" size={18} />
    </CalmButton>
  );
  // Each new line moves the others up, and a role is never taken back.
  const isResting = useRowPause([`${chat.lines.at(-1)?.id}`]);
  const below = useCallback(
    (line: ChatLine) => <LineRoles {...{ line, battle, grants, isResting }} />,
    [battle, grants, isResting],
  );
  return (
    <View style={styles.dock}>
      {isFolded ? (
        <View style={glowLook.row}>
          <View style={styles.latest}>
            <LatestLine lines={chat.lines} onOpen={() => setOpen(true)} />
          </View>
          {volts}
        </View>
      ) : (
        <>
          <GlowButton
            label="See all"
            aria-label="See all messages"
            hitSlop={8}
            onPress={() => setOpen(true)}
            style={styles.all}
          />
          <LatestLines lines={chat.lines} battle={battle} grants={grants} />
        </>
      )}
      <ErrorNote error={chat.error} />
      {!isFolded && (
        <ChatComposer {...chat} label="Battle message" sendMark="↑" onSend={chat.send}>
          {volts}
        </ChatComposer>
      )}
      <Modal
        visible={isOnScreen && (isOpen || isClosing)}
        transparent
        animationType="none"
        statusBarTranslucent
        navigationBarTranslucent
        onRequestClose={close}
      >
        <SlideCover
          cover={isOpen ? <BattleChatScreen {...{ chat, youId, below }} onClose={close} /> : null}
        />
      </Modal>
    </View>
  );
}

/** Of a screen with room for the fight and the chat. For a host each line has buttons below it. */
const LEAST_HEIGHT = { guest: 740, host: 960 };

const styles = StyleSheet.create({
  dock: { gap: 6 },
  latest: { flex: 1 },
  all: { alignSelf: "flex-end", minHeight: 32 },
  volts: { alignItems: "center", justifyContent: "center", width: 44, height: 44 },
});
