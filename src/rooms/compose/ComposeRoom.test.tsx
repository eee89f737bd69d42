import { focusManager } from "@tanstack/react-query";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import type { Find } from "../../services/finds/find";
import { cloneFind, createFind, listFinds, moveFind } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { forgetKept } from "../../services/kept";
import { getRoom } from "../../services/rooms/rooms-client";
import { forgetAnswers } from "../../services/server-data/changes";
import { holdCalls, startServer } from "../../services/testing";
import { GlowButton } from "../../ui/glow/GlowButton";
import { button, pass, press, pressBack, takesTouches } from "../../ui/testing";
import { ComposeRoom } from "./ComposeRoom";
import { useNewRoom } from "./use-new-room";

const ROOMS = "/api/v1/finds/rooms";

const onCreated = jest.fn();
beforeEach(() => onCreated.mockClear());

/** The rooms as far as the form needs them: with the library to choose from, and the way back. */
function Rooms({ tag, chosen = [], ...session }: Session & { tag?: string; chosen?: Find[] }) {
  const newRoom = useNewRoom(session, true, tag);
  const [page, setPage] = useState("form");
  if (page === "form") {
    return (
      <ComposeRoom
        newRoom={newRoom}
        onViewAll={() => setPage("library")}
        onCreated={onCreated}
        onBack={() => setPage("rooms")}
      />
    );
  }
  const choose = () => {
    newRoom.addFinds(chosen);
    setPage("form");
  };
  return <GlowButton label={page} onPress={page === "rooms" ? () => setPage("form") : choose} />;
}

async function openForm(tag?: string) {
  const { session, controls } = startServer();
  const open = async (chosen?: Find[]) => {
    const { unmount } = render(<Rooms {...session} tag={tag} chosen={chosen} />);
    await pass();
    return unmount;
  };
  const created = () =>
    controls.requests().filter(({ method, path }) => method === "POST" && path === ROOMS);
  return { session, controls, open, created };
}

const field = (name: string) => screen.getByLabelText(name);
const type = (name: string, text: string) => fireEvent.changeText(field(name), text);

test("a room gets a name, and the shelves that were picked", async () => {
  const { open, created } = await openForm();
  await open();
  await press("Create");
  expect(screen.getByRole("alert")).toHaveTextContent("Name the room");
  expect(created()).toEqual([]);

  type("Room name", " Ferns ");
  await press("The fern book");
  expect(button("The fern book, added")).toBeSelected();
  await press("Create");
  expect(created()).toMatchObject([
    {
      body: {
        name: "Ferns",
        description: "",
        collections: [{ source_shelf: "Other", source_topic: "Ferns" }],
      },
    },
  ]);
  expect(onCreated).toHaveBeenCalledTimes(1);
  expect(field("Room name").props.value).toBe("");
});

test("a collection that has just come under the finger isn't picked", async () => {
  const { session, open } = await openForm();
  await open();
  const first = () => screen.getAllByRole("button", { name: /^(Other|Places)$/ })[0];
  expect(first()).toHaveAccessibleName("Other");
  const { id } = await createFind(session, { text: "The newest of all" });
  await moveFind(session, id, "Places");
  await pass();
  expect(first()).toHaveAccessibleName("Places");
  expect(takesTouches(first())).toBe(false);
  await pass(500);
  expect(takesTouches(first())).toBe(true);
});

test("two presses make one room, and a failure takes away nothing", async () => {
  const { controls, open, created } = await openForm();
  await open();
  type("Room name", "Ferns");
  type("Description", "No flowers");
  controls.answerNext({ path: ROOMS, method: "POST", status: 503, body: { detail: "Busy" } });
  await press("Create");
  expect(screen.getByRole("alert")).toHaveTextContent("Busy");
  expect(field("Description").props.value).toBe("No flowers");

  const letGo = holdCalls("POST", ROOMS);
  await press("Create");
  await press("Create");
  letGo();
  await pass();
  expect(created()).toHaveLength(2);
  expect(onCreated).toHaveBeenCalledTimes(1);
});

test("a room that is changed after a lost answer is made as it reads then", async () => {
  const { session, controls, open, created } = await openForm();
  await open();
  type("Room name", "Ferns");
  controls.answerNext({ path: ROOMS, method: "POST", status: 504, text: "", acts: true });
  const letGo = holdCalls("POST", ROOMS);
  await press("Create");
  controls.answerNext({ path: `${ROOMS}/search`, status: 504, text: "" });
  letGo();
  await pass();
  screen.getByRole("alert");
  type("Room name", "Ferns and moss");
  await press("Create");
  expect(created()).toHaveLength(2);
  const room = await getRoom(session, onCreated.mock.lastCall?.[0]);
  expect(room.name).toBe("Ferns and moss");
});

test("a room made from a tag waits for the library, and says when that fails", async () => {
  const { controls, open, created } = await openForm("ferns");
  const full = { path: "/api/v1/finds", status: 500, body: { detail: "We are full" }, times: 2 };
  controls.answerNext(full);
  await open();
  expect(field("Room name").props.value).toBe("Ferns");
  await press("Create");
  expect(screen.getAllByText("We are full")).toHaveLength(2);
  expect(created()).toEqual([]);

  controls.answerNext({ path: "/api/v1/finds", delayMs: 5 });
  await press("Create");
  await pass(10);
  expect(created()).toHaveLength(1);
  expect(created()).not.toMatchObject([{ body: { collections: [] } }]);
});

