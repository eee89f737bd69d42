import { EMPTY_WALLET, formatWalletCount, walletRefillLine, walletSummary } from "./wallet";

test.each([
  [null, "—"],
  [Number.NaN, "—"],
  [0, "0"],
  [1250, "1250"],
  [7.5, "7.5"],
  [2.71801, "2.72"],
  [99.999, "100"],
])("%p is written %s", (value, text) => {
  expect(formatWalletCount(value)).toBe(text);
});

test("the whole wallet is told in a line", () => {
  expect(walletSummary(EMPTY_WALLET)).toBe("Wallet. Volt —, pulse —, credit —");
  expect(walletSummary({ volts: 20, pulse: 0, credits: 7.5 })).toBe(
    "Wallet. Volt 20, pulse 0, credit 7.5",
  );
});

const REFILL = "A check adds 20 once a day when the balance is 0.";
test.each([
  [" 2026-03-05T23:59:00Z ", `Last refill 5 Mar 2026. ${REFILL}`],
  ["2026-02-31", `Last refill 31 Feb 2026. ${REFILL}`],
  ["2026-13-01", REFILL],
  ["2026-00-10", REFILL],
  ["2026-01-32", REFILL],
  ["2026-1-5", REFILL],
  ["5 Mar 2026", REFILL],
  [null, REFILL],
])("a purse that was refilled on %p", (refilledOn, line) => {
  expect(walletRefillLine(refilledOn)).toBe(line);
});
