import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import { CalmButton } from "../../ui/CalmButton";
import { Dot } from "../../ui/Dot";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";
import { useLocalTime } from "../../ui/use-local-time";
import { badgeLabel } from "../../words/badge-label";
import { countOf } from "../../words/count-of";
import { initials } from "../../words/initial";
import { liveMessageParts, liveShortDate } from "./chat-texts";
import type { LiveChatRow } from "./list-chats";

interface RoomCardProps {
  chat: LiveChatRow;
  /** Its place in the list: every other card is in quieter colours. */
  index: number;
  onOpen: (roomId: string) => void;
}

/** A room with its newest message. */
export const RoomCard = memo(function RoomCard({ chat, index, onOpen }: RoomCardProps) {
  const { id, name, unseen_count, line } = chat;
  const badge = badgeLabel(unseen_count);
  const isQuiet = index % 2 === 1;
  return (
    <CalmButton
      aria-label={[name, badge && `${badge} new`, line].filter(Boolean).join(". ")}
      pressScale={0.985}
      onPress={() => onOpen(id)}
      style={glowLook.card}
    >
      <Head chat={chat} isQuiet={isQuiet} />
      <Quote line={line} isQuiet={isQuiet} />
      <View style={glowLook.wrap}>
        <Shelf chat={chat} />
        {badge ? (
          <View style={[glowLook.badge, glowLook.row]}>
            <Dot />
            <Text style={glowText.caption}>{`${badge} listening`}</Text>
          </View>
        ) : (
          !chat.cover && <Pill text="Pinned" />
        )}
      </View>
    </CalmButton>
  );
});

interface PartProps {
  chat: LiveChatRow;
  isQuiet: boolean;
}

function Head({ chat, isQuiet }: PartProps) {
  const { name, description, memberCount, at } = chat;
  const date = useLocalTime(() => liveShortDate(at));
  const beginning = useBeginning(LEAST);
  return (
    <View style={styles.head}>
      <View style={[styles.monogram, isQuiet && styles.quietMonogram]}>
        <Text style={[styles.letters, isQuiet && styles.quietLetters]}>{initials(name)}</Text>
      </View>
      <View style={styles.names}>
        <View style={styles.line}>
          <Text numberOfLines={2} style={[beginning, styles.name]}>
            {name}
          </Text>
          <View style={styles.end}>
            {date !== "" && <Text style={[glowText.caption, glowText.capitals]}>{date}</Text>}
            <LineIcon path={icons.chevron} size={16} color={homeOnGlow.muted} />
          </View>
        </View>
        <View style={styles.line}>
          {memberCount > 0 && <Pill text={countOf(memberCount, "member")} />}
          {description !== "" && (
            <View style={[beginning, styles.about]}>
              <LineIcon
                path={isQuiet ? icons.book : icons.sparkle}
                size={13}
                color={homeOnGlow.muted}
              />
              <Text numberOfLines={1} style={styles.small}>
                {description}
              </Text>
            </View>
          )}
        </View>
      </View>
    </View>
  );
}

const Pill = ({ text }: { text: string }) => (
  <View style={styles.pill}>
    <Text style={[glowText.caption, glowText.capitals]}>{text}</Text>
  </View>
);

function Quote({ line, isQuiet }: { line: string; isQuiet: boolean }) {
  const { author, quote } = liveMessageParts(line);
  return (
    <View style={[styles.quote, isQuiet && styles.quietQuote]}>
      {line ? (
        <Text numberOfLines={3} style={glowText.lede}>
          {author !== "" && <Text style={styles.author}>{`${author}: `}</Text>}
          {`“${quote}”`}
        </Text>
      ) : (
        <Text style={glowText.lede}>No messages yet.</Text>
      )}
    </View>
  );
}

/** What the room shares, in a line. */
function Shelf({ chat: { name, cover, line, shelfTitle } }: { chat: LiveChatRow }) {
  const beginning = useBeginning(LEAST);
  if (!cover) {
    const note = line ? "Latest note in this room" : "Room quiet for now";
    return (
      <View style={[beginning, glowLook.row]}>
        <LineIcon path={icons.pencil} size={14} color={homeOnGlow.muted} />
        <Text numberOfLines={1} style={styles.small}>
          {shelfTitle || note}
        </Text>
      </View>
    );
  }
  return (
    <View style={[beginning, glowLook.row]}>
      <ResourceThumb remoteUrl={cover} style={styles.cover} />
      <View style={styles.names}>
        <Text style={[glowText.caption, glowText.capitals]}>Shared shelf</Text>
        <Text numberOfLines={1} style={glowText.label}>
          {shelfTitle || line || name.trim()}
        </Text>
      </View>
    </View>
  );
}

/** Room for a long word in letters of the usual size. */
const LEAST = 120;

const styles = StyleSheet.create({
  head: { ...glowLook.row, gap: 10 },
  monogram: {
    alignItems: "center",
    justifyContent: "center",
    width: 44,
    height: 44,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: homeLook.coral,
    backgroundColor: homeLook.coral,
  },
  quietMonogram: { borderColor: homeOnGlow.chipLine, backgroundColor: homeOnGlow.chip },
  letters: { ...glowText.label, fontSize: 16, lineHeight: 20, color: homeOnGlow.plate },
  quietLetters: { color: homeOnGlow.ink },
  names: { flex: 1, minWidth: 0, gap: 2 },
  // In large text the end of a line goes below its beginning.
  line: { ...glowLook.wrap, rowGap: 2 },
  end: { ...glowLook.row, gap: 2 },
  name: { ...glowText.label, fontSize: 17, lineHeight: 22 },
  pill: {
    paddingHorizontal: 8,
    paddingVertical: 1,
    borderRadius: 9,
    backgroundColor: homeOnGlow.chip,
  },
  about: { ...glowLook.row, gap: 4 },
  small: { ...glowText.caption, flexShrink: 1 },
  quote: { paddingStart: 12, borderStartWidth: 2, borderStartColor: homeLook.coral },
  quietQuote: { borderStartColor: homeOnGlow.chipLine },
  author: { ...glowText.lede, ...glowText.label, fontSize: 15, lineHeight: 22 },
  cover: { width: 40, height: 40, borderRadius: 12, backgroundColor: homeOnGlow.chip },
});
