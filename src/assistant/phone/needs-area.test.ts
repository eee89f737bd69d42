import { needsArea } from "./needs-area";

test.each([
  ["what's the weather", true],
  ["what’s the weather", true],
  ["Weather tomorrow?", true],
  ["restaurants near me", true],
  ["best cafes around here", true],
  ["Where to eat tonight?", true],
  ["weather in Pune", false],
  ["weather in पुणे?", false],
  ["東京 weather", false],
  ["cheap hotels", false],
  ["weather for the weekend", false],
  ["good resto for dinner", false],
  ["book a hotel nearby", false],
  ["flights to Goa", false],
  ["is it raining", false],
  ["", false],
])("%j needs the user's area: %p", (message, needs) => {
  expect(needsArea(message)).toBe(needs);
});
