import { useEffect, useState } from "react";
import type { battleRecord } from "../../../server/battlezone/battle-record";
import { BattleListScreen } from "../../../src/battlezone/battles/BattleListScreen";
import { BattleZoneFlow } from "../../../src/battlezone/battles/BattleZoneFlow";
import type { CalledFight } from "../../../src/battlezone/battles/use-opened-battle";
import { createSlot } from "../../../src/platform/slot";
import type { Session } from "../../../src/services/http/session";
import { hideGameTutorial } from "../../../src/ui/tutorials/tutorial-memory";
import type { BenchParts } from "../../bench/bench-part";
import { Staged } from "./Staged";
import { inSeconds, openRoom, readWire, stage, stagedId } from "./stage";

type Battle = ReturnType<typeof battleRecord>;

/** How far a fight has come. */
const MOMENTS = {
  before: { startsIn: 600, status: "open", fight: { phase: "waiting" } },
  check: { startsIn: 60, status: "open", fight: { phase: "check" } },
  started: {
    startsIn: -30,
    status: "open",
    fight: {
      phase: "live",
      clock_ends_at: inSeconds(600),
      challenger_count: 7,
      opponent_count: 9,
      raising_open: true,
    },
  },
  result: { startsIn: -150, status: "open", fight: { phase: "settled", reason: "clock" } },
  over: { startsIn: -3600, status: "ended", fight: { phase: "settled", reason: "clock" } },
};

/** A fight at one of its moments, where the user fights, or watches. */
async function stageFight(session: Session, id: string, at: keyof typeof MOMENTS, fights: boolean) {
  const { battles } = await readWire<{ battles: Battle[] }>(session, "/api/v1/battlezone/battles/");
  const own = battles.find(({ fight }) => fight.you_side !== "");
  if (!own) throw new Error("The user has no fight");
  // Its guide would lie over whichever moment this is.
  await hideGameTutorial(own.fight_type);
  const { startsIn, status, fight } = MOMENTS[at];
  const first = fights ? { id: "you", name: "Asha Menon" } : { id: "zoya", name: "Zoya" };
  const isOver = fight.phase === "settled";
  const people = [
    { user_id: "kabir", display_name: "Kabir", identity: "kabir", is_host: true },
    { user_id: "meera", display_name: "Meera", identity: "meera", is_speaker: true },
    { user_id: "you", display_name: "Asha Menon", identity: "you", is_you: true },
  ];
  const battle = {
    ...own,
    id,
    status,
    starts_at: inSeconds(startsIn),
    ends_at: inSeconds(startsIn + 120),
    countdown_seconds: Math.max(0, startsIn),
    challenger_id: first.id,
    challenger_name: first.name,
    opponent_id: "ben",
    opponent_name: "Ben",
    you_are_inside: true,
    you_are_speaker: fights,
    people,
    fight: {
      ...own.fight,
      ...fight,
      you_side: fights ? "challenger" : "",
      ...(isOver && {
        challenger_count: 12,
        opponent_count: 9,
        result: "win",
        winner_id: first.id,
        winner_name: first.name,
      }),
    },
  };
  const path = `/api/v1/battlezone/battles/${id}`;
  await stage({
    ...Object.fromEntries(
      ["", "join/", "leave/", "check/", "squat/"].map((call) => [`${path}/${call}`, battle]),
    ),
    [`${path}/chat/`]: { messages: [] },
    [`${path}/token/`]: await openRoom(id, "you", fights),
  });
}

/** The list of fights, or one of them. */
function Fights({ session, fightId }: { session: Session; fightId?: string }) {
  const [requests] = useState(() => createSlot<CalledFight>());
  useEffect(() => {
    if (fightId) requests.put({ fightId });
  }, [requests, fightId]);
  return <BattleZoneFlow session={session} requests={requests} />;
}

function Fight(props: { session: Session; at: keyof typeof MOMENTS; fights?: boolean }) {
  const { session, at, fights = false } = props;
  const id = stagedId(`${at}-${fights}`);
  return (
    <Staged prepare={() => stageFight(session, id, at, fights)}>
      <Fights session={session} fightId={id} />
    </Staged>
  );
}

export const fightScreens = {
  "bz-fights": ({ session }) => (
    <Staged>
      <Fights session={session} />
    </Staged>
  ),
  "bz-fights-empty": () => (
    <Staged>
      <BattleListScreen
        battles={[]}
        errorBelow={() => ""}
        onReload={async () => {}}
        busyId=""
        openError=""
        onWatch={() => {}}
      />
    </Staged>
  ),
  "bz-watch": ({ session }) => <Fight fights session={session} at="before" />,
  "bz-check": ({ session }) => <Fight fights session={session} at="check" />,
  "bz-clock": ({ session }) => <Fight fights session={session} at="started" />,
  "bz-result": ({ session }) => <Fight fights session={session} at="result" />,
  "bz-watch-view": ({ session }) => <Fight session={session} at="before" />,
  "bz-clock-view": ({ session }) => <Fight session={session} at="started" />,
  "bz-result-view": ({ session }) => <Fight session={session} at="result" />,
  "bz-over": ({ session }) => <Fight session={session} at="over" />,
} satisfies BenchParts;
