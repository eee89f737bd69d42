import { pulseLabel, voltLabel } from "./currency-label";

test.each([
  [1.9, "1 pulse"],
  [0.4, "0 pulses"],
  [-3, "0 pulses"],
  [Number.NaN, "0 pulses"],
  [50, "50 pulses"],
])("%p reads %j", (amount, label) => {
  expect(pulseLabel(amount)).toBe(label);
});

test("volts are counted alike", () => {
  expect([voltLabel(1), voltLabel(2)]).toEqual(["1 volt", "2 volts"]);
});
