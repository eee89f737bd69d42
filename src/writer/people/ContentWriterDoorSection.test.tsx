/*
 * Renders the section against a test server and checks where its cards lead. One test follows the
 * cards first without and then with the handlers for a tool and a person, across a reload that
 * fails; the other takes away the device key and expects no request.
 */
import { render, screen } from "@testing-library/react-native";
import { startServer } from "../../services/testing";
import { press, pressOn } from "../../ui/testing";
import { ContentWriterDoorSection } from "./ContentWriterDoorSection";

/**
 * Matches names that start with "Open ", so the "View all" button isn't counted as a card.
 */
const cards = () => screen.queryAllByRole("button", { name: /^Open / });

/**
 * These eleven and the one person make the 12 in the heading, more than the 8 cards drawn.
 */
const operations = Array.from({ length: 11 }, (_, id) => ({
  id: String(id),
  app_package: "com.kiru.type.writer",
  contact_name: "rewrite",
  last_active_at: "2026-03-01T10:00:00Z",
}));
/**
 * Last in the response but latest in time, so this card is among the eight only if time decides
 * the order.
 */
const person = {
  id: "diya",
  app_package: "com.whatsapp",
  contact_name: "Diya",
  last_active_at: "2026-03-01T11:00:00Z",
};

test("the latest operations lead to their tool and person, or else to the writer", async () => {
  const { session, controls } = startServer();
  const body = { items: [...operations, person] };
  controls.answerNext({ path: "/api/v1/threads", status: 200, body });
  const onOpenWriter = jest.fn();
  const door = { ...session, reloadToken: 0, onOpenWriter };
  const { rerender } = render(<ContentWriterDoorSection {...door} />);
  expect(screen.getByText("Loading operations")).toBeOnTheScreen();
  expect(await screen.findByText("12")).toBeOnTheScreen();
  expect(cards()).toHaveLength(8);
  await press("Open Suggest with Diya");
  await pressOn(cards()[1]);
  expect(onOpenWriter).toHaveBeenCalledTimes(2);

  // The second load is answered with 500, and the cards from the first one must still be there to
  // press.
  const opened = { onOpenContact: jest.fn(), onOpenOperation: jest.fn() };
  controls.answerNext({ path: "/api/v1/threads", status: 500 });
  rerender(<ContentWriterDoorSection {...door} {...opened} reloadToken={1} />);
  await press("Open Suggest with Diya");
  await pressOn(cards()[1]);
  expect(opened.onOpenContact).toHaveBeenCalledWith(expect.objectContaining(person));
  expect(opened.onOpenOperation).toHaveBeenCalledWith("rewrite");
  expect(controls.requests()).toHaveLength(2);
});

test("without a session nothing is asked for", () => {
  const { session, controls } = startServer();
  render(
    <ContentWriterDoorSection {...session} deviceKey="" reloadToken={0} onOpenWriter={() => {}} />,
  );
  expect(screen.getByText("Nothing written yet.")).toBeOnTheScreen();
  expect(controls.requests()).toEqual([]);
});
