import { type Path, path } from "../../../services/http/path";
import {
  anyRecord,
  id,
  listOf,
  moment,
  oneOf,
  recordReader,
  text,
  written,
} from "../../../services/http/record-reader";
import type { Session } from "../../../services/http/session";
import { askZone, taken } from "./ask-zone";
import { type ChatPart, chatQuery, readChatLine } from "./chat-lines";
import { readLiveRoomToken, readPerson } from "./live-room";
import { amount, balance, idOrNull, set, textOr } from "./zone-readers";

const readFight = recordReader({
  /** "waiting", "check" (the fighters show themselves), "live" (reps count) or "settled". */
  phase: textOr("waiting"),
  clock_seconds: amount,
  /** When the fight's clock runs out. */
  clock_ends_at: moment,
  challenger_count: amount,
  opponent_count: amount,
  challenger_left: set,
  opponent_left: set,
  /** "" for who only watches. */
  you_side: oneOf("", "challenger", "opponent"),
  you_follow_challenger: set,
  you_follow_opponent: set,
  /** On whom the user has raised volts, and how many. */
  you_raised_on: idOrNull,
  you_raised: amount,
  challenger_raised: amount,
  opponent_raised: amount,
  raising_open: set,
  /** "draw", another word for a win, "" until it is settled. */
  result: text,
  reason: text,
  winner_id: idOrNull,
  winner_name: text,
  /** The volts that the user gets out of it. */
  your_diamonds: amount,
});

const readBattlePerson = readPerson("Listener");
export type BattlePerson = ReturnType<typeof readBattlePerson>;

const readBattle = recordReader({
  id,
  /** The booked hours that it came from. */
  block_id: written(),
  /** The lift that is counted. */
  fight_type: textOr("squat"),
  status: oneOf("open", "ended"),
  /** When it begins and ends, as the server writes times. */
  starts_at: moment,
  ends_at: moment,
  length_minutes: amount,
  countdown_seconds: amount,
  challenger_id: written(),
  challenger_name: text,
  opponent_id: written(),
  opponent_name: text,
  you_are_host: set,
  you_are_speaker: set,
  you_are_inside: set,
  you_were_notified: set,
  instant: set,
  /** The volts that the user can give. */
  purse_balance: balance,
  people: listOf(readBattlePerson),
  fight: readFight,
});
/** A fight between two verified fighters, which others watch. */
export type Battle = ReturnType<typeof readBattle>;
export type BattleFight = Battle["fight"];

const BATTLES = path`/api/v1/battlezone/battles`;

/** The fights that the user may watch, from those of the last hours to those of the next days. */
export const listBattles = (session: Session) =>
  askZone(session, "GET", path`${BATTLES}/`, (sent) => listOf(readBattle)(anyRecord(sent).battles));

export const loadBattle = (session: Session, battleId: string) =>
  askZone(session, "GET", path`${BATTLES}/${battleId}/`, readBattle);

const change = (session: Session, address: Path, body = {}) =>
  askZone(session, "POST", address, readBattle, { body });

export const joinBattle = (session: Session, battleId: string) =>
  change(session, path`${BATTLES}/${battleId}/join/`);

export const leaveBattle = (session: Session, battleId: string) =>
  change(session, path`${BATTLES}/${battleId}/leave/`);

export const makeHost = (session: Session, battleId: string, userId: string) =>
  change(session, path`${BATTLES}/${battleId}/host/`, { user_id: userId });

export const makeSpeaker = (session: Session, battleId: string, userId: string) =>
  change(session, path`${BATTLES}/${battleId}/speaker/`, { user_id: userId });

/** What the camera shows of a fighter. */
interface PictureCheck {
  frame: boolean;
  brightness: boolean;
  distance: boolean;
}

export const reportCheck = (session: Session, battleId: string, check: PictureCheck) =>
  change(session, path`${BATTLES}/${battleId}/check/`, check);

/** One more for the user's side, whatever the lift. */
export const addRep = (session: Session, battleId: string) =>
  change(session, path`${BATTLES}/${battleId}/squat/`);

/** Backs a fighter with volts. */
export const raise = (session: Session, battleId: string, fighterId: string, volts: number) =>
  change(session, path`${BATTLES}/${battleId}/raise/`, { fighter_id: fighterId, amount: volts });

export const battleToken = (session: Session, battleId: string) =>
  askZone(session, "POST", path`${BATTLES}/${battleId}/token/`, readLiveRoomToken, { body: {} });

const readLine = readChatLine("Listener");

export const listBattleChat = (session: Session, battleId: string, part: ChatPart = {}) =>
  askZone(session, "GET", path`${BATTLES}/${battleId}/chat/${chatQuery(part)}`, (sent) =>
    listOf(readLine)(anyRecord(sent).messages),
  );

export const sendBattleChat = (session: Session, battleId: string, words: string) =>
  askZone(session, "POST", path`${BATTLES}/${battleId}/chat/`, readLine, { body: { text: words } });

/** Calls a booked fight off. */
export const rejectBattle = (session: Session, battleId: string) =>
  askZone(session, "POST", path`${BATTLES}/${battleId}/reject/`, taken, { body: {} });

export const reportBattle = (session: Session, battleId: string, reason: string, note: string) =>
  askZone(session, "POST", path`${BATTLES}/${battleId}/report/`, taken, { body: { reason, note } });
