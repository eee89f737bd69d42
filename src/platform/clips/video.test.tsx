import { render, screen } from "@testing-library/react-native";
import { Video } from "./video";

test("only a clip with sound takes the audio focus away from other apps", () => {
  const clip = { uri: "https://kiru.example/clip.mp4", paused: false, repeat: true };
  render(<Video {...clip} sound={false} />);
  expect(screen.root.props.disableFocus).toBe(true);
  screen.rerender(<Video {...clip} sound />);
  expect(screen.root.props.disableFocus).toBe(false);
});
