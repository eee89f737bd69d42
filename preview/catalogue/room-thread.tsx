/*
 * Shows the messages of a room, first one by one, then with replies, then as a whole room. POSTS
 * lists what sets each message apart; somePost turns an entry into a post, for a Card of its own
 * or for the long THREAD. Room keeps in local state what the user types, which replies are open
 * and whether the room is muted, and hands all of it to RoomView. Nothing reaches a server:
 * sending only clears the text.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { dusk } from "../../src/rooms/thread/dusk";
import { MessageCard } from "../../src/rooms/thread/MessageCard";
import { PostReplies } from "../../src/rooms/thread/PostReplies";
import { RoomView } from "../../src/rooms/thread/RoomView";
import type { PostActions } from "../../src/rooms/thread/room-view.types";
import { someFind, somePost, someReply } from "../../src/rooms/thread/testing";
import { type RoomPost, readRoomDetail } from "../../src/services/rooms/room-records";
import { homeGlowCompactStyle } from "../../src/ui/glow/glow";
import { ShellGlowHost } from "../../src/ui/glow/HomeGlowFill";
import { OnItsWay } from "../../src/ui/thread/OnItsWay";
import { useThread } from "../../src/ui/thread/use-thread";
import { Opens } from "./Opens";
import { picture } from "./picture";

const nothing = async () => {};
/**
 * A full set of actions, so that a Card needs none of its own. Room replaces just toggleReplies.
 */
const noActions: PostActions = {
  toggleLike: nothing,
  toggleReplies: nothing,
  save: nothing,
  openFind: nothing,
  report: nothing,
  block: nothing,
  reportReply: nothing,
  // Resolves to null and not to a replay, so a recording here has none to play.
  loadReplay: async () => null,
};

const save = { ...someFind, image_url: picture("sea-2") };

/**
 * Travels as JSON text in the body of a post, as does the poll of "Another program's record",
 * whose kind differs.
 */
const recording = {
  kind: "zone-recording",
  zone_id: "window-seat",
  messages: [{ at: 4, name: "Kabir", text: "Loser carries the tent" }],
};

const long =
  "The bus leaves at 10.40 at night from the second gate, not the first. Bring a jacket, a cup and something that can't be explained to a conductor.";

/**
 * Keys are the titles in the catalogue, values the changes to a default post. Order counts: THREAD
 * takes the first six entries, so one put among them changes the long thread too.
 */
const POSTS: Record<string, Partial<RoomPost>> = {
  "Somebody's words, liked by others": { body: "window seat for me", like_count: 3 },
  "Liked by the user": { body: long, like_count: 1, liked: true },
  "The user's own": { body: "I'm in and I'm not paying.", mine: true },
  "The user's own, long": { body: long, mine: true, like_count: 12 },
  "A find": { save },
  "The user's own find, with words": { save, body: "Look at this", mine: true },
  "A find with neither picture nor detail": {
    save: { ...save, image_url: "", topic: "", summary: "", category: "" },
  },
  "A private zone's recording": { body: JSON.stringify(recording) },
  "Another program's record": { body: '{"kind":"poll","question":"Bus or car?"}' },
  "Neither words nor find, nor name, nor time": { author_name: "", created_at: "" },
  "A name and a word without end": {
    author_name: "Bartholomew Featherstonehaugh-Cholmondeley of the Second Gate",
    body: `https://kiru.example/${"boulders-and-buses-".repeat(6)}`,
  },
};

/**
 * The props are spread after the defaults, so a caller can replace the post, the busy state or the
 * open replies. Children follow the message on the same ground, which is where WithReplies puts
 * its replies.
 */
function Card({
  children,
  ...props
}: Partial<Parameters<typeof MessageCard>[0]> & { children?: ReactNode }) {
  return (
    <View style={{ ...homeGlowCompactStyle, maxWidth: 390 }}>
      <View style={{ gap: 8, padding: 16, backgroundColor: dusk }}>
        <MessageCard
          post={somePost({ body: "Can it sink?" })}
          actions={noActions}
          areRepliesOpen={false}
          isBusy={false}
          {...props}
        />
        {children}
      </View>
    </View>
  );
}

/**
 * The id "busy" stands both on a reply and in busyIds, which marks that one reply as busy; they
 * have to stay the same. More replies are on offer, but loadMore brings none, so the offer
 * remains.
 */
function WithReplies() {
  const [draft, setDraft] = useState("");
  return (
    <Card areRepliesOpen>
      <PostReplies
        replies={{
          postId: "post",
          items: [
            someReply({}),
            someReply({ id: "mine", author_name: "Asha", body: "It's a basket.", mine: true }),
            someReply({ id: "busy", body: long }),
          ],
          hasMore: true,
          loadMore: nothing,
          draft,
          isSending: false,
          type: setDraft,
          // Empties the field and adds no reply, as the items are fixed.
          send: () => setDraft(""),
          onTyping: nothing,
        }}
        actions={noActions}
        busyIds={new Set(["busy"])}
      />
    </Card>
  );
}

