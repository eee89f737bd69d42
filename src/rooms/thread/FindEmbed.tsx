import { StyleSheet, View } from "react-native";
import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import type { RoomPost } from "../../services/rooms/room-records";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { useLocalTime } from "../../ui/use-local-time";
import { roomClock } from "./room-clock";
import type { PostActions } from "./room-view.types";
import { threadIcons } from "./thread-icons";

interface FindEmbedProps {
  post: RoomPost;
  actions: PostActions;
  /** The find is being kept, or its post is about to go. */
  isBusy: boolean;
}

/** The find that a post shares. */
export function FindEmbed({ post, actions, isBusy }: FindEmbedProps) {
  const { save: find, created_at } = post;
  const time = useLocalTime(() => roomClock(created_at));
  if (!find) return null;
  // What couldn't be read, or isn't yet, has no title.
  const title = find.title.trim() || "Shared";
  const detail = [find.topic, find.summary].filter(Boolean).join(" · ") || find.category;
  return (
    <View>
      <CalmButton aria-label={title} onPress={() => actions.openFind(find.id)} style={styles.card}>
        <View style={styles.cover}>
          <ResourceThumb
            findId={find.id}
            remoteUrl={find.image_url}
            style={StyleSheet.absoluteFill}
          />
          {time !== "" && <Text style={styles.time}>{time}</Text>}
        </View>
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {detail !== "" && (
            <Text numberOfLines={2} style={[glowText.caption, italicFace()]}>
              {detail}
            </Text>
          )}
        </View>
      </CalmButton>
      {/* Beside the card's own button: screen readers don't find one within another. */}
      <View style={styles.bookmark}>
        <IconButton
          label="Save to Curatorix"
          icon={threadIcons.bookmark}
          disabled={isBusy}
          onPress={() => actions.save(post)}
        />
      </View>
    </View>
  );
}

const COVER_HEIGHT = 176;

const styles = StyleSheet.create({
  card: { overflow: "hidden", borderRadius: 16, backgroundColor: homeOnGlow.plate },
  cover: { height: COVER_HEIGHT, backgroundColor: homeOnGlow.chip },
  time: {
    ...glowText.caption,
    position: "absolute",
    end: 8,
    bottom: 8,
    paddingHorizontal: 8,
    paddingVertical: 2,
    overflow: "hidden",
    borderRadius: 10,
    color: homeOnGlow.ink,
    backgroundColor: homeOnGlow.plate,
  },
  words: { gap: 2, minHeight: 60, justifyContent: "center", padding: 10, paddingEnd: 60 },
  title: { ...glowText.label, fontSize: 15, lineHeight: 20 },
  bookmark: { position: "absolute", top: COVER_HEIGHT + 10, end: 10 },
});
