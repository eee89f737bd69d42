/*
 * Turns the seeds into an account's chat records and keeps them current. Both exported functions
 * work on the list from `storedChatsOf`, so arrivals, sorting and writer calls touch the same
 * objects. Arrivals are planned while that list is built and happen only when the clock's `runDue`
 * finds them due.
 */
import { type Account, accountStateOf } from "./accounts";
import { ARRIVALS, CHATS, type SeededChat } from "./chats.seeds";
import { isoTime } from "./clock";
import type { World } from "./world";

const WRITER_PACKAGE = "com.kiru.type.writer";

/** A chat that the keyboard captured, together with the persona of its contact. */
export interface Chat {
  id: string;
  app_package: string;
  contact_name: string;
  title: string;
  tone: string;
  goal: string;
  relationship: string;
  closeness: string;
  voice: string;
  summary: string;
  last_active_at: string;
  instructions: string;
  source: string;
  wizard_answers: Record<string, unknown>;
  messages: { id: string; role: string; text: string }[];
}

const storedChatsOf = accountStateOf((account, world) => {
  const { startedAt } = world.clock;
  const seeds = CHATS[account.id] ?? [];
  // Counted from the clock's start, not from now, so the times don't depend on when the list is
  // built.
  const chats = seeds.map((seed) => chatOf(seed, startedAt - seed.age));
  for (const { after, chat: id, text } of ARRIVALS[account.id] ?? []) {
    world.clock.after(after, () => {
      const chat = chats.find((other) => other.id === id);
      // The length is read on arrival, so the number follows whatever messages the chat holds by
      // then.
      chat?.messages.push({ id: `${id}-${chat.messages.length + 1}`, role: "them", text });
      if (chat) chat.last_active_at = world.clock.isoNow();
    });
  }
  return chats;
});

/** The account's chats, the latest first. */
export function chatsOf(world: World, account: Account): Chat[] {
  const chats = storedChatsOf(world, account);
  // ISO times in UTC sort as text in order of time. The sort changes the stored list itself.
  return chats.sort((a, b) => b.last_active_at.localeCompare(a.last_active_at));
}

/** Each writer tool that was used stands among the chats once, at the time of its last use. */
export function noteWriterCall(world: World, account: Account, mode: string): void {
  const chats = chatsOf(world, account);
  const id = `writer-${mode}`;
  const known = chats.find((chat) => chat.id === id);
  if (known) known.last_active_at = world.clock.isoNow();
  else chats.push(chatOf({ id, app: WRITER_PACKAGE, name: mode, age: 0 }, world.clock.now()));
}

function chatOf(seed: SeededChat, lastActive: number): Chat {
  // `age` is taken out only to keep it from the record.
  const { id, app, name, age, lines = [], ...persona } = seed;
  return {
    id,
    app_package: app,
    contact_name: name,
    title: name,
    tone: "",
    goal: "",
    relationship: "",
    closeness: "",
    voice: "",
    summary: "",
    instructions: "",
    ...persona,
    last_active_at: isoTime(lastActive),
    source: "",
    wizard_answers: {},
    messages: lines.map((line, index) => ({
      id: `${id}-${index + 1}`,
      role: line.startsWith("> ") ? "me" : "them",
      text: line.replace(/^> /, ""),
    })),
  };
}
