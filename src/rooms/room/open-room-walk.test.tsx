import { act, render } from "@testing-library/react-native";
import { forgetDrafts } from "../../services/drafts";
import type { Session } from "../../services/http/session";
import { forgetKept } from "../../services/kept";
import { createRoomPost, listRoomPosts } from "../../services/rooms/room-posts-client";
import type { RoomDetail } from "../../services/rooms/room-records";
import { getRoom, muteRoom, updateRoom } from "../../services/rooms/rooms-client";
import { editsAt } from "../../services/saved-texts/saved-texts";
import { forgetAnswers } from "../../services/server-data/changes";
import { dice, slowNetwork, startServer, walkSeeds } from "../../services/testing";
import { useSaves } from "../../services/use-saves";
import { passSlowly } from "../../ui/testing";
import { useMembers } from "../details/use-members";
import { useRoomActions } from "../details/use-room-actions";
import { useRoomTexts } from "../details/use-room-texts";
import type { OpenRoom } from "./open-room";
import { useOpenedRoom } from "./use-opened-room";
import { markRoomOld } from "./use-room";
import { useComposer } from "./writing";

/** Asha owns it. */
const ROOM = "sketch-walks";

/** What the user can do in the open room; nothing of the room before it has come. */
interface Hands {
  open?: ReturnType<typeof useOpenedRoom>;
  composer?: ReturnType<typeof useComposer>;
  room?: RoomDetail;
  texts?: ReturnType<typeof useRoomTexts>;
  actions?: ReturnType<typeof useRoomActions>;
  members?: ReturnType<typeof useMembers>;
}

/** The screens of an open room, without what they draw. */
function Phone({ session, hands }: { session: Session; hands: Hands }) {
  const { save, complain } = useSaves();
  hands.open = useOpenedRoom(session, ROOM);
  const { opened, room } = hands.open;
  hands.composer = useComposer({ session, roomId: ROOM, opened, save, complain, tell: () => {} });
  return room && <Details {...{ session, room, reload: async () => {}, hands }} />;
}

function Details({ hands, ...open }: OpenRoom & { hands: Hands }) {
  const { save } = useSaves();
  hands.room = open.room;
  hands.texts = useRoomTexts(open);
  hands.actions = useRoomActions(open, save, () => {});
  hands.members = useMembers(open, save, () => {});
  return null;
}

/** Every third number tells what becomes of a call. */
function withoutLoss(roll: () => number): () => number {
  let rolled = 0;
  return () => {
    rolled += 1;
    return rolled % 3 === 0 ? 1 : roll();
  };
}

afterEach(() => {
  forgetDrafts();
  forgetAnswers();
  forgetKept();
});

