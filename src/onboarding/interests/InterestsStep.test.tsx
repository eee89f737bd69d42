import { render, screen, waitFor } from "@testing-library/react-native";
import { startServer } from "../../services/testing";
import { button, press } from "../../ui/testing";
import { InterestsStep } from "./InterestsStep";
import { pickHint } from "./interest-picks";

const CATALOG = "/api/v1/finds/rooms/catalog";

async function show(email: string, planned?: object) {
  const { session, controls } = startServer(email);
  if (planned) controls.answerNext({ path: CATALOG, ...planned });
  const onFinished = jest.fn();
  const onPutOff = jest.fn();
  await render(<InterestsStep {...session} onFinished={onFinished} onPutOff={onPutOff} />);
  const joins = () =>
    controls
      .requests()
      .filter(({ method }) => method === "POST")
      .map(({ path }) => path.split("/").at(-2));
  return { joins, controls, onFinished, onPutOff };
}

const fillUp = ({ answerNext }: ReturnType<typeof startServer>["controls"], times = 1) =>
  answerNext({
    path: "/api/v1/finds/rooms/books-stories/join",
    status: 403,
    body: { detail: "This room is full" },
    times,
  });

const room = (name: string, role = "") => ({ id: name, name, role, cover_image_url: " " });

test("a newcomer joins what they picked, in their order, also after a failure", async () => {
  const { joins, controls, onFinished } = await show("leo@kiru.example");
  for (const name of ["Photography", "Night sky", "Books & stories", "Night sky"])
    await press(name);
  expect(screen.getByText("Pick at least 3 · 1 more")).toBeOnTheScreen();
  expect(button("Continue")).toBeDisabled();

  await press("Film & series");
  fillUp(controls);
  await press("Continue");
  expect(await screen.findByText("Books & stories: This room is full")).toBeOnTheScreen();
  expect(onFinished).not.toHaveBeenCalled();

  await press("Continue");
  await waitFor(() => expect(onFinished).toHaveBeenCalledTimes(1));
  expect(joins().slice(0, 3)).toEqual(["photography", "books-stories", "film-series"]);
  expect(joins().slice(3)).toContain("books-stories");
});

test("who was let in without hearing of it is told so, and keeps their picks", async () => {
  const { controls, onFinished } = await show("leo@kiru.example");
  const names = ["Photography", "Books & stories", "Film & series"];
  for (const name of names) await press(name);
  const path = "/api/v1/finds/rooms/books-stories";
  controls.answerNext({ path: `${path}/join`, status: 504, text: "", acts: true });
  controls.answerNext({ path, status: 503, text: "" });
  await press("Continue");
  await waitFor(() => expect(button("Continue")).toBeEnabled());
  await waitFor(() => expect(screen.queryByRole("alert")).toBeNull());
  for (const name of names) expect(button(name)).toBeSelected();
  expect(onFinished).not.toHaveBeenCalled();
  await press("Continue");
  await waitFor(() => expect(onFinished).toHaveBeenCalledTimes(1));
});

test("a room that can't be joined keeps nobody who is in enough others", async () => {
  const { controls, onFinished } = await show("leo@kiru.example");
  for (const name of ["Photography", "Books & stories", "Film & series"]) await press(name);
  fillUp(controls, 2);
  await press("Continue");
  expect(await screen.findByText("Books & stories: This room is full")).toBeOnTheScreen();
  await press("Night sky");
  await press("Continue");
  await waitFor(() => expect(onFinished).toHaveBeenCalledTimes(1));
});

test("rooms that are joined already count, and are neither joined again nor left", async () => {
  const rooms = [room("a", "member"), room("b", "owner"), room("travel"), room("🎬 Film", "admin")];
  const { joins, onFinished } = await show("leo@kiru.example", { body: { items: rooms } });
  expect(await screen.findByRole("button", { name: "b" })).toBeSelected();
  expect(screen.getByText("3 selected")).toBeOnTheScreen();
  for (const letter of ["T", "🎬"]) expect(screen.getByText(letter)).toBeOnTheScreen();

  await press("a");
  expect(button("Continue")).toBeDisabled();
  await press("a");
  await press("Continue");
  await waitFor(() => expect(onFinished).toHaveBeenCalledTimes(1));
  expect(joins()).toEqual([]);
});

test("a short catalogue asks for no more rooms than it has", async () => {
  const rooms = [room("a", "member"), room("night-sky")];
  const { joins, onFinished } = await show("leo@kiru.example", { body: rooms });
  expect(await screen.findByText(/^Pick at least 2 rooms\./)).toBeOnTheScreen();
  expect(button("Continue")).toBeDisabled();
  await press("night-sky");
  await press("Continue");
  await waitFor(() => expect(onFinished).toHaveBeenCalledTimes(1));
  expect(joins()).toEqual(["night-sky"]);
});

test("without any room to pick the setup goes on", async () => {
  const { onFinished } = await show("leo@kiru.example", { body: [] });
  expect(button("Continue")).toBeDisabled();
  await screen.findByText(/^Interest rooms are not ready yet/);
  expect(screen.queryByText(/^Pick at least|selected$/)).toBeNull();
  await press("Continue");
  await waitFor(() => expect(onFinished).toHaveBeenCalledTimes(1));
});

test.each([
  [{ status: 503, body: { detail: "Rooms are resting" } }, "Rooms are resting"],
  [{ status: 500, body: { detail: "[object Object]" } }, "Could not load rooms"],
  [{ body: [] }, "Interest rooms are not ready yet. Try again in a moment."],
])("after %j the rooms can be asked for again", async (answer, message) => {
  await show("leo@kiru.example", answer);
  expect(await screen.findByText(message)).toBeOnTheScreen();
  await press("Try again");
  expect(await screen.findByRole("button", { name: "Night sky" })).toBeOnTheScreen();
  expect(screen.queryByText(message)).toBeNull();
});

test("a catalogue that can't be read keeps nobody, and counts for no picks", async () => {
  const { onFinished, onPutOff } = await show("leo@kiru.example", { status: 500, times: 9 });
  await screen.findByRole("button", { name: "Try again" });
  await press("Continue");
  expect(onPutOff).toHaveBeenCalledTimes(1);
  expect(onFinished).not.toHaveBeenCalled();
});

test.each([
  [0, 3, "Pick at least 3 · 3 more"],
  [3, 3, "3 selected"],
  [1, 1, "1 selected"],
])("%i of %i picked reads %j", (count, minSelect, hint) => {
  expect(pickHint(count, minSelect)).toBe(hint);
});
