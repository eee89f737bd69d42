import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { REST_MS } from "../../platform/press-meant";
import { createSlot } from "../../platform/slot";
import { forgetAnswers } from "../../services/server-data/changes";
import { dice, slowNetwork, startServer, walkSeeds } from "../../services/testing";
import { OnScreen } from "../../ui/on-screen";
import { pass, passSlowly, pressBack, tap } from "../../ui/testing";
import { BattleZoneScreen } from "./BattleZoneScreen";
import type { ZoneRequest } from "./battle-zone";
import { ZONE_TABS, type ZoneTab } from "./tab-trail";
import { ZoneFrame } from "./ZoneFrame";

/** What notices and links ask for, and how that is headed. */
const REQUESTS: readonly [ZoneRequest, string][] = [
  [{ kind: "fight", fightId: "" }, "Fights"],
  [{ kind: "fighter", userId: "amara" }, "Amara Eze"],
  [{ kind: "fighter", userId: "" }, "Fighters"],
  [{ kind: "profile" }, "Profile"],
];
/** Buttons that lead to what they name. */
const WAYS = /^Open (Amara|Bilal)|^(Open|Join) .+ community$|^(Practice zone|Search fighters)$/;
/** How it can go wrong to ask for the fights, and for the user as a fighter. */
const TROUBLE = [
  { path: "/api/v1/battlezone/battles/", body: { battles: [] } },
  { path: "/api/v1/battlezone/battles/", status: 503 },
  { path: "/api/v1/battlezone/fighters/requests/mine/", status: 503 },
];

/** Before there is a tab. */
const NOTHING = "Vazuva Vive";
/** The tab, or what has the whole screen in its place. */
function title(): string {
  const tab = screen.queryByRole("tab", { selected: true });
  const heading = screen.getAllByRole("heading")[0];
  return tab?.props.accessibilityLabel ?? [heading.props.children].flat().join("");
}
const search = () => screen.queryByPlaceholderText("Search fighters");
const inSight = () => [title(), search()?.props.value];

afterEach(forgetAnswers);

test.each(walkSeeds(4))("walk %i: only a press changes what is in sight", async (seed) => {
  const roll = dice(seed);
  const oneOf = <Item,>(items: readonly Item[]) => items[Math.floor(roll() * items.length)];
  const { session, controls } = startServer();
  const network = slowNetwork(roll);
  const requests = createSlot<ZoneRequest>();
  const drawn = (active: boolean) => (
    <OnScreen value={active}>
      <BattleZoneScreen {...session} requests={requests} onClose={() => {}} />
    </OnScreen>
  );
  // It stands beside Home first, where it finds out that she is a fighter.
  network.isCalm = true;
  const view = render(drawn(false));
  await pass(10);
  network.isCalm = false;
  view.rerender(drawn(true));
  await pass(roll() * 4000);

  /** What each tab showed last. */
  const left = new Map<ZoneTab | null, string>();
  const openTab = () => screen.UNSAFE_getByType(ZoneFrame).props.tab;

  /** Answers with what it has to lead to, if that is known. */
  async function pressSomething(): Promise<string | undefined> {
    const what = roll();
    const field = search();
    if (what < 0.15) {
      await pressBack();
    } else if (what < 0.3) {
      const [request, name] = oneOf(REQUESTS);
      await act(async () => requests.put(request));
      return name;
    } else if (what < 0.5 && field) {
      fireEvent.changeText(field, oneOf(["", "a", "am"]));
    } else if (what < 0.65) {
      const { id, label } = oneOf(ZONE_TABS);
      const tab = screen.queryByRole("tab", { name: label });
      if (tab) tap(tab);
      return tab ? (left.get(id) ?? label) : undefined;
    } else {
      const way = oneOf(screen.queryAllByRole("button", { name: WAYS }));
      const label = way?.props.accessibilityLabel;
      if (way) tap(way);
      return label;
    }
  }

  for (let step = 0; step < 12; step += 1) {
    // What she asks for comes at once, while older answers are still on their way.
    network.isCalm = true;
    // The tabs take no press when her profile has just come beside them.
    await pass(REST_MS);
    const next = await pressSomething();
    await passSlowly(1500);
    if (next) expect(next.toLowerCase()).toContain(title().toLowerCase());
    left.set(openTab(), title());

    network.isCalm = false;
    const seen = inSight();
    for (const active of [roll() < 0.3, true]) {
      if (roll() < 0.4) controls.answerNext(oneOf(TROUBLE));
      view.rerender(drawn(active));
      await passSlowly(roll() * 4000);
      if (seen[0] !== NOTHING) expect(inSight()).toEqual(seen);
    }
  }
  view.unmount();
});
