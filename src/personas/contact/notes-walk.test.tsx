/*
 * Walks at random through the contact page on a slow network and checks that no note gets lost. In
 * 30 steps it types, saves, refreshes, reopens the page or changes the notes from another phone,
 * each time adding a word of its own. Then everything is left to settle, and the server and the
 * field must both hold exactly those words.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { RefreshControl } from "../../platform/scrolling/refresh-control";
import { forgetDrafts } from "../../services/drafts";
import { fetchContactPersona, patchContactPersona } from "../../services/persona/persona-client";
import { forgetAnswers } from "../../services/server-data/changes";
import { dice, slowNetwork, startServer, walkSeeds } from "../../services/testing";
import { fetchThreads } from "../../services/writing/threads-client";
import { pass } from "../../ui/testing";
import { ContactFlowScreen } from "./ContactFlowScreen";

// Answers and drafts outlive the page, so the next seed would start with them.
afterEach(() => {
  forgetAnswers();
  forgetDrafts();
});

/**
 * Sorted, so the order of words doesn't count, but a lost or doubled one does.
 */
const wordsOf = (notes = "") => notes.split(/\s+/).sort();
const field = () => screen.queryByLabelText("About this person");
const press = (name: string | RegExp) => {
  // With no such button enabled the step does nothing.
  const [button] = screen.queryAllByRole("button", { name, disabled: false });
  if (button) fireEvent.press(button);
};
const pull = () => fireEvent(screen.UNSAFE_getByType(RefreshControl), "refresh");

/** In small steps, so that answers come while things are drawn. */
async function wait(ms: number) {
  // 400 passes as 150, 150 and 100; 0 still passes once.
  for (let left = ms; left >= 0; left -= 150) await pass(Math.min(left, 150));
}

test.each(walkSeeds())("walk %i: nobody's notes about a person are lost", async (seed) => {
  const roll = dice(seed);
  const { session } = startServer();
  const [thread] = (await fetchThreads(session)).items;
  const network = slowNetwork(roll);
  /** What happens on another phone, in no time. */
  const elsewhere = async <Answer,>(act: () => Promise<Answer>): Promise<Answer> => {
    // Has to come before the act, whose requests would be slow otherwise.
    network.isCalm = true;
    const acting = act();
    await pass(20);
    network.isCalm = false;
    return acting;
  };
  const held = async () => (await fetchContactPersona(session, thread.id)).instructions ?? "";
  const words = wordsOf(await elsewhere(held));
  const open = () =>
    render(
      <ContactFlowScreen
        {...session}
        thread={thread}
        snapshotJson=""
        onBack={() => {}}
        onThreadUpdated={() => {}}
        onDeleted={() => {}}
      />,
    );

  let view = open();
  for (let step = 0; step < 30; step += 1) {
    const what = roll();
    const word = `#${step}#`;
    const notes = field();
    const add = (text: string) => (roll() < 0.6 ? `${text} ${word}` : `${word} ${text}`);
    // Without a field this falls through to pressing save.
    if (what < 0.4 && notes) {
      fireEvent.changeText(notes, add(notes.props.value));
      words.push(word);
    } else if (what < 0.6) press("Save changes");
    else if (what < 0.7) pull();
    else if (what < 0.8) {
      view.unmount();
      view = open();
    } else if (what < 0.9 && network.onWay === 0) {
      await elsewhere(async () =>
        patchContactPersona(session, thread.id, { instructions: add(await held()) }),
      );
      words.push(word);
    } else press(/^(Open .+ personality|Try again)$/);
    await wait(roll() < 0.35 ? 0 : roll() * 2500);
  }

  // Lets late answers arrive first, then opens, reloads and saves what is still a draft.
  network.isCalm = true;
  await pass(30_000);
  press(/^Open .+ personality$/);
  await pass(600);
  press("Try again");
  pull();
  await pass(600);
  press("Save changes");
  await pass(600);
  // Sorts words in place, which the next check relies on.
  expect(wordsOf(await elsewhere(held))).toEqual(words.sort());
  expect(wordsOf(field()?.props.value)).toEqual(words);
});
