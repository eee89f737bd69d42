/*
 * Shows the parts of a fight between two people in a zone, from challenge to result. The builders
 * offer, match and result make full records, and with the last two a specimen states only the
 * fields that differ. All share one cast: a place in NAMES, as a string, is a user id, so "0" is
 * Asha, the viewer, and "2" her usual opponent. Small components around the plates and dialogs
 * keep the state that answers a press, with timers where a reply would take time.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import type {
  ZoneFightResult,
  ZoneFights,
  ZoneMatch,
  ZoneOffer,
} from "../../src/battlezone/core/clients/zone-fights-client";
import type { PrivateZone } from "../../src/battlezone/core/clients/zones-client";
import { ZonePress } from "../../src/battlezone/core/look/ZonePress";
import type { ZoneGame } from "../../src/battlezone/core/zone-game-table";
import { FailedNote } from "../../src/battlezone/zones/FailedNote";
import { ChallengeSheet } from "../../src/battlezone/zones/fight/challenge/ChallengeSheet";
import { OfferDialog } from "../../src/battlezone/zones/fight/challenge/OfferDialog";
import { useClock } from "../../src/battlezone/zones/fight/fight-clock";
import { ChallengeMark } from "../../src/battlezone/zones/fight/plates/ChallengeMark";
import { EyeCue } from "../../src/battlezone/zones/fight/plates/EyeCue";
import { FightNote } from "../../src/battlezone/zones/fight/plates/FightNote";
import { MatchPlate } from "../../src/battlezone/zones/fight/plates/MatchPlate";
import { ReadyPlate } from "../../src/battlezone/zones/fight/plates/ReadyPlate";
import { ResultDialog } from "../../src/battlezone/zones/fight/plates/ResultDialog";
import { PulseCount } from "../../src/battlezone/zones/pulse/PulseCount";
import { ZonePulseBar } from "../../src/battlezone/zones/pulse/ZonePulseBar";
import { homeGlowStyle } from "../../src/ui/glow/glow";
import { blankZone } from "./battles";

const nothing = () => {};

const OnStage = ({ children }: { children: ReactNode }) => (
  <View style={{ ...homeGlowStyle, maxWidth: 390, gap: 16, padding: 16 }}>{children}</View>
);

const NAMES = ["Asha", "Ben", "Bartholomew Featherstonehaugh", "سارة", "👩‍🍳 Farhan", "priya"];

/**
 * Ids and identities follow the place in NAMES: place 1 gives user "1" on "phone-1", Ben, who is
 * the host. Places 0 to 2 are speakers, and place 0 is the viewer. Offers and fights use the same
 * ids, so reordering NAMES changes who is who.
 */
const ZONE: PrivateZone = {
  ...blankZone,
  pulse_balance: 8,
  people: NAMES.map((display_name, place) => ({
    user_id: `${place}`,
    display_name,
    identity: `phone-${place}`,
    avatar_url: "",
    is_host: place === 1,
    is_speaker: place < 3,
    is_you: place === 0,
  })),
};

/**
 * The time is taken at the call: for match's defaults when a match is built, for the props in the
 * specimens when this module loads.
 */
const inMs = (ms: number) => new Date(Date.now() + ms).toISOString();

/**
 * Sender and recipient are places in NAMES: offer("offer-1", 1, 0, 2) is Ben challenging Asha for
 * 2. A place beyond the list gives an empty name.
 */
const offer = (id: string, sender: number, recipient: number, stake: number): ZoneOffer => ({
  id,
  sender_id: `${sender}`,
  sender_name: NAMES[sender] ?? "",
  recipient_id: `${recipient}`,
  recipient_name: NAMES[recipient] ?? "",
  stake,
});

/**
 * The changes come last and win over the defaults: a live fight for 5, seen by someone who is in
 * it. The countdown, go and reveal times lie a minute ahead, so a specimen that needs one to be
 * near or past has to set it.
 */
const match = (changes: Partial<ZoneMatch>): ZoneMatch => ({
  ...offer("fight-1", 0, 2, 5),
  status: "live",
  countdown_ends_at: inMs(60_000),
  live_at: "",
  go_at: inMs(60_000),
  called_shape: "",
  sender_points: 1,
  recipient_points: 0,
  reveal_at: inMs(60_000),
  closes_at: "",
  sender_ready: false,
  recipient_ready: true,
  you_are_in_it: true,
  you_ready: false,
  sender_pulse: 3,
  recipient_pulse: 5,
  you_pulse: 0,
  you_pulse_on: null,
  ...changes,
});

const Tools = ({ count = 0 }) => <ChallengeMark count={count} disabled={false} onPress={nothing} />;

