import { createRoomPost } from "../../services/rooms/room-posts-client";
import { startServer } from "../../services/testing";
import { createOpenedRoom } from "./opened-room";
import { ownMessage } from "./own-message";

test("more messages than a page holds, just said, stay in their order", async () => {
  const { session } = startServer();
  const { loadNewPosts, posts, saying } = createOpenedRoom(session, "sunday-kitchen");
  await loadNewPosts();
  const said = Array.from({ length: 40 }, (_, at) => `Message ${at}`);
  for (const text of said) {
    const post = await createRoomPost(session, "sunday-kitchen", { text });
    saying.add(ownMessage(post?.id ?? "", { words: text }));
  }
  for (let time = 0; time < 3; time += 1) {
    await loadNewPosts();
    const newest = posts.get().items.slice(0, said.length);
    expect(newest.map(({ body }) => body).reverse()).toEqual(said);
  }
  // Who comes back at once has a page of them, and the others above it.
  const again = createOpenedRoom(session, "sunday-kitchen");
  await again.loadNewPosts();
  const page = again.posts.get().items.map(({ body }) => body);
  expect(page.reverse()).toEqual(said.slice(-page.length));
});
