import { fireEvent, render, screen } from "@testing-library/react-native";
import { DsRefreshableScroll } from "../ds/DsRefreshableScroll";
import { pass, takesTouches, tap } from "../testing";
import { Text } from "../text";
import { PagedScroll } from "./PagedScroll";

const loaded = {
  items: [{ id: "Film club" }, { id: "Night sky" }, { id: "Bread" }],
  errorBelow: () => "",
  isFirstLoad: false,
  reload: jest.fn(),
  tryAgain: jest.fn(),
  loadMore: jest.fn(),
};

const offline = () => "Offline";
const errorBelowNone = (shown: readonly unknown[]) => (shown.length === 0 ? "Offline" : "");

const show = (changed: object, loadMoreLabel?: string) =>
  render(
    <PagedScroll
      pages={{ ...loaded, ...changed }}
      columns={2}
      empty="No rooms yet"
      loadMoreLabel={loadMoreLabel}
    >
      {({ id }, place) => <Text>{`${place + 1}. ${id}`}</Text>}
    </PagedScroll>,
  );

const press = (name: string) => tap(screen.getByRole("button", { name }));
const isShown = (text: string) => screen.queryByText(text) !== null;

/** As the phone does, in a list of 700. */
function layOut(contentHeight: number) {
  const scroll = screen.UNSAFE_getByType(DsRefreshableScroll);
  fireEvent(scroll, "layout", { nativeEvent: { layout: { height: 700 } } });
  fireEvent(scroll, "contentSizeChange", 390, contentHeight);
}

beforeEach(() => jest.clearAllMocks());

test.each([
  ["loads", { items: [], isFirstLoad: true }, "Loading"],
  ["is empty", { items: [] }, "No rooms yet"],
  ["is empty, and can't be read anew", { items: [], errorBelow: errorBelowNone }, "Offline"],
  ["was loaded, and can't be read anew", { errorBelow: errorBelowNone }, "3. Bread"],
])("a list that %s says so, and nothing else", (_, changed, text) => {
  show(changed);
  const texts = ["Loading", "No rooms yet", "Offline", "3. Bread"];
  expect(texts.filter(isShown)).toEqual([text]);
});

test("a failure takes nothing away, and is tried again by hand alone", () => {
  show({ errorBelow: offline, hasMore: true });
  expect(isShown("1. Film club")).toBe(true);
  layOut(300);
  expect(loaded.loadMore).not.toHaveBeenCalled();
  press("Try again");
  expect(loaded.tryAgain).toHaveBeenCalledTimes(1);
});

test.each([
  ["Could not remove", "Could not remove\nOffline"],
  ["Offline", "Offline"],
])("beside a failed load %j is told once", (complaint, told) => {
  render(
    <PagedScroll pages={{ ...loaded, errorBelow: offline }} complaint={complaint} empty="">
      {({ id }) => <Text>{id}</Text>}
    </PagedScroll>,
  );
  expect(screen.getByRole("alert")).toHaveTextContent(told);
});

test("a press on “Try again” shows until there is an answer, and asks nothing twice", async () => {
  let fail = () => {};
  const tryAgain = jest.fn(() => new Promise<void>((_, reject) => (fail = reject)));
  show({ errorBelow: offline, tryAgain });
  const isBusy = () => screen.queryByRole("button", { name: "Try again", busy: true }) !== null;
  press("Try again");
  press("Try again");
  expect([isBusy(), tryAgain.mock.calls.length]).toEqual([true, 1]);
  await pass(5000);
  expect(isBusy()).toBe(true);
  fail();
  await pass();
  expect(isBusy()).toBe(false);
  await pass(500);
  // What fails at once was asked, too.
  press("Try again");
  fail();
  await pass();
  expect(isBusy()).toBe(true);
  await pass(400);
  expect(isBusy()).toBe(false);
});

test.each([
  ["leaves room is followed by the next", 300, true],
  ["fills the list is not", 1200, false],
])("a page that %s", (_, height, isFollowed) => {
  show({ hasMore: true });
  layOut(height);
  expect(loaded.loadMore.mock.calls.length > 0).toBe(isFollowed);
});

test("a list can leave its next page to a button", () => {
  show({ hasMore: true }, "Load more rooms");
  press("Load more rooms");
  expect(loaded.loadMore).toHaveBeenCalledTimes(1);
  show({ hasMore: true, isLoadingMore: true }, "Load more rooms");
  expect(isShown("Loading")).toBe(true);
});

test("rows that are pushed down take no press for a moment", async () => {
  render(
    <PagedScroll pages={loaded} empty="" header={<Text>Collections</Text>}>
      {({ id }) => <Text>{id}</Text>}
    </PagedScroll>,
  );
  const layHeader = (height: number) =>
    fireEvent(screen.getByText("Collections"), "layout", { nativeEvent: { layout: { height } } });
  const takePresses = () => takesTouches(screen.getByText("Bread"));

  layHeader(300);
  expect(takePresses()).toBe(true);
  layHeader(415);
  expect(takePresses()).toBe(false);
  await pass(500);
  expect(takePresses()).toBe(true);
});