test("a room made from a tag is made also where nobody may list the library", async () => {
  const { controls, open, created } = await openForm("ferns");
  controls.behave({ refuses: [{ path: "/api/v1/finds", status: 403 }] });
  await open();
  await press("Create");
  expect(created()).toMatchObject([{ status: 201, body: { name: "Ferns", collections: [] } }]);
});

test("a shelf not known yet is loaded once, however often it is pressed", async () => {
  const { session, controls, open } = await openForm();
  const page = await listFinds(session);
  const shelf = { category: "Doors", count: 2, fresh_count: 1 };
  controls.answerNext({ path: "/api/v1/finds", body: { ...page, shelves: [shelf] } });
  await open();
  const doors = page.items
    .slice(0, 2)
    .map((find) => ({ ...find, id: `${find.id}-2`, category: "Doors" }));
  controls.answerNext({ path: "/api/v1/finds", body: { items: doors }, delayMs: 1 });
  await press("Doors");
  await press("Doors");
  await pass(10);
  expect(controls.requests().filter(({ query }) => query.category === "Doors")).toHaveLength(1);
  expect(screen.getByText("Added · 2 saves")).toBeOnTheScreen();
  await press("Doors, added");
  expect(screen.getByText("2 saves")).toBeOnTheScreen();
});

test("a room gets all of a long shelf, of which the library shows the newest", async () => {
  const { session, controls, open, created } = await openForm();
  const [find] = (await listFinds(session)).items;
  controls.advanceTime(4 * 24 * 3_600_000);
  for (let save = 0; save < 130; save += 1) await cloneFind(session, find.id, "Doors");
  await open();
  type("Room name", "Doors");
  await press("Doors");
  await pass(100);
  expect(screen.getByText("Added · 130 saves")).toBeOnTheScreen();
  await press("Create");
  const [{ body }] = created() as unknown as { body: { collections: { find_ids: string[] }[] } }[];
  expect(body.collections.flatMap(({ find_ids }) => find_ids)).toHaveLength(130);
});

test("what was typed and picked outlasts the way through the library", async () => {
  const { session, open, created } = await openForm();
  const { items } = await listFinds(session, { category: "The fern book" });
  await open(items.slice(0, 1));
  type("Room name", "Ferns");
  await press("View all");
  await press("library");
  expect(screen.getByText(`1 added · ${items.length} saves`)).toBeOnTheScreen();
  await press("Create");
  expect(created()).toMatchObject([
    { body: { name: "Ferns", collections: [{ find_ids: [items[0].id] }] } },
  ]);
});

test("a proposal fills only what the user hasn't touched", async () => {
  const { controls, open } = await openForm("ferns");
  controls.answerNext({
    path: `${ROOMS}/suggest`,
    body: { name: "Proposed", description: "Of ferns", find_ids: [] },
    delayMs: 1,
  });
  await open();
  type("Room name", "Mine");
  await pass(10);
  expect(field("Room name").props.value).toBe("Mine");
  expect(field("Description").props.value).toBe("Of ferns");

  await pressBack();
  await press("rooms");
  expect(field("Description").props.value).toBe("");
});

test("a proposal stays while the user looks at another app, or at something else here", async () => {
  const { session, controls, open, created } = await openForm("ferns");
  const [, , find] = (await listFinds(session)).items;
  const propose = (name: string, ...find_ids: (string | undefined)[]) =>
    controls.answerNext({ path: `${ROOMS}/suggest`, body: { name, find_ids } });
  propose("Ferns", find?.id);
  const cover = await open();
  propose("Moss");
  act(() => focusManager.setFocused(false));
  act(() => focusManager.setFocused(true));
  await pass();
  cover();
  await open();
  expect(field("Room name").props.value).toBe("Ferns");
  await press("Create");
  expect(created()).toMatchObject([
    { body: { name: "Ferns", collections: [{ find_ids: [find?.id] }] } },
  ]);
});

test("something else on top takes no text away", async () => {
  const { open } = await openForm();
  const cover = await open();
  type("Room name", "Ferns");
  cover();
  await open();
  expect(field("Room name").props.value).toBe("Ferns");
});

test("a tag proposes a room again after one was made from it, also behind something else", async () => {
  const { open } = await openForm("ferns");
  const cover = await open();
  const letGo = holdCalls("POST", ROOMS);
  await press("Create");
  cover();
  letGo();
  await pass();
  await open();
  expect(field("Room name").props.value).toBe("Ferns");
});

test("a library that can't be loaded isn't called empty", async () => {
  const { controls, open } = await openForm();
  forgetAnswers();
  forgetKept();
  controls.answerNext({ path: "/api/v1/finds", status: 500, body: { detail: "We are full" } });
  await open();
  expect(screen.queryByText(/^No collections yet/)).toBeNull();
  await press("Try again");
  expect(button("View all")).toBeOnTheScreen();
});
