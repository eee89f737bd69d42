/*
 * Checks that a link in the user's words stops at the line break.
 */
import { render, screen } from "@testing-library/react-native";
import { UserBubble } from "./UserBubble";

test("the line after a link stays a line of its own", () => {
  render(<UserBubble text={"https://a.example/b\n-Asha"} />);
  expect(screen.getByRole("link")).toHaveTextContent("https://a.example/b");
});
