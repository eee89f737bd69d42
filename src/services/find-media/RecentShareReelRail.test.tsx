import { render, screen } from "@testing-library/react-native";
import { press } from "../../ui/testing";
import { RecentShareReelRail } from "./RecentShareReelRail";

const item = (title: string, selected?: boolean) => ({
  id: title,
  title,
  selected,
  accessibilityLabel: `Open ${title}`,
  onPress: () => {},
});
const cards = () => screen.queryAllByRole("button", { name: /^Open/ });

test("a rail stays folded until its head is pressed, whatever joins it", async () => {
  const { rerender } = render(<RecentShareReelRail initiallyCollapsed items={[item("ferns")]} />);
  rerender(<RecentShareReelRail initiallyCollapsed items={[item("ferns", true), item("")]} />);
  expect(screen.getByRole("heading", { name: "Recently shared" })).toBeOnTheScreen();
  expect(screen.getByText("2")).toBeOnTheScreen();
  expect(cards()).toEqual([]);

  await press("Show Recently shared");
  expect(screen.getByRole("button", { name: "Hide Recently shared", expanded: true })).toBeTruthy();
  expect(cards().map((card) => card.props.accessibilityState?.selected)).toEqual([true, undefined]);
  expect(screen.getByText("F")).toBeOnTheScreen();
  expect(screen.getByText("?")).toBeOnTheScreen();
});

test("an empty rail says so under its title, or doesn't show", () => {
  const { rerender } = render(<RecentShareReelRail items={[]} emptyLabel="Nothing yet." />);
  expect(screen.getByRole("heading", { name: "Recently shared" })).toBeOnTheScreen();
  expect(screen.getByText("Nothing yet.")).toBeOnTheScreen();
  expect(screen.queryByRole("button")).toBeNull();
  rerender(<RecentShareReelRail items={[]} />);
  expect(screen.toJSON()).toBeNull();
  rerender(<RecentShareReelRail headless items={[]} emptyLabel="Nothing yet." />);
  expect(screen.toJSON()).toBeNull();
});
