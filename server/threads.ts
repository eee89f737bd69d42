/*
 * Serves an account's chats and the personas of the people in them. Handlers for a single chat
 * look it up with find, change writes the sent fields into that same object, and threadRecord or
 * personaRecord picks what the answer shows. A change made through one path therefore shows in the
 * other.
 */
import { type Chat, chatsOf } from "./chats";
import {
  accountOf,
  bodyOf,
  createRoutes,
  type Fields,
  isRecord,
  pageOf,
  type RequestContext,
  type Routes,
  textOf,
} from "./http";
import { refuse } from "./refuse";
import type { World } from "./world";

const PAGE = 12;

/** What the user can say about the contact of a chat. */
const PERSONA_FIELDS = [
  "contact_name",
  "tone",
  "goal",
  "relationship",
  "closeness",
  "voice",
  "instructions",
] as const;

/** The captured chats, and the personas of the people in them. */
export function threadRoutes(world: World): Routes {
  const routes = createRoutes();

  // Searches only the caller's own chats; an id that is not among them ends in the 404.
  const find = (context: RequestContext) => {
    const chats = chatsOf(world, accountOf(context));
    const chat = chats.find(({ id }) => id === context.req.param("id"));
    return chat ?? refuse(404, "This person is no longer here.");
  };

  routes.get("/threads", (context) => {
    const threads = chatsOf(world, accountOf(context)).map(threadRecord);
    return context.json(pageOf(threads, context.req.query("before"), PAGE));
  });

  routes.get("/threads/:id/messages", (context) => context.json(find(context).messages));

  // The chat is looked up before the body is read, so a missing one gives the 404 whatever was
  // sent.
  routes.patch("/threads/:id", async (context) =>
    context.json(threadRecord(change(find(context), await bodyOf(context)))),
  );

  routes.get("/persona/threads/:id", (context) => context.json(personaRecord(find(context))));

  routes.patch("/persona/threads/:id", async (context) =>
    context.json(personaRecord(change(find(context), await bodyOf(context)))),
  );

  routes.post("/persona/threads/:id/onboard", async (context) => {
    const { answers } = await bodyOf(context);
    if (!isRecord(answers)) return refuse(400, "Answer a few questions first.");
    // Only answers named like a persona field reach the chat's own fields; the whole record is
    // kept beside them as wizard_answers.
    const chat = change(find(context), answers);
    Object.assign(chat, { source: "onboarding", wizard_answers: answers });
    return context.json(personaRecord(chat));
  });

  routes.delete("/persona/threads/:id", (context) => {
    const chats = chatsOf(world, accountOf(context));
    // Works because chatsOf gives the same array with the same objects both times, so indexOf
    // meets the very chat that find returned. If there is none, find refuses before anything is
    // cut out.
    chats.splice(chats.indexOf(find(context)), 1);
    return context.body(null, 204);
  });

  return routes;
}

function change(chat: Chat, changes: Fields): Chat {
  for (const field of PERSONA_FIELDS) {
    // A field that was not sent stays as it is, while an empty text overwrites it. Other names,
    // such as "id" or "messages", are ignored.
    if (changes[field] !== undefined) chat[field] = textOf(changes[field]);
  }
  chat.title = chat.contact_name;
  return chat;
}

/**
 * Takes out the four fields that the list does not show. A field newly added to Chat would appear
 * in the list unless it is named here too.
 */
function threadRecord({ instructions, source, wizard_answers, messages, ...thread }: Chat) {
  return thread;
}

/**
 * Works the other way round: only what is listed gets out.
 */
function personaRecord(chat: Chat) {
  const fields = PERSONA_FIELDS.map((field) => [field, chat[field]]);
  const { source, wizard_answers } = chat;
  return { ...Object.fromEntries(fields), source, wizard_answers };
}
