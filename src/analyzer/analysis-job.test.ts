/*
 * Tests the analysis job without a screen, by its state and by what it tells the lists. The tests
 * prepare the server's answers in the order they will be read, call the job, and move a fake clock
 * to let the next reads happen. Where prepared answers run out, the server answers for itself; it
 * has none of the made-up ids, and the job then calls the analysis gone.
 */
import { holdCalls, startServer } from "../services/testing";
import { pass } from "../ui/testing";
import { createCreatorPack } from "./analyses-client";
import { createAnalysisJob } from "./analysis-job";

const ANALYSES = "/api/v1/analyzer";
/**
 * The pause before a running analysis is read again, in milliseconds.
 */
const STEP = 1600;
const LATER = { detail: "Later" };

function open() {
  const { session, controls } = startServer();
  const lists = { add: jest.fn(), show: jest.fn(), remove: jest.fn(), reload: jest.fn() };
  const job = createAnalysisJob(session, lists);
  // The id comes from the path: "/a/cancel" splits into "", "a" and "cancel" and gives "a", while
  // "" has no second piece and gives "new". The stage's detail is what a failed analysis shows as
  // its error.
  const answer = (path: string, status: string, times = 1, method = "GET") => {
    const [, id = "new"] = path.split("/");
    const body = { id, analysis: { status, stages: [{ status, detail: `It is ${status}` }] } };
    controls.answerNext({ path: ANALYSES + path, method, times, status: 200, body });
  };
  return {
    job,
    lists,
    controls,
    answer,
    begin: () =>
      job.begin(() => createCreatorPack(session, { url: "https://a.example", notes: "" })),
    asked: () => controls.requests().filter(({ method }) => method === "GET").length,
    now: () => {
      const { pack, isWorking, isShown, error } = job.state.get();
      return { open: pack && `${pack.id} ${pack.analysis.status}`, isWorking, isShown, error };
    },
  };
}

test("a new analysis is followed until it is done, and no longer", async () => {
  const { begin, answer, asked, now, lists } = open();
  answer("", "pending", 1, "POST");
  answer("/new", "running");
  answer("/new", "failed");
  await begin();
  expect(now()).toEqual({ open: "new pending", isWorking: true, isShown: true, error: "" });
  await pass(STEP - 1);
  // One millisecond short of the pause nothing has been asked; the next one brings the first read.
  expect(asked()).toBe(0);
  await pass(1);
  expect(now()).toMatchObject({ open: "new pending", isWorking: true });
  await pass(20 * STEP);
  // Two reads in all, though twenty more pauses went by: the second said failed, which ends the
  // following.
  expect(asked()).toBe(2);
  expect(now()).toMatchObject({ open: "new failed", isWorking: false, error: "It is failed" });
  const told = [...lists.add.mock.calls, ...lists.show.mock.calls];
  expect(told.map(([pack]) => pack.analysis.status)).toEqual(["pending", "pending", "failed"]);
});

test("one that was closed stays closed when it is done", async () => {
  const { job, begin, answer, now } = open();
  answer("", "pending", 1, "POST");
  answer("/new", "ready");
  await begin();
  job.close();
  expect(now()).toMatchObject({ isWorking: true, isShown: false });
  await pass(STEP);
  expect(now()).toMatchObject({ open: "new ready", isShown: false });
});

test.each(["running", "failed"])(
  "an old one that is %s says nothing once it was closed",
  async (status) => {
    const { job, answer, now } = open();
    answer("/a", status);
    // Left for a read that may still come after the closing; its failure must not show.
    answer("/a", "failed");
    await job.open("a");
    job.close();
    await pass(STEP);
    expect(now()).toMatchObject({ isWorking: false, isShown: false, error: "" });
  },
);

test("a lost line gives up no analysis: after some failures it says so, and comes right", async () => {
  const { job, answer, controls, now } = open();
  answer("/a", "running");
  // A web page in the server's place is no answer either.
  controls.answerNext({ path: `${ANALYSES}/a`, status: 200, text: "<p>Back soon</p>", times: 9 });
  await job.open("a");
  // After 3.6 seconds the unreadable replies are still kept quiet; 4 seconds later the error
  // shows, but the work goes on.
  await pass(STEP + 2000);
  expect(now()).toMatchObject({ open: "a pending", isWorking: true, error: "" });
  await pass(4000);
  expect(now()).toMatchObject({ isWorking: true, error: "Could not refresh the pack" });
  await pass(10 * 60_000);
  expect(now()).toMatchObject({ isWorking: false, error: "This analysis is gone." });
});

test("one that couldn't be opened comes by itself, or by another try", async () => {
  const { job, answer, controls, now } = open();
  const fail = () => controls.answerNext({ path: `${ANALYSES}/a`, status: 503, body: LATER });
  const failed = { open: null, isWorking: false, isShown: true, error: "Later" };
  const ready = { open: "a ready", isWorking: false, isShown: true, error: "" };
  fail();
  await job.open("a");
  expect(now()).toEqual(failed);
  answer("/a", "ready");
  // Nobody calls the job here: it reads again on its own within two seconds.
  await pass(2000);
  expect(now()).toEqual(ready);
  fail();
  await job.open("a");
  answer("/a", "ready");
  await job.openAgain();
  expect(now()).toEqual(ready);
});