test.each(walkSeeds())("walk %i: the room stays as it was last made", async (seed) => {
  const roll = dice(seed);
  const { session, signIn } = startServer();
  const other = signIn("asha@kiru.example");
  // In every other walk nothing is lost, and nobody else acts: there the room shows as it is, unasked.
  const isAlone = seed % 2 === 0;
  const network = slowNetwork(isAlone ? withoutLoss(roll) : roll);
  /** The user's other phone has a fast connection. */
  const elsewhere = async (job: () => Promise<unknown>) => {
    network.isCalm = true;
    const done = job();
    network.isCalm = false;
    await passSlowly(5);
    await done;
  };

  let hands: Hands = {};
  const open = () => {
    hands = {};
    return render(<Phone session={session} hands={hands} />);
  };
  let view = open();
  const names: string[] = [];
  const words: string[] = [];
  const nameEdit = () =>
    editsAt<"name" | "description">([session.deviceKey, "room texts", ROOM]).get().name;

  /** Of the names that the user has typed, none is written again once it is saved, or a later one was. */
  let firstUnsaved = 0;
  let looked = 0;
  /** A new description brings the name along that the server has. */
  let heldName = "Sketch walks";
  const checkWrites = () => {
    for (const { method, url, body } of network.arrived.slice(looked)) {
      if (method !== "PATCH" || !url.endsWith(ROOM)) continue;
      const { name } = JSON.parse(body);
      const isKept = name === undefined || name === heldName;
      heldName = name ?? heldName;
      if (isKept || name.startsWith("other")) continue;
      expect(names.slice(firstUnsaved)).toContain(name);
      firstUnsaved = names.indexOf(name);
    }
    looked = network.arrived.length;
    if (!nameEdit()) firstUnsaved = names.length;
  };

  for (let step = 0; step < 40; step += 1) {
    const { texts, actions, composer, room, members } = hands;
    const what = roll();
    const word = `w${step}`;
    await act(async () => {
      if (what < 0.1) {
        if (texts) names.push(word);
        texts?.type("name", word);
      } else if (what < 0.2) {
        if (texts) words.push(word);
        texts?.type("description", `${texts.texts.description} ${word}`);
      } else if (what < 0.35) void texts?.save().catch(() => {});
      else if (what < 0.42) void actions?.toggleMute();
      else if (what < 0.49) void actions?.makePublic(!room?.is_public);
      else if (what < 0.52) void actions?.invite();
      else if (what < 0.55) void actions?.revoke(actions.openInvites[0]?.id);
      else if (what < 0.57) void actions?.removeCollection(room?.collections[0]?.id ?? "");
      else if (what < 0.6) {
        const member = members?.members.find(({ role }) => role !== "owner");
        if (member) members?.act(member, member.role === "admin" ? "make-member" : "make-admin");
      } else if (what < 0.7) {
        if (room) words.push(word);
        if (room) composer?.type(composer.text ? `${composer.text} ${word}` : word);
      } else if (what < 0.8) composer?.send();
      else if (what < 0.84) void hands.open?.opened.loadNewPosts().catch(() => {});
      else if (what < 0.87) markRoomOld(session, ROOM);
    });
    if (what > 0.95) {
      view.unmount();
      view = open();
    } else if (what > 0.87 && !isAlone) {
      const kind = roll();
      await elsewhere(() => {
        if (kind < 0.3) return updateRoom(other, ROOM, { name: `other ${word}` });
        if (kind < 0.5) return updateRoom(other, ROOM, { is_public: roll() < 0.5 });
        if (kind < 0.7) return muteRoom(other, ROOM, roll() < 0.5);
        return createRoomPost(other, ROOM, { text: `other ${word}` });
      });
    }
    await passSlowly(roll() < 0.35 ? 0 : roll() * 2500);
    checkWrites();
  }

  await passSlowly(60_000);
  network.isCalm = true;
  const checkShown = async () => {
    const held = getRoom(session, ROOM);
    await passSlowly(10);
    expect({ ...hands.room, post_count: 0 }).toEqual({ ...(await held), post_count: 0 });
  };
  if (isAlone) await checkShown();
  if (!hands.room) await act(async () => hands.open?.openAgain());
  await passSlowly(100);
  for (let press = 0; press < 3; press += 1) {
    await act(async () => {
      void hands.texts?.save().catch(() => {});
      hands.composer?.send();
    });
    await passSlowly(100);
  }
  checkWrites();
  // The answer to any change tells all that has become of the room.
  await act(async () => void hands.actions?.toggleMute());
  await passSlowly(100);

  await checkShown();
  const said = listRoomPosts(session, ROOM);
  await passSlowly(10);
  expect(hands.texts?.texts).toEqual({
    name: hands.room?.name,
    description: hands.room?.description,
  });
  expect(hands.composer?.text).toBe("");
  const bodies = (await said).items.filter(({ mine }) => mine).map(({ body }) => body);
  const there = `${hands.room?.description} ${bodies.join(" ")}`.match(/(?<!other )\bw\d+/g) ?? [];
  expect(there.sort()).toEqual(words.sort());
  const [lastName] = network.arrived.filter(({ body }) => body.includes('"name"')).slice(-1);
  if (lastName) expect(hands.room?.name).toBe(JSON.parse(lastName.body).name);
});
