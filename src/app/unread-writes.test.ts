/*
 * Checks that what the user does is still sent when the reads around it fail or lag behind. A deed
 * runs in two halves: the outer one reads what it needs and mounts its hook, the function it
 * returns does the writing. The tests change the server's behaviour around these halves, let time
 * pass and then look through the server's record of requests. DEEDS is run with reads refused,
 * IN_A_ROW with reads that still tell of the time before the user's last step.
 */
import { act, renderHook } from "@testing-library/react-native";
import { sendChallenge } from "../battlezone/profile/booking/send-challenge";
import { renameShelf } from "../curatorix/library/shelves-client";
import { useFiling } from "../curatorix/sheets/use-filing";
import { useContact } from "../personas/contact/use-contact";
import { useAnswersForm } from "../personas/own/use-answers-form";
import { fakeKeyboardSide } from "../platform/testing";
import { newRoomAt } from "../rooms/compose/new-room";
import { deleteOnce } from "../services/finds/find-deeds";
import { createFind, listFinds, updateFindNote } from "../services/finds/finds-client";
import { showFind } from "../services/finds/show-find";
import { acceptFriendRequest, listFriends, listRequests } from "../services/friends/friends-client";
import { LONGEST_LAG_MS } from "../services/http/just-told";
import type { Session } from "../services/http/session";
import { keepServerInTime, startServer } from "../services/testing";
import { fetchThreads } from "../services/writing/threads-client";
import { saveWriterPick } from "../services/writing/writer-list-sync";
import { useFriendActions } from "../social/friends/use-friend-actions";
import { pass } from "../ui/testing";

/** Knows what it needs; what it gives is done once nothing can be read any more. */
type Deed = (session: Session) => Promise<() => unknown>;

/**
 * The keys are both test names and patterns, matched from the start of "METHOD path". "DELETE
 * /api/v1/finds/" therefore fits any find's id, and ".*" spans the id in a move.
 */
const DEEDS: Record<string, Deed> = {
  "DELETE /api/v1/finds/": async (session) => {
    const { items } = await listFinds(session);
    return () => deleteOnce(session, items[0]?.id ?? "");
  },
  "POST /api/v1/finds/.*/move": async (session) => {
    const { items, shelves } = await listFinds(session);
    const ways = { onFiled: () => {}, onDeleted: () => {} };
    const findId = items[0]?.id ?? "";
    const { result } = renderHook(() => useFiling({ ...session, findId, shelves, ...ways }));
    return () => result.current.file("move", "The fern book");
  },
  "POST /api/v1/finds/rooms": async (session) => {
    newRoomAt(session).name.type("Ferns");
    return () => newRoomAt(session).create(async () => []);
  },
  "DELETE /api/v1/friends/": async (session) => {
    const [friend] = await listFriends(session);
    const { result } = renderHook(() => useFriendActions(session, "", async () => true));
    // Without a friend nothing would be sent, and the test would fail on an empty list instead of
    // passing unnoticed.
    return () => friend && result.current.act("remove", friend);
  },
  "DELETE /api/v1/persona/threads/": async (session) => {
    const [thread] = (await fetchThreads(session)).items;
    if (!thread) throw new Error("No chat");
    const ways = { onThreadUpdated: () => {}, onDeleted: () => {} };
    const { result } = renderHook(() => useContact({ ...session, thread, ...ways }));
    return () => result.current.removal.confirm();
  },
  "POST /api/v1/persona/me/onboard": async (session) => {
    const { result } = renderHook(() => useAnswersForm({ ...session, onFinished: () => {} }));
    await pass();
    // Answers and moves on until the last question, which is left to the deed because leaving it
    // is what sends the form. The bound ends the loop after 19 rounds should the last question
    // never come.
    for (let question = 1; !result.current.isLast && question < 20; question += 1) {
      // Takes the first option, or a plain text where a question has none. Moving on is an act of
      // its own, so that it uses the hook's result as rendered with the answer.
      act(() => result.current.setAnswer(result.current.question?.options?.[0]?.id ?? "Asha"));
      act(() => result.current.next());
    }
    return () => result.current.next();
  },
  "PATCH /api/v1/persona/me": async (session) => () =>
    saveWriterPick(session, "rewrite", "dry", true),
  "POST /api/v1/battlezone/bookings": async (session) => () =>
    sendChallenge(session, {
      opponent_id: "priya",
      starts_at: new Date().toISOString(),
      length_minutes: 2,
      fight_type: "squat",
      instant: true,
    }),
};

