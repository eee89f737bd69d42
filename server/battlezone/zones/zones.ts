/*
 * Serves the zones of the rooms an account has joined, and moves them on with the clock. Requests
 * for one zone pass through zoneAt, which finds it, checks the room and notes that the asker was
 * heard; visitOf, granted and inMatch build on it with stricter demands. The handlers change the
 * zone objects in the world's list in place and answer with a fresh record. Apart from requests,
 * proceedAll runs on the clock to remove people, advance fights and end empty zones. The code
 * relies on refuse not returning.
 */
import { DAY, MINUTE } from "../../clock";
import {
  accountOf,
  bodyOf,
  createRoutes,
  type Fields,
  type RequestContext,
  type Routes,
  textOf,
} from "../../http";
import { showFilmed } from "../../live/show-filmed";
import { openLiveRoom } from "../../live/tokens";
import { refuse } from "../../refuse";
import { newComment, newPost } from "../../rooms/room";
import { joinedRoomsOf, roomsOf } from "../../rooms/rooms";
import type { World } from "../../world";
import { chatPart, takeLine } from "../live-chat";
import { keepCompany } from "./company";
import { accept, back, offer, proceedFights } from "./fights";
import type { Match } from "./match";
import { pressReady, show } from "./match-course";
import { depart, enter, giveRole, goAway, mayPublish, missTheSilent } from "./people";
import { fightsRecord, zoneRecord } from "./records";
import { recordingText, replayRecord } from "./replay";
import { zonesOf } from "./state";
import { liveRoomOf, newZone, personIn, type Zone } from "./zone";

/** How long an empty zone waits for somebody to come back. */
const EMPTY = 10 * MINUTE;
/** How long somebody's coming or going makes a zone a recent one. */
const RECENT = 2 * DAY;

/** What the clock does to the zones while nobody asks. */
function proceedAll(world: World): void {
  // One reading of the time serves the whole pass. People who are gone are taken out before the
  // fights proceed and before the zone is checked for being empty, so the later steps work with
  // who is really there.
  const now = world.clock.now();
  for (const zone of zonesOf(world)) {
    if (zone.endedAt !== null) continue;
    missStrangers(world, zone);
    missTheSilent(world, zone);
    proceedFights(world, zone, now);
    keepCompany(world, zone);
    // heardAt is null for those who act by themselves. They have no camera of their own, so the
    // ones allowed to publish are handed to showFilmed.
    const filmed = zone.people.filter((one) => one.heardAt === null && mayPublish(zone, one));
    const ids = filmed.map(({ id }) => id);
    showFilmed(world, liveRoomOf(zone), ids);
    // A zone that emptied at 12:00 ends in the first pass at 12:10 or later. Someone coming in
    // before that has to clear emptySince.
    if (zone.emptySince !== null && now - zone.emptySince >= EMPTY) end(world, zone);
  }
}

/** Who has left the room, or was removed from it, is out of its zones too. */
function missStrangers(world: World, zone: Zone): void {
  const room = roomsOf(world).find(({ id }) => id === zone.room);
  // Collected into a list of their own before anybody departs, so the removal can't disturb the
  // search. If the room itself is gone, everybody inside counts as a stranger.
  const strangers = zone.people.filter(
    ({ id }) => !room?.members.some(({ user_id }) => user_id === id),
  );
  for (const { id } of strangers) depart(world, zone, id, false);
}

/** Its recording goes to the room. */
function end(world: World, zone: Zone): void {
  // Set before the early return, so the zone ends even if nothing is posted. From then on
  // proceedAll skips it, which keeps the recording from being posted twice.
  zone.endedAt = world.clock.now();
  const room = roomsOf(world).find(({ id }) => id === zone.room);
  // A zone that nobody was in has nothing to show.
  if (!room || zone.presence.length === 0) return;
  room.posts.unshift(
    newPost(newComment(zone.by, recordingText(world, zone), world.clock.isoNow())),
  );
}