const LEVELS = { size: 0.9, steady: 0.5, light: 0.2 };

interface PlateProps extends Partial<ZoneMatch> {
  game?: ZoneGame;
  cue?: string;
}

function Plate({ game = "blink", cue = "", ...changes }: PlateProps) {
  // Built once and kept. Were it built at each render, the default times of a minute from now
  // would move along with the clock and never arrive. Later changes of the match props are
  // therefore ignored, while game and cue are still followed.
  const [shown] = useState(() => match(changes));
  return (
    <MatchPlate
      match={shown}
      game={game}
      serverNow={useClock(true)}
      cue={cue}
      levels={shown.you_are_in_it ? LEVELS : null}
      tools={<Tools count={2} />}
    />
  );
}

const CUES = [
  "Starting the eyes.",
  "Hold your eyes open. Learning this camera.",
  "Bring more light onto your face.",
  "Eyes locked.",
  "Blink seen.",
  "Allow the camera.",
];

function Cues() {
  const [place, setPlace] = useState(0);
  // The place only grows, and the remainder wraps it: after six presses 6 % 6 is 0, the first cue
  // again.
  return (
    <>
      <EyeCue text={CUES[place % CUES.length] ?? ""} />
      <ZonePress label="Next cue" onPress={() => setPlace(place + 1)} />
    </>
  );
}

/**
 * With isYou the viewer is "0", the sender, who isn't ready while the recipient by default is.
 * Without it the same fight is seen from outside.
 */
const Ready = (props: { isYou?: boolean; isInFrame?: boolean; isBusy?: boolean }) => (
  <ReadyPlate
    match={match({ status: "ready", you_are_in_it: props.isYou ?? false })}
    game="blink"
    cue=""
    levels={null}
    youId={props.isYou ? "0" : ""}
    isInFrame={props.isInFrame ?? false}
    isBusy={props.isBusy ?? false}
    disabled={false}
    onReady={nothing}
    tools={<Tools />}
  />
);

/** Takes what is sent after a moment. */
function Pulse({ isBacked = false }) {
  // When backed, the viewer starts with 2 pulses already on fighter "2".
  const [fight, setFight] = useState(match(isBacked ? { you_pulse: 2, you_pulse_on: "2" } : {}));
  const [balance, setBalance] = useState(4);
  const [isBusy, setBusy] = useState(false);
  return (
    <>
      <PulseCount balance={balance} />
      <ZonePulseBar
        match={fight}
        balance={balance}
        busy={isBusy ? "pulse" : ""}
        onSend={(fighterId, pulses) => {
          // The bar is busy for 800 ms, then all totals change together. Sending 1 to "2" from the
          // plain start takes the balance from 4 to 3, recipient_pulse from 5 to 6 and you_pulse
          // from 0 to 1. The timer works with the balance and fight of the moment of sending, so
          // one send has to finish before the next.
          setBusy(true);
          setTimeout(() => {
            setBusy(false);
            setBalance(balance - pulses);
            setFight({
              ...fight,
              sender_pulse: fight.sender_pulse + (fighterId === "0" ? pulses : 0),
              recipient_pulse: fight.recipient_pulse + (fighterId === "2" ? pulses : 0),
              you_pulse: fight.you_pulse + pulses,
              you_pulse_on: fighterId,
            });
          }, 800);
        }}
      />
    </>
  );
}

/**
 * The base for Challenges, and the source of the offers in Offers. The second incoming offer asks
 * 12, more than the balance of 8, and the second queued fight has no stake.
 */
const FIGHTS: ZoneFights = {
  pulse_balance: 8,
  outgoing: undefined,
  incoming: [offer("offer-1", 1, 0, 2), offer("offer-2", 2, 0, 12)],
  queue: [match({ id: "fight-2" }), match({ id: "fight-3", stake: 0 })],
  current: undefined,
  result: undefined,
};

/**
 * The fields left after `label` replace those of FIGHTS. Closing the sheet resets nothing, so
 * target and stake are still there when it opens again.
 */
