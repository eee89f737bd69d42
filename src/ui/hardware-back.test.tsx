import { render } from "@testing-library/react-native";
import { useState } from "react";
import { DeviceEventEmitter } from "react-native";
import { Modal } from "./dialog";
import { hearBack, useHardwareBack } from "./hardware-back";
import { useLivePage } from "./live-pages";
import { PageLayer } from "./PageLayer";
import { pass, pressBack } from "./testing";

interface PageProps {
  isLive: boolean;
  onLeave: () => void;
}

function Page({ isLive, onLeave }: PageProps) {
  useLivePage(isLive);
  useHardwareBack(onLeave);
  return null;
}

function Cover({ onLeave }: Omit<PageProps, "isLive">) {
  useHardwareBack(onLeave);
  return null;
}

/** A page beneath something that back closes. */
function Pages({ over, ...page }: PageProps & { over: "a page" | "a list" | "a dialog" }) {
  const [isOpen, setOpen] = useState(true);
  const close = () => setOpen(false);
  return (
    <>
      <PageLayer isCovered={isOpen && over === "a page"}>
        <Page {...page} />
      </PageLayer>
      {isOpen && over !== "a dialog" && <Cover onLeave={close} />}
      <Modal visible={isOpen && over === "a dialog"} onRequestClose={close} />
    </>
  );
}

test.each(["a page", "a list", "a dialog"] as const)(
  "back that is pressed twice closes %s, and leaves nothing live beneath it",
  async (over) => {
    const onLeave = jest.fn();
    render(<Pages isLive over={over} onLeave={onLeave} />);
    await pass(500);
    await pressBack();
    await pass(200);
    await pressBack();
    expect(onLeave).not.toHaveBeenCalled();
    await pass(500);
    await pressBack();
    expect(onLeave).toHaveBeenCalledTimes(1);
  },
);

test("of two presses that come before anything is drawn, one is heard over what is live", async () => {
  const goBack = jest.fn(() => true);
  const stop = hearBack(goBack);
  render(
    <PageLayer isCovered>
      <Page isLive onLeave={jest.fn()} />
    </PageLayer>,
  );
  await pass(500);
  for (let press = 0; press < 2; press += 1) DeviceEventEmitter.emit("hardwareBackPress");
  expect(goBack).toHaveBeenCalledTimes(1);
  stop();
});

test("where nothing is live, back leads on as quickly as it is pressed", async () => {
  const onLeave = jest.fn();
  render(<Pages isLive={false} over="a page" onLeave={onLeave} />);
  await pressBack();
  await pressBack();
  expect(onLeave).toHaveBeenCalledTimes(1);
});