/**
 * Six kinds of post and seven names have no common divisor, so a pairing returns only after 42
 * posts: post 6 has the words of post 0 but comes from Guest 6. The id stands after the spread and
 * keeps each post unique.
 */
const THREAD = Array.from({ length: 300 }, (_, i) =>
  somePost({ ...Object.values(POSTS)[i % 6], id: `post-${i}`, author_name: `Guest ${i % 7}` }),
);

/** A room whose buttons change nothing but what the server needn't know. */
function Room({ posts, sending, onBack, ...state }: Partial<Parameters<typeof RoomView>[0]>) {
  // The remaining props go to RoomView last and win over what is set here. That is how a specimen
  // shows a room of null, an error or no live zones.
  const [text, type] = useState("");
  const [draft, setDraft] = useState("");
  const [openId, setOpenId] = useState("");
  // ROOM is declared further down, which works because it is read only when Room is drawn, after
  // the whole module has run.
  const [room, setRoom] = useState(ROOM);
  // No older messages are brought in, so the thread stays at the posts it was given.
  const thread = useThread(nothing);
  // State without a setter keeps one object for as long as the room is mounted, so the actions
  // give no message a reason to be drawn anew.
  const [actions] = useState({
    ...noActions,
    // Reads the open id from the updater, since this function is made once and would otherwise
    // know only the first value. Pressing the same post closes its replies, and pressing another
    // moves them there.
    toggleReplies: (id: string) => setOpenId((now) => (now === id ? "" : id)),
  });
  return (
    <ShellGlowHost>
      <RoomView
        room={room}
        posts={posts ?? []}
        isKnown
        sending={sending ?? []}
        error=""
        composer={{ text, isSending: false, type, send: () => type("") }}
        replies={
          openId
            ? {
                postId: openId,
                items: [someReply({})],
                hasMore: false,
                loadMore: nothing,
                draft,
                isSending: false,
                type: setDraft,
                // Clears the draft and leaves the replies open, with the same single reply as
                // before.
                send: () => setDraft(""),
                onTyping: nothing,
              }
            : null
        }
        actions={actions}
        busyIds={NONE}
        thread={thread}
        liveZones={ZONES}
        onOpenZone={nothing}
        onBack={onBack ?? nothing}
        onOpenDetails={nothing}
        onToggleMute={() => setRoom({ ...room, muted: !room.muted })}
        onShareFind={nothing}
        {...state}
      />
    </ShellGlowHost>
  );
}

// One and the same, as in the app: then only what changes is drawn anew.
const NONE = new Set<string>();
/**
 * Goes through readRoomDetail, so the room has the shape the reader gives to a server's record.
 * Names double as user ids and must therefore differ.
 */
const ROOM = readRoomDetail({
  id: "hampi",
  name: "Hampi, long weekend",
  description: "Two days, nine boulders, one bus.",
  member_count: 7,
  members: ["Kabir", "👩‍🍳 Farhan", "priya"].map((name) => ({ name, user_id: name })),
});
/**
 * Kept outside Room so that each draw passes the same array. A specimen can replace it, as the one
 * without messages does with [].
 */
const ZONES = [
  { id: "zone-1", name: "Window seat", people: 1 },
  { id: "zone-2", name: "Sunday stares", people: 4 },
];

/**
 * Each entry of POSTS becomes a specimen by itself. In the last one, a null room without an error
 * stands for opening, and a null room with an error and onTryAgain for a failure.
 */
export const roomThreadSpecimens = [
  ...Object.entries(POSTS).map(([title, changes]) => ({
    title,
    node: <Card post={somePost(changes)} />,
  })),
  { title: "While something is done to it", node: <Card isBusy post={somePost({ save })} /> },
  {
    title: "On its way",
    node: (
      <OnItsWay line={{ id: "", onItsWay: long }}>
        <Card post={somePost({ body: long, mine: true })} />
      </OnItsWay>
    ),
  },
  { title: "With its replies", node: <WithReplies /> },
  {
    title: "A room",
    node: (
      <>
        <Opens
          label="Three hundred messages"
          screen={(close) => <Room posts={THREAD} onBack={close} />}
        />
        <Opens
          label="No message, and something failed"
          screen={(close) => <Room liveZones={[]} error="Could not send" onBack={close} />}
        />
        <Opens label="Still opening" screen={(close) => <Room room={null} onBack={close} />} />
        <Opens
          label="Couldn't be opened"
          screen={(close) => (
            <Room room={null} error="Could not open room" onTryAgain={nothing} onBack={close} />
          )}
        />
      </>
    ),
  },
];
