import type { Controls, PlannedAnswer } from "./controls.types";
import { bodyOf, createRoutes, type Routes, textOf } from "./http";

/** The controls over HTTP, so that the browser has them too. */
export function localRoutes(controls: Controls): Routes {
  const routes = createRoutes();

  routes.get("/time", (context) => context.json({ now: controls.now() }));

  /** Takes `now`, a time to set, or `advance`, milliseconds to move on. */
  routes.post("/time", async (context) => {
    const { now, advance } = await bodyOf(context);
    if (typeof now === "number") controls.setTime(now);
    if (typeof advance === "number") controls.advanceTime(advance);
    return context.json({ now: controls.now() });
  });

  routes.post("/answers", async (context) => {
    controls.answerNext(await context.req.json<PlannedAnswer>());
    return context.json({ ok: true });
  });

  routes.get("/requests", (context) => context.json(controls.requests()));

  routes.get("/outbox", (context) => context.json(controls.outbox()));

  routes.post("/sign-in", async (context) => {
    const { email } = await bodyOf(context);
    return context.json({ device_key: controls.signIn(textOf(email)) });
  });

  routes.get("/staff-key", (context) => context.json({ staff_key: controls.staffKey() }));

  routes.post("/credits", async (context) => {
    const { email, credits } = await bodyOf(context);
    controls.setCredits(textOf(email), Number(credits));
    return context.json({ ok: true });
  });

  /** Takes `email` and what the fight is like, as in `ArrangedBattle`. */
  routes.post("/battles", async (context) => {
    const { email, ...fight } = await bodyOf(context);
    return context.json({ id: controls.arrangeBattle(textOf(email), fight) });
  });

  routes.post("/app-config", async (context) => {
    controls.changeAppConfig(await bodyOf(context));
    return context.json({ ok: true });
  });

  routes.post("/manners", async (context) => {
    controls.behave(await bodyOf(context));
    return context.json({ ok: true });
  });

  routes.post("/interviews", async (context) => {
    controls.changeInterviews(await bodyOf(context));
    return context.json({ ok: true });
  });

  routes.post("/live-room", async (context) => {
    const { room, identity, can_publish } = await bodyOf(context);
    const person = { identity: textOf(identity), canPublish: can_publish === true };
    return context.json(controls.openLiveRoom(context.req.url, textOf(room), person));
  });

  routes.post("/live-video", async (context) => {
    controls.setLiveVideoAway((await bodyOf(context)).away === true);
    return context.json({ ok: true });
  });

  routes.post("/reset", (context) => {
    controls.reset();
    return context.json({ ok: true });
  });

  return routes;
}