/** The private zones of the rooms that the account is in. */
export function zoneRoutes(world: World): Routes {
  const routes = createRoutes();
  const now = () => world.clock.now();
  // Registered once, when the routes are made; the pass goes over the zones of this world.
  world.clock.always(() => proceedAll(world));

  const answer = (context: RequestContext, zone: Zone) =>
    context.json(zoneRecord(world, context, accountOf(context), zone));

  const checkRoom = (context: RequestContext, roomId: string) => {
    if (!joinedRoomsOf(world, accountOf(context)).some(({ id }) => id === roomId)) {
      refuse(403, "Join this room first.");
    }
  };

  /** Every request tells that the asker is still there. */
  const zoneAt = (context: RequestContext) => {
    // An unknown zone is a 404 before the room is looked at; a known one in a room the asker
    // hasn't joined is a 403.
    const id = context.req.param("id");
    const zone = zonesOf(world).find((entry) => entry.id === id);
    if (!zone) return refuse(404, "This zone is gone.");
    checkRoom(context, zone.room);
    const you = personIn(zone, accountOf(context).id);
    // Only for who is already inside: looking at a zone from the room neither enters it nor leaves
    // a trace.
    if (you) you.heardAt = now();
    return zone;
  };

  const visitOf = (context: RequestContext) => {
    const zone = zoneAt(context);
    const you = personIn(zone, accountOf(context).id);
    return { zone, you: you ?? refuse(403, "Enter this zone first.") };
  };

  routes.get("/battlezone/zones/recent/", (context) => {
    const rooms = joinedRoomsOf(world, accountOf(context));
    const recent = zonesOf(world).flatMap((zone) => {
      const room = rooms.find(({ id }) => id === zone.room);
      // The last entry of any kind counts, a change of role too, and a zone without entries goes
      // by its opening. The seeded zones that are 40 days old therefore stay out of this list
      // until somebody enters them.
      const latest = zone.presence.at(-1)?.at ?? zone.createdAt;
      if (!room || zone.endedAt !== null || latest < now() - RECENT) return [];
      return [{ ...zoneRecord(world, context, accountOf(context), zone), room_name: room.name }];
    });
    return context.json(recent);
  });

  routes.get("/battlezone/zones/by-room/:id/", (context) => {
    const roomId = context.req.param("id");
    checkRoom(context, roomId);
    // Ended zones are kept in this list, unlike the recent ones, so that their replays can be
    // found.
    const zones = zonesOf(world).filter(({ room }) => room === roomId);
    return context.json(zones.map((zone) => zoneRecord(world, context, accountOf(context), zone)));
  });

  routes.post("/battlezone/zones/", async (context) => {
    // The room is checked before the name, so outsiders get the 403 whatever they send. A name of
    // blanks is refused, and a missing fight type becomes "blink".
    const { room_id, name, fight_type } = await bodyOf(context);
    const room = textOf(room_id);
    checkRoom(context, room);
    const { id: by } = accountOf(context);
    const zone = newZone({
      id: crypto.randomUUID(),
      room,
      name: textOf(name).trim() || refuse(400, "Name the zone first."),
      fightType: textOf(fight_type) || "blink",
      by,
      createdAt: now(),
    });
    // Put in front, because the list is kept with the latest first. A new zone has no people, so
    // the opener has to enter like anybody else.
    zonesOf(world).unshift(zone);
    enter(world, zone, by);
    return answer(context, zone);
  });

  routes.get("/battlezone/zones/:id/", (context) => answer(context, zoneAt(context)));

  routes.post("/battlezone/zones/:id/join/", (context) => {
    const zone = zoneAt(context);
    if (zone.endedAt !== null) refuse(409, "This zone has ended.");
    enter(world, zone, accountOf(context).id);
    return answer(context, zone);
  });

  routes.post("/battlezone/zones/:id/leave/", (context) => {
    // Not visitOf: someone who is already out gets a normal answer instead of a 403.
    const zone = zoneAt(context);
    const { id } = accountOf(context);
    if (context.req.query("away") === "true") goAway(world, zone, id);
    else depart(world, zone, id, false);
    return answer(context, zone);
  });

  /** The person whom a host gives a role, or takes it from. */
  const granted = async (context: RequestContext) => {
    // The asker must be inside and a host before the body is read; the other person must still be
    // inside too, or it is a 404.
    const { zone, you } = visitOf(context);
    if (!you.isHost) refuse(403, "Only hosts can do this.");
    const body = await bodyOf(context);
    const person = personIn(zone, textOf(body.user_id));
    return { zone, body, person: person ?? refuse(404, "They have left the zone.") };
  };

  routes.post("/battlezone/zones/:id/host/", async (context) => {
    const { zone, person } = await granted(context);
    giveRole(world, zone, person, { isHost: true });
    return answer(context, zone);
  });

  routes.post("/battlezone/zones/:id/speaker/", async (context) => {
    const { zone, person, body } = await granted(context);
    // Only a true boolean gives the role. Anything else, even the text "true" or nothing at all,
    // takes it away.
    giveRole(world, zone, person, { isSpeaker: body.speaking === true });
    return answer(context, zone);
  });

  routes.post("/battlezone/zones/:id/token/", (context) => {
    const { zone, you } = visitOf(context);
    const person = { identity: you.id, canPublish: mayPublish(zone, you) };
    const token = openLiveRoom(world, context.req.url, liveRoomOf(zone), person);
    return context.json({ ...token, is_host: you.isHost, is_speaker: you.isSpeaker });
  });

  routes.get("/battlezone/zones/:id/chat/", (context) => {
    // Reading the chat takes only being in the room; writing to it below takes being inside the
    // zone.
    const zone = zoneAt(context);
    return chatPart(world, context, zone.chat, zone.createdAt);
  });

  routes.post("/battlezone/zones/:id/chat/", (context) => {
    const { zone, you } = visitOf(context);
    return takeLine(world, context, zone.chat, you.id, zone.createdAt);
  });

  /** Nobody reads it here; the request log shows it. */
  routes.post("/battlezone/zones/:id/report/", (context) => {
    zoneAt(context);
    return context.json({ ok: true });
  });

  routes.get("/battlezone/zones/:id/replay/", (context) => {
    const zone = zoneAt(context);
    if (zone.endedAt === null) refuse(404, "There is no recording yet.");
    return context.json(replayRecord(world, context, zone));
  });

  const fights = (context: RequestContext, zone: Zone) => {
    // Brings the fights up to this moment first, so that the answer never shows a phase whose time
    // has run out since the clock's last pass.
    proceedFights(world, zone, now());
    return context.json(fightsRecord(world, accountOf(context), zone));
  };

  routes.get("/battlezone/zones/:id/fight/", (context) => fights(context, zoneAt(context)));

  routes.post("/battlezone/zones/:id/offers/", async (context) => {
    const { zone, you } = visitOf(context);
    const { user_id, stake } = await bodyOf(context);
    offer(world, zone, you.id, textOf(user_id), Number(stake));
    return fights(context, zone);
  });

  for (const step of ["withdraw", "decline", "accept"] as const) {
    routes.post(`/battlezone/zones/:id/offers/:offer/${step}/`, (context) => {
      const { zone, you } = visitOf(context);
      const open = zone.offers.find(({ id }) => id === context.req.param("offer"));
      if (!open) return refuse(404, "This challenge is gone.");
      // Withdrawing belongs to the sender, declining and accepting to the recipient. This keeps a
      // sender from accepting their own challenge.
      const decides = step === "withdraw" ? open.sender : open.recipient;
      if (decides !== you.id) refuse(403, "This is for the other one to do.");
      if (step === "accept") accept(world, zone, open);
      else zone.offers.splice(zone.offers.indexOf(open), 1);
      return fights(context, zone);
    });
  }

  /** What comes for a match that is over changes nothing, and is no failure. */
  const inMatch = async (
    context: RequestContext,
    act: (match: Match, fighter: Match["fighters"][number], body: Fields) => void,
  ) => {
    const { zone, you } = visitOf(context);
    const body = await bodyOf(context);
    // Read after the body has been awaited, since the match may have been settled in the meantime.
    // Comparing the ids keeps a late frame of one match from counting in the next one between the
    // same two.
    const { current } = zone;
    const fighter = current?.fighters.find(({ id }) => id === you.id);
    if (current && fighter && current.id === context.req.param("match")) {
      act(current, fighter, body);
    }
    return fights(context, zone);
  };

  routes.post("/battlezone/zones/:id/matches/:match/ready/", (context) =>
    inMatch(context, (match, fighter) => pressReady(match, fighter, now())),
  );

  routes.post("/battlezone/zones/:id/matches/:match/frame/", (context) =>
    inMatch(context, (match, fighter, { blink, in_frame, shape }) => {
      // Missing or odd fields become false, so a frame that doesn't say the face is in view counts
      // as out of view.
      const move = { blink: blink === true, inFrame: in_frame === true, shape: textOf(shape) };
      show(match, fighter, move, now());
    }),
  );

  routes.post("/battlezone/zones/:id/pulse/", async (context) => {
    const { zone, you } = visitOf(context);
    const { fighter_id, amount } = await bodyOf(context);
    // Without a current match there is nobody to back. Matches that still wait in the queue can't
    // be backed through this route.
    const match = zone.current ?? refuse(409, "Pulse can be sent while a fight is live.");
    back(world, match, you.id, textOf(fighter_id), Number(amount));
    return fights(context, zone);
  });

  return routes;
}