test("one that was deleted elsewhere is over at the next return", async () => {
  const { job, answer, now } = open();
  answer("/a", "ready");
  await job.open("a");
  // A finished analysis is not followed, so renew is what has it read again; the one prepared
  // answer was used by open.
  job.renew();
  await pass(2000);
  expect(now()).toMatchObject({ open: null, error: "This analysis is gone." });
});

test.each([
  ["ready", { open: "a ready", error: "" }],
  ["running", { error: "This is taking too long. Open it from Recent in a minute." }],
])("after the phone has slept, one that is %s is asked for first", async (status, told) => {
  const { job, answer, asked, now } = open();
  answer("/a", "running");
  answer("/a", status, 9);
  await job.open("a");
  // Moves the clock without running timers, as when a phone sleeps. The seven minutes are past the
  // job's limit, yet it reads once before it gives up: two reads in all, with the one from open.
  jest.setSystemTime(Date.now() + 7 * 60_000);
  await pass(9 * STEP);
  expect(now()).toMatchObject({ ...told, isWorking: false });
  expect(asked()).toBe(2);
});

test.each([
  ["opened", "GET", "/a", ({ job }: ReturnType<typeof open>) => job.open("a")],
  ["begun", "POST", "", ({ begin }: ReturnType<typeof open>) => begin().catch(() => {})],
  ["stopped", "POST", "/a/cancel", ({ job }: ReturnType<typeof open>) => job.stop()],
  [
    "thrown away",
    "DELETE",
    "/a",
    ({ job }: ReturnType<typeof open>) => job.remove().catch(() => {}),
  ],
])("one that was just %s leaves the next one alone", async (_, method, path, act) => {
  for (const status of ["running", "refused"]) {
    const opened = open();
    const { job, answer, controls, now } = opened;
    answer("/b", "ready");
    // Stop and remove work on the open analysis, so these two cases open "a" first.
    if (path.startsWith("/a") && method !== "GET") {
      answer("/a", "running");
      await job.open("a");
    }
    if (status === "running") answer(path, status, 1, method);
    else controls.answerNext({ path: ANALYSES + path, method, status: 500 });
    // Holds the first action's call until "b" is open, so its answer, good or refused, comes too
    // late; the three pauses afterwards would bring out a follow-up read for it.
    const letGo = holdCalls(method, ANALYSES + path);
    const acting = act(opened);
    await job.open("b");
    letGo();
    await acting;
    await pass(3 * STEP);
    expect(now()).toEqual({ open: "b ready", isWorking: false, isShown: true, error: "" });
    jest.restoreAllMocks();
  }
});

test("a stop that fails goes on following; one that works leads back", async () => {
  const { job, answer, controls, now, asked } = open();
  answer("/a", "running", 3);
  await job.open("a");
  // A web page has no message to show, so the job's own words appear instead.
  controls.answerNext({ path: `${ANALYSES}/a/cancel`, status: 503, text: "<html>" });
  await job.stop();
  expect(now()).toMatchObject({ isShown: true, error: "Could not stop that analysis" });
  const before = asked();
  await pass(STEP);
  expect(asked()).toBe(before + 1);

  answer("/a/cancel", "cancelled", 1, "POST");
  await job.stop();
  await pass(9 * STEP);
  expect(now()).toEqual({ open: "a cancelled", isWorking: false, isShown: false, error: "" });
  // Nine pauses went by without another read: a stop that works ends the following.
  expect(asked()).toBe(before + 1);
});

test("one that is gone already closes, and leaves the lists", async () => {
  const { job, lists, answer, controls, now } = open();
  answer("/a", "ready");
  await job.open("a");
  controls.answerNext({ method: "DELETE", path: `${ANALYSES}/a`, status: 502, body: LATER });
  // The failed delete is checked against this read: the analysis is still there, so remove
  // rejects. At the second try the server knows no "a", which counts as removed.
  answer("/a", "ready");
  await expect(job.remove()).rejects.toThrow("Later");
  expect(now()).toMatchObject({ open: "a ready", error: "" });
  await job.remove();
  expect(now()).toMatchObject({ open: null, error: "" });
  expect(lists.remove).toHaveBeenCalledWith("a");
});

test("a start that fails may have arrived: the lists are asked", async () => {
  const { begin, controls, now, lists } = open();
  // Other calls work with the key.
  controls.answerNext({ path: ANALYSES, status: 401, times: 2 });
  // The expectation is attached before the clock moves, since the rejection may come while time
  // passes and would otherwise be unhandled.
  const begun = expect(begin()).rejects.toThrow(/^Session expired\. Sign out/);
  await pass(1000);
  await begun;
  expect(now()).toEqual({ open: null, isWorking: false, isShown: false, error: "" });
  expect(lists.reload).toHaveBeenCalledTimes(1);
});
