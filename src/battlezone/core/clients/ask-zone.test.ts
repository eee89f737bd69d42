import { listBattles } from "./battles-client";

test.each([
  ['{"detail":" Not tonight. "}', "Not tonight."],
  ['{"detail":[{"msg":"Too long"}]}', "Too long"],
  ["Busy", "Busy"],
  ["<!doctype html><html>Bad gateway</html>", "Bad Gateway"],
  ['{"error":7}', "Bad Gateway"],
  ['{"error":', "Bad Gateway"],
  ["", "Bad Gateway"],
])("a failure that answers %j says %j", async (answer, message) => {
  jest
    .spyOn(globalThis, "fetch")
    .mockResolvedValueOnce(new Response(answer, { status: 502, statusText: "Bad Gateway" }));
  const session = { apiBaseUrl: "https://kiru.example", deviceKey: "k" };
  await expect(listBattles(session)).rejects.toMatchObject({ status: 502, message });
});
