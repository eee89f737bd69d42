import { isoTime } from "../clock";
import { bodyOf, type RequestContext, textOf } from "../http";
import { nameOf } from "../people";
import { refuse } from "../refuse";
import { stateOf, type World } from "../world";

/** What is said in a fight or in a private zone. */
export interface Line {
  id: number;
  by: string;
  text: string;
  at: number;
}

const PAGE = 30;
/** In signs, as fields count them: an emoji is one. */
const LONGEST = 2000;

/** One number for all chats, so that a line can never be taken for another. */
const countOf = stateOf(() => ({ lines: 0 }));

export function say(world: World, chat: Line[], by: string, text: string, at: number): Line {
  const line = { id: ++countOf(world).lines, by, text, at };
  chat.push(line);
  return line;
}

/** The part of a chat that a request asks for, the oldest first. `began` is when its room opened. */
export function chatPart(world: World, context: RequestContext, chat: Line[], began: number) {
  const after = Number(context.req.query("after_id") ?? 0);
  const before = Number(context.req.query("before_id") ?? 0);
  const newer = chat.filter(({ id }) => id > after && (before <= 0 || id < before));
  // Who has missed a lot reads on from where they were, or lines between the two would be lost.
  const part = after > 0 ? newer.slice(0, PAGE) : newer.slice(-PAGE);
  return context.json({ messages: part.map((line) => lineRecord(world, line, began)) });
}

export async function takeLine(
  world: World,
  context: RequestContext,
  chat: Line[],
  by: string,
  began: number,
) {
  const text = textOf((await bodyOf(context)).text).trim();
  if (!text) refuse(400, "Write something first.");
  if ([...text].length > LONGEST) refuse(400, "This line is too long.");
  return context.json(lineRecord(world, say(world, chat, by, text, world.clock.now()), began));
}

const lineRecord = (world: World, { id, by, text, at }: Line, began: number) => ({
  id,
  user_id: by,
  display_name: nameOf(world, by),
  text,
  sent_at: isoTime(at),
  at: Math.max(0, (at - began) / 1000),
});
