/*
 * Serves the assistant's tasks over HTTP: listing them, talking in them, and acting on the mail or
 * event that an answer has staged. Both routes that take a message share reply, which charges for
 * it, finds the answer and records both sides. Tasks are looked up under the request's own
 * account, so an id from elsewhere ends in a 404.
 */
import { spendCredits } from "../accounts";
import { SECOND } from "../clock";
import { accountOf, bodyOf, createRoutes, type RequestContext, type Routes, textOf } from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { answerTo } from "./answers";
import { cloneOf } from "./clone";
import { sendStaged } from "./outbox";
import { say, type Task, tasksOf } from "./tasks";
import { titleFrom } from "./title";

/**
 * Credits for one message. Sending a staged mail or marking an event takes none here.
 */
const REPLY_PRICE = 1;

/** The assistant's tasks: they are asked about, and answered. */
export function talkRoutes(world: World): Routes {
  const routes = createRoutes();

  const taskIn = (context: RequestContext): Task =>
    tasksOf(world, accountOf(context)).find(({ id }) => id === context.req.param("id")) ??
    refuse(404, "This task is no longer here.");

  const messageIn = (context: RequestContext) =>
    taskIn(context).messages.find(({ id }) => id === context.req.param("mid")) ??
    refuse(404, "This message is no longer here.");

  // Works on a copy, so the clone's state is added to the response and not to the stored task.
  const taskRecord = (context: RequestContext, task: Task) => ({
    ...task,
    clone_accepted: cloneOf(world, accountOf(context)).isAccepted,
  });

  /** Says what the user wrote and what the assistant answers. A message without an answer isn't kept. */
  const reply = async (context: RequestContext, task?: Task) => {
    const account = accountOf(context);
    const { text: written, place } = await bodyOf(context);
    const text = textOf(written).trim();
    if (!text) refuse(400, "Write something first.");
    // Comes after the check for empty text, which therefore costs nothing, and before anything is
    // recorded, so a user without credits leaves no task behind.
    spendCredits(account, REPLY_PRICE);
    await world.pause((1 + Math.random()) * SECOND);

    const question = { text, place: textOf(place).trim(), world, account };
    // Must run before the user's words are recorded: the last message is then still the
    // assistant's, and "yes" can refer to what it offered.
    const answer = answerTo(question, task?.messages.at(-1));
    // An empty id starts a new task. The id that comes back puts the answer into the same one.
    const { id } = say(world, account, task?.id ?? "", "user", { body: text });
    const answered = say(world, account, id, "assistant", answer);
    // Only a task without a title gets one, so the first message names it for good.
    answered.title ||= titleFrom(text);
    return context.json(taskRecord(context, answered));
  };

  routes.get("/assistant/threads", (context) => {
    const tasks = tasksOf(world, accountOf(context));
    return context.json({ items: tasks.map(({ id, title }) => ({ id, title })) });
  });

  routes.get("/assistant/threads/:id", (context) =>
    context.json(taskRecord(context, taskIn(context))),
  );

  routes.post("/assistant/threads", (context) => reply(context));

  routes.post("/assistant/threads/:id/messages", (context) => reply(context, taskIn(context)));

  routes.post("/assistant/threads/:id/messages/:mid/send", async (context) => {
    const message = messageIn(context);
    if (!message.pending_mail) refuse(400, "There is no mail to send here.");
    // Two requests can both be waiting here, so sendStaged has to see to it that the mail goes out
    // once.
    await world.pause(SECOND);
    sendStaged(world, accountOf(context), message);
    return context.json(message);
  });

  routes.post("/assistant/threads/:id/messages/:mid/calendar", (context) => {
    const message = messageIn(context);
    if (!message.pending_event) refuse(400, "There is no event to add here.");
    else message.pending_event.status = "added";
    return context.json(message);
  });

  routes.post("/assistant/clone", async (context) => {
    const clone = cloneOf(world, accountOf(context));
    // Only a literal true accepts. Anything else, a missing field included, withdraws an earlier
    // consent.
    clone.isAccepted = (await bodyOf(context)).accept === true;
    return context.json({ clone_accepted: clone.isAccepted });
  });

  return routes;
}
