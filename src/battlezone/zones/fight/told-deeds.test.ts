/*
 * Takes challenges on a test server through being withdrawn, declined and accepted, then on to
 * readiness and pulse, and checks that the matching predicate turns true with each deed. Asha
 * challenges Zoya, and Leo sends pulse from outside the fight. The steps build on each other, so
 * their order can't be changed freely.
 */
import type { Session } from "../../../services/http/session";
import { joinPublicRoom } from "../../../services/rooms/rooms-client";
import { startServer } from "../../../services/testing";
import {
  acceptOffer,
  declineOffer,
  loadZoneFights,
  readyForMatch,
  reportFrame,
  sendOffer,
  sendPulse,
  withdrawOffer,
  type ZoneFights,
} from "../../core/clients/zone-fights-client";
import { createZone, joinZone } from "../../core/clients/zones-client";
import {
  hasAccepted,
  hasChallenged,
  hasDeclined,
  hasSentPulse,
  hasWithdrawn,
  type IsTold,
  isReady,
} from "./told-deeds";

const { session: asha, signIn, controls } = startServer();
const [zoya, leo] = [signIn("zoya@kiru.example"), signIn("leo@kiru.example")];

test("the fights of a zone tell what somebody did in them, and nothing before it", async () => {
  const { id } = await createZone(asha, "sketch-walks", "Three friends", "blink");
  for (const friend of [zoya, leo]) {
    await joinPublicRoom(friend, "sketch-walks");
    await joinZone(friend, id);
  }
  const see = (who: Session): Promise<ZoneFights> => loadZoneFights(who, id);
  // Comparing the earlier state with itself has to give false, so a predicate that is true without
  // the deed fails here. The state is loaded afresh after the deed.
  const check = async (who: Session, isTold: IsTold, act: () => Promise<unknown>) => {
    const before = await see(who);
    expect(isTold(before, before)).toBe(false);
    await act();
    expect(isTold(await see(who), before)).toBe(true);
  };
  // Reads the offer from Zoya's side. Taking the first is enough, because each offer is settled
  // before the next is sent.
  const offered = async () => {
    const [offer] = (await see(zoya)).incoming;
    if (!offer) throw new Error("Nobody has challenged her");
    return offer;
  };

  await check(asha, hasChallenged("zoya"), () => sendOffer(asha, id, "zoya", 1));
  const first = await offered();
  await check(asha, hasWithdrawn(first), () => withdrawOffer(asha, id, first.id));
  await sendOffer(asha, id, "zoya", 1);
  const second = await offered();
  await check(zoya, hasDeclined(second), () => declineOffer(zoya, id, second.id));
  // Kept from before the third challenge, so that `hasChallenged` can be asked once the offer has
  // turned into a match and is found among Asha's own matches.
  const before = await see(asha);
  await sendOffer(asha, id, "zoya", 1);
  const third = await offered();
  await check(zoya, hasAccepted(third), () => acceptOffer(zoya, id, third.id));
  // Who was challenged may have accepted by the time somebody looks.
  expect(hasChallenged("zoya")(await see(asha), before)).toBe(true);

  controls.advanceTime(6000);
  const { current } = await see(asha);
  const matchId = current?.id ?? "";
  const inFrame = { blink: false, in_frame: true, shape: "" };
  for (const fighter of [asha, zoya]) await reportFrame(fighter, id, matchId, inFrame);
  await check(asha, isReady(matchId), () => readyForMatch(asha, id, matchId));
  await readyForMatch(zoya, id, matchId);
  // Asks for 2 more than Leo had put in before, not for a total of 2.
  await check(leo, hasSentPulse(2), () => sendPulse(leo, id, "asha", 2));
});
