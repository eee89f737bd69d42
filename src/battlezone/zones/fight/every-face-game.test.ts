/*
 * Plays each face game from the offer to its result on a test server, to check that the app's face
 * rules and the server's endings agree. Two sessions enter one zone, one offers and the other
 * accepts, and both press ready once the first five seconds are over. Only after "Go" does a frame
 * with the game's own sign go out, since the server is to take it as a move of a live fight.
 */
import { joinPublicRoom } from "../../../services/rooms/rooms-client";
import { startServer } from "../../../services/testing";
import {
  acceptOffer,
  loadZoneFights,
  readyForMatch,
  reportFrame,
  sendOffer,
} from "../../core/clients/zone-fights-client";
import { createZone, joinZone } from "../../core/clients/zones-client";
import { ZONE_GAMES } from "../../core/zone-game-table";
import { FACE_RULES, type FaceMode } from "../../detect/detection";
import { createFaceMoves } from "./moves/face-moves";

const { session: asha, signIn, controls } = startServer();
const zoya = signIn("zoya@kiru.example");
const ROOM = "sketch-walks";

const FACE = { inFrame: true, blink: false, laugh: false, away: false, wide: false };

// Under a sign or a reason that only one side knows, a fight would go on for ever, or end without a word.
test.each(Object.keys(FACE_RULES) as FaceMode[])(
  "the server decides a fight of %s by what the app sees, and the app knows why",
  async (game) => {
    const { id } = await createZone(asha, ROOM, "Two friends", game);
    await joinPublicRoom(zoya, ROOM);
    await joinZone(zoya, id);
    // Goes second by second and lets both sides ask after each, as the app does while a fight is
    // under way.
    const pass = async (seconds: number) => {
      for (let second = 0; second < seconds; second++) {
        controls.advanceTime(1000);
        for (const who of [asha, zoya]) await loadZoneFights(who, id);
      }
    };
    const { outgoing } = await sendOffer(asha, id, "zoya", 1);
    const { current } = await acceptOffer(zoya, id, outgoing?.id ?? "");
    const matchId = current?.id ?? "";
    await pass(5);
    for (const who of [asha, zoya]) await readyForMatch(who, id, matchId);
    // "Go" comes within six seconds.
    await pass(6);

    // The sign stands last, so that its true replaces the false from `FACE`.
    const seen = { ...FACE, issue: "", detail: "0.1", [FACE_RULES[game].sign]: true };
    const { move } = createFaceMoves(game)(seen, 0);
    if (!move) throw new Error("The app tells nothing");
    const { result } = await reportFrame(asha, id, matchId, move);
    // Without a result the reason is undefined, which no list of endings contains, so an undecided
    // fight fails here too.
    expect(Object.keys(ZONE_GAMES[game].endings)).toContain(result?.reason);
  },
);
