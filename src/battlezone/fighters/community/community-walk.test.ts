// Somebody joins a community and leaves it, follows its fighter, posts pictures and sends them again when
// that has failed, on a slow line that loses calls and answers, while their other phone does the same.
import { act, renderHook } from "@testing-library/react-native";
import { forgetAnswers, reloadLists } from "../../../services/server-data/changes";
import { dice, slowNetwork, startServer, walkSeeds } from "../../../services/testing";
import { pass } from "../../../ui/testing";
import {
  followFighter,
  joinCommunity,
  leaveCommunity,
  loadCommunity,
} from "../../core/clients/fighters-client";
import { useZoneSaves } from "../../core/use-zone-saves";
import { useCommunity } from "./use-community";

afterEach(() => {
  jest.restoreAllMocks();
  forgetAnswers();
});

test.each(walkSeeds())(
  "walk %i ends as the server has it, with each picture once",
  async (seed) => {
    const { session, signIn } = startServer("leo@kiru.example");
    const otherPhone = signIn("leo@kiru.example");
    const soon = async <Answer>(asked: Promise<Answer>) =>
      (await Promise.all([asked, pass(100)]))[0];
    await soon(followFighter(session, "arjun"));
    await soon(joinCommunity(session, "arjun"));

    const { result } = renderHook(() => useCommunity(session, useZoneSaves(), true));
    act(() => result.current.open({ user_id: "arjun", is_you: false, you_joined: true }, () => {}));
    await pass(100);
    const opened = () => {
      if (!result.current.opened) throw new Error("No community is open");
      return result.current.opened;
    };

    const roll = dice(seed);
    const network = slowNetwork(roll);
    const sent: string[] = [];
    let typed = 0;
    function post() {
      const { you_joined, you_follow } = opened().community;
      if (!you_joined || !you_follow) return;
      // Who sees that a picture wasn't sent sends the same again, or another one.
      if (typed === 0 || sent.includes(`${typed}`) || roll() < 0.5) typed += 1;
      const picture = `${typed}`;
      const image_url = `https://a.example/${picture}`;
      opened().onSend({ text: "", link_url: "", image_url }, () => sent.push(picture));
    }
    const deeds = [
      () => opened().onJoin(),
      () => opened().onLeave(),
      () => opened().onFollow(),
      () => void joinCommunity(otherPhone, "arjun").catch(() => {}),
      () => void leaveCommunity(otherPhone, "arjun").catch(() => {}),
      ...[post, post, post, post],
    ];
    for (let step = 0; step < 30; step++) {
      act(() => deeds[Math.floor(roll() * deeds.length)]?.());
      await pass(roll() * 7000);
    }
    await pass(60_000);
    network.isCalm = true;
    // As at the next opening.
    reloadLists([session.deviceKey, "community"]);
    await pass(50_000);

    const { you_joined, you_follow } = await soon(loadCommunity(otherPhone, "arjun"));
    expect(opened().community).toMatchObject({ you_joined, you_follow });
    const { posts } = await soon(joinCommunity(otherPhone, "arjun"));
    const own = posts
      .filter(({ mine }) => mine)
      .map(({ image_url }) => image_url.split("/").at(-1));
    expect(own).toEqual([...new Set(own)]);
    expect(own).toEqual(expect.arrayContaining(sent));
  },
);
