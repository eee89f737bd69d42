import { SECOND } from "../clock";
import { idOfSaved } from "../finds/library";
import { actsByItself } from "../people";
import type { World } from "../world";
import { ANSWERS, VISITS } from "./neighbours.seeds";
import { newComment, newPost, type Post, type Room } from "./room";

/** Plans what people say and show in the rooms while the app is in use. */
export function planVisits(world: World, rooms: Room[]): void {
  for (const { after, room: id, by, text = "", shows } of VISITS) {
    world.clock.after(after, () => {
      const room = rooms.find((entry) => entry.id === id);
      if (!room?.members.some(({ user_id }) => user_id === by)) return;
      const comment = newComment(by, text, world.clock.isoNow());
      room.posts.unshift(newPost(comment, shows && idOfSaved(by, shows)));
    });
  }
}

/** Somebody in the room replies to what a user posts, if anybody there acts by themselves. */
export function answerSoon(world: World, room: Room, post: Post): void {
  const others = room.members.filter(({ user_id }) => actsByItself(world, user_id));
  const someone = others[room.posts.length % others.length];
  const answer = ANSWERS[room.posts.length % ANSWERS.length];
  if (!someone || !answer) return;
  world.clock.after(8 * SECOND, () =>
    post.comments.unshift(newComment(someone.user_id, answer, world.clock.isoNow())),
  );
}
