import { renderHook } from "@testing-library/react-native";
import { keepServerInTime, startServer } from "../../../services/testing";
import { pass } from "../../../ui/testing";
import { sendOffer } from "../../core/clients/zone-fights-client";
import { createZone, joinZone } from "../../core/clients/zones-client";
import { useZoneFights } from "./use-zone-fights";

const { session: asha, signIn, controls } = startServer();
keepServerInTime(controls);
const zoya = signIn("zoya@kiru.example");

test("the whole zone reads the fights: it is drawn anew only when something happens in them", async () => {
  const { id } = await createZone(asha, "sunday-kitchen", "Two friends");
  await joinZone(zoya, id);
  let draws = 0;
  const { result } = renderHook(() => {
    draws += 1;
    return useZoneFights(asha, id, true);
  });
  await pass(1000);
  const before = draws;
  await pass(12_000);
  expect(draws).toBe(before);
  await sendOffer(zoya, id, "asha", 1);
  await pass(4000);
  expect(draws).toBe(before + 1);
  expect(result.current.fights?.incoming).toHaveLength(1);
});
