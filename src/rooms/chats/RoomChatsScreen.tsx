import { useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { loadWebFonts } from "../../platform/drawing/web-fonts";
import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";
import { ChoiceChips } from "../../ui/glow/ChoiceChips";
import { FootNote } from "../../ui/glow/FootNote";
import { GlowField } from "../../ui/glow/GlowField";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { homeLook } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { PulseDot } from "../../ui/PulseDot";
import { Text } from "../../ui/text";
import { useFoundAnnounced } from "../../ui/use-announced";
import { useNow } from "../../ui/use-now";
import { countOf } from "../../words/count-of";
import { liveSeasonLabel } from "./chat-texts";
import { type ChatFilter, filterChats } from "./filter-chats";
import { type LiveChatRow, listChats } from "./list-chats";
import { RoomCard } from "./RoomCard";

interface RoomChatsScreenProps extends Session {
  onBack: () => void;
  onOpenRoom: (roomId: string) => void;
}

const NO_CHATS: LiveChatRow[] = [];

const FONTS = ["Newsreader:ital,wght@0,400;0,500;1,400;1,500", "Plus Jakarta Sans:wght@400..800"];

/** What was said last in each of the user's rooms. */
export function RoomChatsScreen({ onBack, onOpenRoom, ...session }: RoomChatsScreenProps) {
  const list = useAnswer({
    queryKey: [session.deviceKey, "room chats"],
    // It takes a call or two for each room.
    staleTime: Number.POSITIVE_INFINITY,
    ask: async () => ({ items: await listChats(session) }),
    failed: "Could not load rooms",
  });
  const { errorBelow, isFirstLoad, reload } = list;
  const chats = list.answer?.items ?? NO_CHATS;
  const [filter, setFilter] = useState<ChatFilter>("all");
  const [search, setSearch] = useState("");
  useEffect(() => loadWebFonts("kiru-live-chat-type", FONTS), []);
  const shown = useMemo(() => filterChats(chats, filter, search), [chats, filter, search]);

  const unread = errorBelow(shown);
  useFoundAnnounced(search, shown.length, unread ? "" : NO_MATCHES);

  return (
    <GlowFrame
      header={<Header roomCount={list.answer?.items.length} onBack={onBack} />}
      onBack={onBack}
    >
      <PagedScroll
        pages={{ items: shown, errorBelow, isFirstLoad, reload }}
        loadingLabel="Opening"
        empty={chats.length > 0 ? NO_MATCHES : "No rooms yet. Join one, or start one from Saved."}
        header={
          isFirstLoad ? undefined : (
            <>
              <GlowField
                icon={icons.search}
                aria-label="Search room chats or notes"
                placeholder="Search room chats or notes..."
                returnKeyType="search"
                value={search}
                onChangeText={setSearch}
              />
              <ChoiceChips
                choices={[
                  {
                    id: "all",
                    label: "All rooms",
                    count: list.answer?.items.length,
                    icon: icons.grid,
                  },
                  { id: "notes", label: "With notes", icon: icons.pencil },
                  { id: "updates", label: "New shares", icon: icons.sparkle },
                ]}
                chosen={filter}
                onChoose={setFilter}
              />
            </>
          )
        }
        footer={list.answer && !unread && <Quiet />}
      >
        {(chat, index) => <RoomCard chat={chat} index={index} onOpen={onOpenRoom} />}
      </PagedScroll>
    </GlowFrame>
  );
}

const NO_MATCHES = "Nothing matches this filter.";

interface HeaderProps {
  /** Left out while it isn't known. */
  roomCount: number | undefined;
  onBack: () => void;
}

function Header({ roomCount, onBack }: HeaderProps) {
  return (
    <>
      <GlowHeader
        title="Room chats"
        aside={liveSeasonLabel(useNow())}
        subtitle={<Text style={styles.subtitle}>This month • shared shelf & rooms</Text>}
        backLabel="Go back"
        onBack={onBack}
      />
      {roomCount !== undefined && (
        <View style={styles.synced}>
          <PulseDot color={homeLook.emerald} />
          <Text style={glowText.caption}>{`${countOf(roomCount, "room")} synced`}</Text>
        </View>
      )}
    </>
  );
}

function Quiet() {
  return (
    <>
      <View style={styles.quiet}>
        <LineIcon path={icons.lock} size={14} color={homeOnGlow.muted} />
        <Text style={styles.quietText}>Quiet mode active. Messages sync locally.</Text>
      </View>
      <FootNote text="You're all caught up. No urgent pings in this sanctuary." />
    </>
  );
}

const styles = StyleSheet.create({
  subtitle: {
    ...italicFace(),
    flexShrink: 1,
    fontSize: 14,
    lineHeight: 20,
    color: homeOnGlow.ink,
  },
  synced: { ...glowLook.row, ...glowLook.badge, alignSelf: "flex-start", marginHorizontal: 20 },
  quiet: { ...glowLook.row, ...glowLook.badge, alignSelf: "center", marginTop: 12 },
  quietText: { ...glowText.caption, flexShrink: 1 },
});