/**
 * Reduces each matching request to the first digit of its status, so 201 and 204 both give 2.
 * Expecting [2] then means sent once and accepted: a repeat would give [2, 2], a refusal [4].
 */
const writtenBy = ({ requests }: Server["controls"], call: string) =>
  requests()
    .filter((sent) => `${sent.method} ${sent.path}`.match(`^${call}`))
    .map((sent) => Math.floor(sent.status / 100));
type Server = ReturnType<typeof startServer>;

// Runs each deed twice, since being forbidden and not being found are different answers that code
// may treat differently.
test.each(
  Object.entries(DEEDS).flatMap(([call, deed]) => [
    { call, deed, status: 403 },
    { call, deed, status: 404 },
  ]),
)("$call goes out where what is read before it answers $status", async ({ call, deed, status }) => {
  fakeKeyboardSide();
  const { session, controls } = startServer();
  // Has to finish before the refusals start, or the deed would lack the ids and hooks it works
  // with.
  const doIt = await deed(session);
  controls.behave({ refuses: [{ path: "*", status }] });
  // The promise is let go, not awaited, because the deed may need the time that passes on the next
  // line to finish.
  await act(async () => void doIt());
  await pass(1000);
  expect(writtenBy(controls, call)).toEqual([2]);
});

/** What the user has just done, and what they do next: reads still tell how things were before. */
const IN_A_ROW: Record<string, Deed> = {
  "DELETE /api/v1/finds/": async (session) => {
    // The longest lag lies between the two notes but not after the second, so the deletion starts
    // while a read can still tell of "Ask Diya".
    const { id } = await createFind(session, { text: "Ferns" });
    const note = async (text: string) => showFind(session, await updateFindNote(session, id, text));
    await note("Ask Diya");
    await pass(LONGEST_LAG_MS);
    await note("Ask Zoya");
    return () => deleteOnce(session, id);
  },
  "POST /api/v1/finds/.*/move": async (session) => {
    const { items } = await listFinds(session);
    await renameShelf(session, "The fern book", "Ferns");
    // Written by hand, because a list read now could still call the shelf "The fern book".
    const shelves = [{ category: "Ferns" }];
    const ways = { onFiled: () => {}, onDeleted: () => {} };
    const findId = items[0]?.id ?? "";
    const { result } = renderHook(() => useFiling({ ...session, findId, shelves, ...ways }));
    return () => result.current.file("move", "Ferns");
  },
  "DELETE /api/v1/friends/": async (session) => {
    const [asking] = (await listRequests(session)).incoming;
    if (!asking) throw new Error("No request");
    await acceptFriendRequest(session, asking.friendship_id);
    const { result } = renderHook(() => useFriendActions(session, "", async () => true));
    // Made from the request instead of read, since the list of friends may not hold somebody
    // accepted a moment ago.
    return () => result.current.act("remove", { ...asking, relation: "friends" });
  },
};

test.each(Object.entries(IN_A_ROW))(
  "%s goes out right after what it follows",
  async (call, deed) => {
    const { session, controls } = startServer();
    keepServerInTime(controls);
    controls.behave({ lagMs: 3000 });
    const doIt = await deed(session);
    await act(async () => void doIt());
    // Twice the longest lag leaves room for a deed that first waits until reads have caught up.
    await pass(2 * LONGEST_LAG_MS);
    expect(writtenBy(controls, call)).toEqual([2]);
  },
);
