import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { TutorialPreview } from "./TutorialPreview";

test("the page says which practice a story's action opens, until a game is chosen", async () => {
  render(<TutorialPreview />);
  const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }));
  press("Jumping jacks");
  await act(async () => {});
  press("How a jumping jack counts. Full screen");
  press("Enter jumping jacks");
  expect(screen.getByText("Opens jack practice.")).toBeOnTheScreen();
  press("Jumping jacks");
  expect(screen.getByText("One clip. The explanation sits at the bottom.")).toBeOnTheScreen();
});
