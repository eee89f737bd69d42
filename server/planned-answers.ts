/*
 * Lets planned replies step in before the real handlers. Plans wait in a list that
 * createPlannedAnswers keeps to itself; for each request the middleware takes the oldest one that
 * fits and has uses left, and that plan decides on delay, silence or content. Without one the
 * request goes on as usual.
 */
import type { MiddlewareHandler } from "hono";
import type { PlannedAnswer } from "./controls.types";

export interface PlannedAnswers {
  plan(answer: PlannedAnswer): void;
  take(method: string, url: URL): PlannedAnswer | undefined;
}

export function createPlannedAnswers(): PlannedAnswers {
  const waiting: { answer: PlannedAnswer; left: number }[] = [];
  return {
    plan: (answer) => {
      waiting.push({ answer, left: answer.times ?? 1 });
    },
    take: (method, url) => {
      const plan = waiting.find(({ answer, left }) => left > 0 && isMeant(answer, method, url));
      if (plan) plan.left -= 1;
      return plan?.answer;
    },
  };
}

function isMeant(answer: PlannedAnswer, method: string, url: URL): boolean {
  const sameMethod = !answer.method || answer.method === method;
  return sameMethod && [url.pathname, url.pathname + url.search].includes(answer.path);
}

export function answersFirst(answers: PlannedAnswers): MiddlewareHandler {
  return async (context, next) => {
    const answer = answers.take(context.req.method, new URL(context.req.url));
    if (!answer) return next();
    // The real handler runs first here, so its effects happen even if the reply is then replaced
    // or never comes.
    if (answer.acts) await next();
    if (answer.never) return new Promise<never>(() => {});
    if (answer.delayMs) await new Promise((done) => setTimeout(done, answer.delayMs));

    const { status, body, text } = answer;
    if (status === undefined && body === undefined && text === undefined) return next();
    // null stands for no body, as a status such as 204 demands; a planned body of null is still
    // sent, as the text "null".
    const content = text ?? (body === undefined ? null : JSON.stringify(body));
    const type = text === undefined ? "application/json" : "text/plain; charset=utf-8";
    const reply = new Response(content, {
      status: status ?? 200,
      headers: { "Content-Type": type },
    });
    if (!answer.acts) return reply;
    context.res = reply;
  };
}
