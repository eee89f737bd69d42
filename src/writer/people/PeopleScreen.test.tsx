import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { startServer } from "../../services/testing";
import type { ContactThread } from "../../services/writing/threads-client";
import { pass, press, pull } from "../../ui/testing";
import { PeopleScreen } from "./PeopleScreen";
import { replaceCapturedChat } from "./replace-captured-chat";

/** What can be opened, in its order on the page. */
const shown = () =>
  screen
    .queryAllByRole("button", { name: /^Open / })
    .map(({ props }) => props.accessibilityLabel.replace("Open ", ""));

const thread = (name: string, fields: Partial<ContactThread> = {}) =>
  ({ id: name, app_package: "com.whatsapp", contact_name: name, ...fields }) as ContactThread;

const [asha, bo, cy, dee] = ["Asha", "Bo", "Cy", "Dee"].map((name) => thread(name));
const grammar = thread("grammar", { app_package: "com.kiru.type.writer" });

interface Answer {
  items?: ContactThread[];
  next?: string;
  status?: number;
  delayMs?: number;
}

function openPeople(
  answers: Answer[],
  props: Partial<ComponentProps<typeof PeopleScreen>> = { peopleOnly: true },
) {
  const { session, controls } = startServer();
  for (const { items, next = null, status = 200, delayMs } of answers) {
    const body = items ? { items, next_cursor: next } : { detail: "we are full" };
    controls.answerNext({ path: "/api/v1/threads", status, body, delayMs });
  }
  const page = {
    ...session,
    onOpenContact: jest.fn(),
    onOpenOperation: jest.fn(),
    ...props,
  };
  render(<PeopleScreen {...page} />);
  return page;
}

test("a first row of people grows to all of them, page by page", async () => {
  const { onOpenContact } = openPeople([
    { items: [asha, grammar, bo, cy], next: "c1" },
    { items: [dee] },
  ]);
  await press("View all people");
  expect(screen.queryByRole("button", { name: "View all people" })).toBeNull();
  expect(shown()).toEqual(["Asha", "Bo", "Cy"]);
  await press("Load more people");
  await press("Open Dee");
  expect(onOpenContact).toHaveBeenCalledWith(expect.objectContaining(dee));
  expect(screen.queryByRole("button", { name: "Load more people" })).toBeNull();
});

test.each([
  ["nobody", []],
  ["two people", ["Asha", "Bo"]],
])("after %s there can be more, and a page that failed is asked for alone", async (_, first) => {
  openPeople([
    { items: [grammar, ...[asha, bo].slice(0, first.length)], next: "c1" },
    { status: 500 },
    { items: [cy, dee] },
  ]);
  await press("Load more people");
  expect(shown()).toEqual(first);
  expect(screen.queryByText("Drop a reply anywhere.")).toBeNull();
  await press("Try loading messages again");
  expect(shown()).toEqual([...first, "Cy", "Dee"]);
});

test("a page that was asked for before a refresh never joins the fresh list", async () => {
  openPeople([
    { items: [asha, bo, cy], next: "c1" },
    { items: [dee], delayMs: 40 },
    { items: [bo, asha, cy], next: "c2" },
  ]);
  await press("View all people");
  await press("Load more people");
  await pull();
  await pass(60);
  expect(shown()).toEqual(["Bo", "Asha", "Cy"]);
  expect(screen.getByText("Load more")).toBeOnTheScreen();
});

test("a pull before anything has come keeps the wheel, and shows nobody as missing", async () => {
  openPeople([
    { items: [], delayMs: 40 },
    { items: [asha], delayMs: 20 },
  ]);
  await pull();
  expect(screen.getByRole("progressbar", { name: "Loading messages" })).toBeOnTheScreen();
  await pass(60);
  expect(shown()).toEqual(["Asha"]);
});

test("what failed can be tried again, and takes nothing away", async () => {
  openPeople([{ status: 500 }, { items: [asha] }, { status: 500 }]);
  expect(await screen.findByText("we are full")).toBeOnTheScreen();
  expect(screen.queryByText("Drop a reply anywhere.")).toBeNull();
  await press("Try loading messages again");
  await press("Setup persona for Asha");
  expect(screen.queryByText("we are full")).toBeNull();
  await pull();
  expect(screen.getByText("we are full")).toBeOnTheScreen();
  expect(shown()).toEqual(["Asha"]);
});

test("the writer's page leads back to its tools and to the latest person", async () => {
  const { onOpenContact, onOpenOperation } = openPeople([{ items: [grammar, asha] }], {});
  await press("Open Grammar fix");
  expect(onOpenOperation).toHaveBeenCalledWith("grammar");
  await press("Open Suggest");
  expect(onOpenContact).toHaveBeenCalledWith(expect.objectContaining(asha));
});

test("without a search of all chats the page looks among its own people", async () => {
  openPeople([{ items: [asha, bo, cy] }], {});
  await screen.findByRole("button", { name: "View all people" });
  const field = screen.getByLabelText("Search contacts");
  await fireEvent.changeText(field, " CY ");
  expect(shown()).toEqual(["Suggest", "Cy"]);
  await fireEvent.changeText(field, "zed");
  expect(screen.getByText("Nobody in that search")).toBeOnTheScreen();
  await press("Clear search");
  expect(shown()).toEqual(["Suggest", "Asha", "Bo"]);
});

test("a person who was changed elsewhere shows as they are now", async () => {
  const playful = { ...asha, tone: "playful" };
  const { apiBaseUrl, deviceKey } = openPeople([{ items: [asha, bo] }, { items: [playful, bo] }]);
  expect(await screen.findAllByText("New")).toHaveLength(2);
  await act(async () => replaceCapturedChat({ apiBaseUrl, deviceKey }, playful));
  expect(screen.getByText("Playful")).toBeOnTheScreen();
  expect(screen.getAllByText("New")).toHaveLength(1);
});

test("a chat stands in place of the page until the user leaves it", async () => {
  const onChrome = jest.fn();
  openPeople([{ items: [asha] }], { startThread: bo, onChrome });
  expect(screen.getByRole("heading", { name: "Bo" })).toBeOnTheScreen();
  await press("Close suggest");
  await press("Back");
  expect(await screen.findByRole("button", { name: "Open Asha" })).toBeOnTheScreen();
  expect(onChrome.mock.calls).toEqual([[false], [true]]);
});
