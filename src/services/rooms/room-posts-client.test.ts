/*
 * Plays through posts, comments, reports and notices against the test server. Most steps change
 * something and then list it again, so they check what the server keeps and not just the answer to
 * the change. Where the form of a request matters, the last recorded one is looked at.
 */
import { getFind, listFinds } from "../finds/finds-client";
import { startServer } from "../testing";
import {
  listRecentRoomShares,
  listRoomNotices,
  readRoomNotices,
  registerRoomPushToken,
} from "./room-notices-client";
import {
  blockRoomUser,
  createRoomComment,
  createRoomPost,
  deleteRoomComment,
  deleteRoomPost,
  likeRoomPost,
  listRoomComments,
  listRoomPosts,
  reportRoomTarget,
  saveRoomPost,
  unlikeRoomPost,
} from "./room-posts-client";

const ROOM = "sketch-walks";

test("a post is shared, liked, answered, saved and deleted", async () => {
  const { session, controls } = startServer();
  const [find] = (await listFinds(session, { limit: 1 })).items;
  await createRoomPost(session, ROOM, { find_id: find?.id ?? "" });
  // The list is newest first, so the post just made is its first item.
  const [post] = (await listRoomPosts(session, ROOM)).items;
  expect(post).toMatchObject({ mine: true, save: { id: find?.id, title: find?.title } });
  // Without a cursor the query holds the sort alone.
  expect(controls.requests().at(-1)?.query).toEqual({ sort: "new" });

  const id = post?.id ?? "";
  // The count goes from 0 to 1 and back, as nobody else has liked a post this new.
  expect(await likeRoomPost(session, id)).toEqual({ liked: true, like_count: 1 });
  expect(await unlikeRoomPost(session, id)).toEqual({ liked: false, like_count: 0 });
  const copy = await saveRoomPost(session, id);
  // Found by the id of the copy, which shows that it is in the user's own library.
  expect(await getFind(session, copy.id)).toMatchObject({ title: find?.title });

  await createRoomComment(session, id, "Bring a pencil");
  const [comment] = (await listRoomComments(session, id)).items;
  expect(comment).toMatchObject({ body: "Bring a pencil", mine: true });
  await deleteRoomComment(session, comment?.id ?? "");
  expect((await listRoomComments(session, id)).total).toBe(0);

  await deleteRoomPost(session, id);
  expect((await listRoomPosts(session, ROOM)).items[0]?.id).not.toBe(id);
});

test("what somebody reports or blocks is gone for them", async () => {
  const { session } = startServer();
  const posts = async () => (await listRoomPosts(session, ROOM)).items;
  // Only posts by others are taken; the first is reported, and the author of the second is
  // blocked.
  const [first, second] = (await posts()).filter(({ mine }) => !mine);

  await reportRoomTarget(session, "post", first?.id ?? "");
  await blockRoomUser(session, second?.author_id ?? "");
  const left = await posts();
  expect(left.map(({ id }) => id)).not.toContain(first?.id);
  // Blocking works by author, so none of their posts may be left, not just the second one.
  expect(left.map(({ author_id }) => author_id)).not.toContain(second?.author_id);
});

test("notices are read one by one or all at once", async () => {
  const { session, controls } = startServer();
  // Asks the server anew each time, so it shows what has really been marked.
  const unread = async () =>
    (await listRoomNotices(session)).filter(({ read }) => !read).map(({ id }) => id);

  const [first = "", ...others] = await unread();
  await readRoomNotices(session, first);
  // The other notices must stay unread and in the same order.
  expect(await unread()).toEqual(others);
  await readRoomNotices(session);
  // An empty body stands for all notices.
  expect(controls.requests().at(-1)?.body).toEqual({});
  expect(await unread()).toEqual([]);
});

test("recent shares name their room and find", async () => {
  const { session, controls } = startServer();
  const [share] = await listRecentRoomShares(session);
  expect(share).toMatchObject({ room_name: expect.any(String), save: { id: expect.any(String) } });

  await registerRoomPushToken(session, "phone-1");
  // 204 means an answer without content, which suits a call that reads nothing from it.
  expect(controls.requests().at(-1)).toMatchObject({ body: { token: "phone-1" }, status: 204 });
});
