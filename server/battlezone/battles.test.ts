import { HOUR } from "../clock";
import { startWithPhones } from "../testing-phones";

const BATTLES = "/api/v1/battlezone/battles/";

test("fights show to those who follow a fighter, and end by the clock", async () => {
  const { asha, leo, controls } = startWithPhones();
  const open = async () => {
    const { battles } = (await asha("GET", BATTLES)).body;
    return battles.filter(({ status }: { status: string }) => status === "open").length;
  };
  expect(await open()).toBe(3);
  controls.advanceTime(HOUR);
  expect(await open()).toBe(2);
  expect((await leo("GET", BATTLES)).body).toEqual({ battles: [] });
});
