import { render, screen } from "@testing-library/react-native";
import { ALL_GRANT_KINDS } from "../../services/grants/grants";
import { GrantTutorialSketch } from "./GrantTutorialSketch";

test.each(ALL_GRANT_KINDS)("the picture for %s is one element for screen readers", (grant) => {
  render(<GrantTutorialSketch grant={grant} caption="Turn it on." />);
  expect(screen.getByRole("img")).toHaveAccessibleName("Turn it on.");
  expect(screen.queryAllByText(/./, { includeHiddenElements: false })).toEqual([]);
});
