import { fireEvent, render, screen } from "@testing-library/react-native";
import { loseAnswer, startServer } from "../../services/testing";
import { pass, press } from "../../ui/testing";
import { ShelfPage } from "./ShelfPage";

const FINDS = "/api/v1/finds";

function openShelf(shelf: string) {
  const { session, controls } = startServer();
  const ways = { onBack: jest.fn(), onOpenFind: jest.fn(), onMoved: jest.fn() };
  const open = () =>
    render(<ShelfPage session={session} shelf={shelf} shelves={[]} {...ways} />) && pass();
  return { controls, open, ...ways };
}

const field = () => screen.getByLabelText("Paste a link or a note");

test("a shelf that can't be loaded says so, and never that it is empty", async () => {
  const { controls, open, onOpenFind } = openShelf("The fern book");
  controls.answerNext({ path: FINDS, status: 500, body: { detail: "We are full" } });
  await open();
  expect(screen.getByText("We are full")).toBeOnTheScreen();
  expect(screen.queryByText("Nothing in this shelf")).toBeNull();
  await press("Try again");
  await press(/^The window on page 28/);
  expect(onOpenFind).toHaveBeenCalledTimes(1);
});

test("what is typed on an empty shelf stays after a failure, and ends on that shelf", async () => {
  const { controls, open } = openShelf("Doors");
  await open();
  await press("Add a save to this shelf");
  fireEvent.changeText(field(), " Paint it green ");
  controls.answerNext({ path: FINDS, method: "POST", status: 503, body: { detail: "Busy" } });
  await press("Save to this shelf");
  expect(screen.getByText("Busy")).toBeOnTheScreen();
  expect(field().props.value).toBe(" Paint it green ");

  await press("Save to this shelf");
  expect(screen.getByRole("button", { name: "Paint it green" })).toBeOnTheScreen();
  expect(screen.queryByText("Nothing in this shelf")).toBeNull();
});

test("what is typed on an empty shelf stays when the shelf can't be loaded any more either", async () => {
  const { controls, open } = openShelf("Doors");
  await open();
  await press("Add a save to this shelf");
  fireEvent.changeText(field(), "Paint it green");
  controls.answerNext({ path: FINDS, status: 503, body: { detail: "Busy" }, times: 9 });
  await press("Save to this shelf");
  expect(screen.getAllByText("Busy").length).toBeGreaterThan(0);
  expect(field().props.value).toBe("Paint it green");
});

test("a new save is made once, and on its shelf, when the answers are lost", async () => {
  const { controls, open } = openShelf("Doors");
  await open();
  await press("Add a save to this shelf");
  fireEvent.changeText(field(), "Paint it green");
  loseAnswer("POST", FINDS);
  loseAnswer("POST", "/move");
  await press("Save to this shelf");
  expect(screen.getAllByRole("button", { name: "Paint it green" })).toHaveLength(1);
  const made = controls.requests().filter(({ method, path }) => method + path === `POST${FINDS}`);
  expect(made).toHaveLength(1);
});
