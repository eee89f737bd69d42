import { act, renderHook } from "@testing-library/react-native";
import { findEdits } from "../../services/finds/find-texts";
import { createFind, getFind } from "../../services/finds/finds-client";
import { showFind } from "../../services/finds/show-find";
import type { Session } from "../../services/http/session";
import { forgetEdits } from "../../services/saved-texts/saved-texts";
import { forgetAnswers } from "../../services/server-data/changes";
import {
  dice,
  keepServerInTime,
  slowNetwork,
  startServer,
  walkSeeds,
} from "../../services/testing";
import { useSave } from "../../services/use-save";
import { pass, passSlowly } from "../../ui/testing";
import { useFind } from "./use-find";
import { useNote } from "./use-note";

afterEach(() => {
  forgetEdits();
  forgetAnswers();
});

function usePage(session: Session, findId: string) {
  const { find, reload } = useFind(session, findId);
  if (!find) throw new Error("It was shown before");
  const saving = useSave("Could not save the note");
  return { reload, ...useNote({ session, find, saving }) };
}

test.each(walkSeeds())("walk %i: a find's note keeps everybody's words once", async (seed) => {
  const roll = dice(seed);
  const { session, signIn, controls } = startServer("leo@kiru.example");
  keepServerInTime(controls);
  const find = await createFind(session, { url: "https://my.example/slow-bread-recipe" });
  showFind(session, find);
  const reachServer = jest.mocked(globalThis.fetch).getMockImplementation() ?? fetch;
  const otherPhone = { Authorization: `Bearer ${signIn("leo@kiru.example").deviceKey}` };
  const network = slowNetwork(roll);
  const words: string[] = [];

  /** Another phone has no part in the turns of this one: who writes between look and save is lost. */
  const writeElsewhere = (word: string) =>
    findEdits(session, find.id).inTurn(async () => {
      const call = (method: string, body?: string) =>
        reachServer(`${session.apiBaseUrl}/api/v1/finds/${find.id}`, {
          method,
          body,
          headers: otherPhone,
        });
      const { note } = await (await call("GET")).json();
      await call("PATCH", JSON.stringify({ note: `${word} ${note}`.trim() }));
    });

  const open = () => renderHook(() => usePage(session, find.id));
  let page = open();
  const note = () => page.result.current;
  for (let step = 0; step < 40; step += 1) {
    const what = roll();
    const word = `w${step}`;
    if (what < 0.4) {
      words.push(word);
      act(() => note().type(`${note().text} ${word}`));
    } else if (what < 0.65) act(() => note().save());
    else if (what < 0.75) act(() => void note().reload());
    else if (what < 0.85) {
      page.unmount();
      await passSlowly(roll() * 3000);
      page = open();
    } else {
      words.push(word);
      void writeElsewhere(word);
    }
    await passSlowly(roll() < 0.35 ? 0 : roll() * 2500);
  }

  // The page stays open, and nobody presses anything more.
  act(() => note().save());
  network.isCalm = true;
  await pass(20 * 60_000);
  const asked = getFind(session, find.id);
  await pass(10);
  expect((await asked).note.split(/\s+/).sort()).toEqual(words.sort());
});
