import { memo, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { LongThread } from "../../../ui/thread/LongThread";
import { isolated } from "../../../words/isolated";
import { ChatComposer } from "../../core/chat/ChatComposer";
import { useChatThread } from "../../core/chat/use-chat-thread";
import type { LiveChat } from "../../core/chat/use-live-chat";
import type { ChatLine } from "../../core/clients/chat-lines";
import type { PrivateZone } from "../../core/clients/zones-client";
import type { ZoneRoles } from "./use-zone-roles";
import { HostButton } from "./ZoneRoster";

interface ZoneChatProps {
  chat: LiveChat;
  zone: PrivateZone;
  roles: ZoneRoles;
  /** Leaves more room for what lies above. */
  isLow: boolean;
}

/** What is said in a private zone, and a field to say more. Hosts can make who spoke a host too. */
export function ZoneChat({ chat, zone, roles, isLow }: ZoneChatProps) {
  const thread = useChatThread(chat);
  const draw = useCallback(
    (line: ChatLine) => (
      <View style={glowLook.row}>
        <Line line={line} />
        <HostButton
          zone={zone}
          person={zone.people.find(({ user_id }) => user_id === line.user_id)}
          roles={roles}
        />
      </View>
    ),
    [zone, roles],
  );

  return (
    <>
      {chat.lines.length > 0 && (
        <LongThread
          thread={thread}
          lines={chat.lines}
          gap={6}
          nestedScrollEnabled
          style={[styles.lines, { maxHeight: isLow ? 96 : 168 }]}
        >
          {draw}
        </LongThread>
      )}
      <ErrorNote error={chat.error} />
      <ErrorNote error={roles.error} />
      <ChatComposer {...chat} label="Zone message" sendMark="↑" onSend={chat.send} />
    </>
  );
}

const Line = memo(({ line }: { line: ChatLine }) => (
  <View style={styles.bubble}>
    <Text style={styles.words}>
      <Text style={glowText.label}>{isolated(line.display_name)}</Text>
      {` ${isolated(line.text)}`}
    </Text>
  </View>
));

const styles = StyleSheet.create({
  lines: { flexGrow: 0, flexShrink: 1 },
  bubble: {
    flexShrink: 1,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: homeOnGlow.plate,
  },
  words: { color: homeOnGlow.ink, fontSize: 14, lineHeight: 20 },
});
