import { SECOND } from "../clock";
import type { World } from "../world";
import { type Find, learnFrom } from "./find";
import { readSource } from "./read-source";

/** Reads the source of a find over the next seconds; much longer when its link says "slow". */
export function analyse(world: World, find: Find): void {
  const analysis: Find["analysis"] = { ...find.analysis, status: "pending" };
  find.analysis = analysis;
  // A newer analysis takes the place of this one, which then has nothing more to say.
  const after = (seconds: number, action: () => void) =>
    world.clock.after(seconds * SECOND, () => {
      if (find.analysis === analysis) action();
    });

  after(1, () => {
    analysis.status = "running";
  });
  after(/slow/i.test(find.url) ? 30 : 5, () => finishAnalysis(find));
}

/** A link with "fail", "partial" or "empty" in it ends like that, so that each can be seen. */
export function finishAnalysis(find: Find): void {
  const outcome = find.url.match(/fail|partial|empty/i)?.[0].toLowerCase();
  find.analysis.status =
    outcome === "fail" ? "failed" : outcome === "partial" ? "partial" : "ready";
  if (outcome === "fail" || outcome === "empty") return;

  const reading = readSource(find);
  const { points, steps, picture, ...outside } = reading;
  learnFrom(find, outcome === "partial" ? outside : reading);
  find.ownShelf = reading.shelf;
  if (!find.isFiled) find.category = reading.shelf;
}
