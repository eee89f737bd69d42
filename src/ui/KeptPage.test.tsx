import { render, screen } from "@testing-library/react-native";
import { StyleSheet } from "react-native";
import { KeptPage } from "./KeptPage";
import { Text } from "./text";

test("Android leads no key into a hidden page, and goes through it only when it is hidden or comes back", () => {
  render(
    <KeptPage isHidden>
      <Text>Block</Text>
    </KeptPage>,
  );
  const [page] = screen.root.children;
  const displayOf = (view: typeof page) =>
    typeof view === "string" || StyleSheet.flatten(view.props.style)?.display;
  expect(displayOf(page)).toBe("none");
  // This one keeps its size: what is around it is laid out without what is in it.
  expect(displayOf(screen.root)).toBeUndefined();
});
