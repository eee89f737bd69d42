import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import type { Session } from "../../../services/http/session";
import { useChatFold } from "../../core/chat/use-chat-fold";
import { useLiveChat } from "../../core/chat/use-live-chat";
import { listZoneChat, sendZoneChat } from "../../core/clients/zones-client";
import { FoldedChat } from "./FoldedChat";
import { ZoneChat } from "./ZoneChat";

interface ZoneDockProps extends Omit<ComponentProps<typeof ZoneChat>, "chat"> {
  session: Session;
  /** The user fights, or will in a moment. */
  isFighting: boolean;
}

/** At the foot of a private zone: its chat. */
export function ZoneDock(props: ZoneDockProps) {
  const { session, isFighting, ...rest } = props;
  const { id, people } = rest.zone;
  const fold = useChatFold(rest.isLow ? LEAST_HEIGHT.fight : LEAST_HEIGHT.people, isFighting);
  const chat = useLiveChat({
    session,
    chat: ["zone chat", id],
    you: people.find(({ is_you }) => is_you),
    isOpen: fold.isOpen,
    isOver: rest.zone.status === "ended",
    list: (part) => listZoneChat(session, id, part),
    say: (words) => sendZoneChat(session, id, words),
  });
  return (
    <View style={[styles.dock, !fold.isFolded && styles.shrinks]}>
      {fold.isFolded ? (
        <FoldedChat fold={fold} chat={chat} {...rest} />
      ) : (
        <ZoneChat chat={chat} {...rest} />
      )}
    </View>
  );
}

/**
 * Of a screen with room for a fight, what is sent to its fighters, and the chat; or for the chat while somebody
 * types in it.
 */
const LEAST_HEIGHT = { fight: 740, people: 520 };

const styles = StyleSheet.create({
  dock: { gap: 8, paddingHorizontal: 12 },
  shrinks: { flexShrink: 1 },
});
