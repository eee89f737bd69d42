/*
 * Walks through the page as a user would: choose a game, open its story, press its action, choose
 * again.
 */
import { render, screen } from "@testing-library/react-native";
import { press } from "../../../ui/testing";
import { TutorialPreview } from "./TutorialPreview";

test("the page says which practice a story's action opens, until a game is chosen", async () => {
  render(<TutorialPreview />);
  await press("Jumping jacks");
  await press("How a jumping jack counts. Full screen");
  await press("Enter jumping jacks");
  expect(screen.getByText("Opens jack practice.")).toBeOnTheScreen();
  // The game is already chosen, yet pressing its chip still clears the note.
  await press("Jumping jacks");
  expect(screen.getByText("One clip. The explanation sits at the bottom.")).toBeOnTheScreen();
});
