import { readRecentShare } from "../../services/rooms/room-records";
import { shareCard } from "./recent-cards";

const NOW = new Date("2026-05-03T12:00:00Z");

test.each([
  ["2026-05-01T13:00:00Z", true],
  ["2026-05-01T11:00:00Z", false],
  ["lately", false],
])("a share of %s is live: %s", (created_at, live) => {
  const share = readRecentShare({
    id: "s",
    room_name: "Hampi",
    created_at,
    save: { id: "f", title: " " },
  });
  expect(shareCard(share, NOW, () => {})).toMatchObject({
    title: "Shared",
    live,
    accessibilityLabel: "Shared, shared in Hampi",
  });
});