function Challenges({ label, ...changes }: Partial<ZoneFights> & { label: string }) {
  const [isOpen, setOpen] = useState(false);
  const [targetId, setTarget] = useState<string | null>(null);
  const [stakeText, setStake] = useState("1");
  const [busy, setBusy] = useState("");
  // Marks one part of the sheet busy for 1500 ms: "send", an offer's id, or "decline-" and that
  // id, which keeps declining an offer apart from accepting it. The error is passed only while
  // nothing is busy.
  const run = (part: string) => {
    setBusy(part);
    setTimeout(() => setBusy(""), 1500);
  };
  return (
    <>
      <ZonePress label={label} onPress={() => setOpen(true)} />
      <ChallengeSheet
        visible={isOpen}
        fights={{ ...FIGHTS, ...changes }}
        zone={ZONE}
        openMics={new Set(["phone-1"])}
        {...{ targetId, stakeText, busy }}
        error={busy ? "" : "Ben is in another fight."}
        onPick={setTarget}
        onStake={setStake}
        onSend={() => run("send")}
        onWithdraw={({ id }) => run(id)}
        onAccept={({ id }) => run(id)}
        onDecline={({ id }) => run(`decline-${id}`)}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

/** Two offers, one after the other. None can be accepted. */
function Offers() {
  const [offers, setOffers] = useState<ZoneOffer[]>([]);
  const [error, setError] = useState("");
  // Drops the first offer, so two become one and then none, and with none left the dialog gets
  // null. Accepting only sets an error and leaves the list as it is.
  const next = () => setOffers(offers.slice(1));
  return (
    <>
      <ZonePress label="Get challenged" onPress={() => setOffers(FIGHTS.incoming)} />
      <OfferDialog
        offer={offers[0] ?? null}
        count={offers.length}
        balance={8}
        busy=""
        error={error}
        onAccept={() => setError("Ben is in another fight.")}
        onDecline={next}
        onShowAll={() => setOffers([])}
        onClose={next}
      />
    </>
  );
}

/**
 * By default the sender wins and the viewer has neither won nor lost, as for somebody watching. A
 * winner_id of null in the changes does replace the "0", since only a missing field keeps its
 * default.
 */
const result = (changes: Partial<ZoneFightResult>): ZoneFightResult => ({
  ...offer("fight-1", 0, 2, 5),
  winner_id: "0",
  reason: "blink",
  you_won: false,
  you_lost: false,
  you_pulse_sent: 0,
  you_pulse_back: 0,
  ...changes,
});

function Result({ label, ...changes }: Partial<ZoneFightResult> & { label: string }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <ZonePress label={label} onPress={() => setOpen(true)} />
      <ResultDialog result={isOpen ? result(changes) : null} onClose={() => setOpen(false)} />
    </>
  );
}

/**
 * These elements are built as the module loads, so inMs(9000) means nine seconds from loading,
 * however late the plate is looked at. inMs(0) is past by the time it is drawn, so the two "rps"
 * plates show both sides of the reveal if seen soon enough.
 */
export const zoneFightSpecimens = [
  {
    title: "Before the fight",
    node: (
      <OnStage>
        <Plate status="countdown" countdown_ends_at={inMs(9000)} />
        <Ready isYou isInFrame />
        <Ready isYou isInFrame isBusy />
        <Ready isYou />
        <Ready />
      </OnStage>
    ),
  },
  {
    title: "Who moves loses",
    node: (
      <OnStage>
        <Plate live_at={inMs(0)} cue="Eyes locked." />
        <Plate game="laugh" cue="Bring more light onto your face." />
        <Plate game="look" you_are_in_it={false} stake={0} />
        <Plate game="lean" cue="Pose locked." />
      </OnStage>
    ),
  },
  {
    title: "Who is first wins",
    node: (
      <OnStage>
        <Plate game="draw" go_at={inMs(9000)} cue="Hand locked." />
        <Plate game="statue" called_shape="up" go_at={inMs(0)} />
        <Plate game="rps" reveal_at={inMs(9000)} />
        <Plate game="rps" reveal_at={inMs(0)} />
      </OnStage>
    ),
  },
  {
    title: "What the camera sees",
    node: (
      <OnStage>
        <Cues />
      </OnStage>
    ),
  },
  {
    title: "Pulse for a fighter",
    node: (
      <OnStage>
        <Pulse />
        <Pulse isBacked />
      </OnStage>
    ),
  },
  {
    title: "Challenges",
    node: (
      <OnStage>
        <Challenges label="Open the challenges" />
        <Challenges label="With an open one" incoming={[]} outgoing={offer("offer-3", 0, 2, 1)} />
        <Offers />
      </OnStage>
    ),
  },
  {
    title: "Results",
    node: (
      <OnStage>
        <Result label="Win" you_won />
        <Result label="Lose" you_lost winner_id="2" />
        <Result label="Watch" reason="palm" you_pulse_sent={3} you_pulse_back={6} />
        <Result label="Nobody wins" reason="void" winner_id={null} />
      </OnStage>
    ),
  },
  {
    title: "No fight",
    node: (
      <OnStage>
        <FightNote about="unloaded" />
        <FightNote about="dropped" />
        <FightNote about="missed" />
        <FightNote about="alone" />
        <FailedNote error="Ben is in another fight." />
      </OnStage>
    ),
  },
];
