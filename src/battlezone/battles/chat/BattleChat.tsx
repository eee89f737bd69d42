import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import type { Session } from "../../../services/http/session";
import { CalmButton } from "../../../ui/CalmButton";
import { CurrencyMark } from "../../../ui/CurrencyMark";
import { glowLook } from "../../../ui/glow/glow-look";
import { useChatFold } from "../../core/chat/use-chat-fold";
import type { Battle } from "../../core/clients/battles-client";
import type { ChatLine } from "../../core/clients/chat-lines";
import type { RoleGrants } from "../role-grants";
import { ChatRow } from "./ChatRow";
import { DockChat } from "./DockChat";
import { LineRoles } from "./LineRoles";
import { useBattleChat } from "./use-battle-chat";

interface BattleChatProps {
  session: Session;
  battle: Battle;
  grants: RoleGrants;
  /** Leads to the sheet that raises volts, while they are taken. */
  onRaise?: () => void;
}

/** The chat of a fight, at the foot of its stage: one row where there is no room for more. */
export function BattleChat({ session, battle, grants, onRaise }: BattleChatProps) {
  const you = battle.people.find(({ is_you }) => is_you);
  const below = useCallback(
    (line: ChatLine) => <LineRoles {...{ line, battle, grants }} />,
    [battle, grants],
  );
  const isFighting = battle.fight.you_side !== "" && battle.fight.phase === "live";
  const leastHeight = battle.you_are_host ? LEAST_HEIGHT.host : LEAST_HEIGHT.guest;
  const fold = useChatFold(leastHeight, isFighting);
  const chat = useBattleChat(session, battle.id, you, fold.isOpen);
  const whole = { chat, youId: you?.user_id, below, fold };
  const volts = onRaise && (
    <CalmButton aria-label="Send" onPress={onRaise} style={styles.volts}>
      <CurrencyMark id="volt" size={18} />
    </CalmButton>
  );

  if (!fold.isFolded) {
    return (
      <View style={styles.dock}>
        <DockChat {...whole}>{volts}</DockChat>
      </View>
    );
  }
  return (
    <View style={glowLook.row}>
      <View style={styles.latest}>
        <ChatRow {...whole} />
      </View>
      {volts}
    </View>
  );
}

/** Of a screen with room for the fight and the chat. For a host each line has buttons below it. */
const LEAST_HEIGHT = { guest: 740, host: 1040 };

const styles = StyleSheet.create({
  dock: { gap: 6 },
  latest: { flex: 1 },
  volts: { alignItems: "center", justifyContent: "center", width: 44, height: 44 },
});
