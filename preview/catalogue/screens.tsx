import { type ReactNode, useState } from "react";
import { Modal, View } from "react-native";
import { showKeyboard } from "../../src/platform/keyboard";
import { BoardButton } from "../../src/ui/board/BoardButton";
import { HOME_GLOW_CANVAS, homeOnGlow } from "../../src/ui/glow";
import { HomeGlowFill, ShellGlowHost } from "../../src/ui/HomeGlowFill";
import { KeyboardScrollView } from "../../src/ui/KeyboardScrollView";
import { ScreenTransition } from "../../src/ui/ScreenTransition";
import { Text, TextInput } from "../../src/ui/text";
import { SystemLayer } from "../system/SystemLayer";

const onGlow = { color: homeOnGlow.ink, padding: 24 };

function Steps() {
  const [{ step, direction }, go] = useState({ step: 1, direction: "forward" as Direction });
  return (
    <>
      <View style={{ height: 120, backgroundColor: HOME_GLOW_CANVAS }}>
        <ScreenTransition routeKey={step} direction={direction} enter={false}>
          <Text style={onGlow}>Step {step}</Text>
        </ScreenTransition>
      </View>
      <BoardButton label="Next" onPress={() => go({ step: step + 1, direction: "forward" })} />
      <BoardButton label="Back" onPress={() => go({ step: step - 1, direction: "back" })} />
    </>
  );
}

type Direction = "forward" | "back";

function Glows() {
  return (
    <View style={{ height: 600 }}>
      <ShellGlowHost>
        <HomeGlowFill />
        <Text style={onGlow}>The app's glow, with the glow of a plate</Text>
        <View style={{ height: 64, margin: 16, borderRadius: 32, overflow: "hidden" }}>
          <HomeGlowFill compact />
        </View>
      </ShellGlowHost>
    </View>
  );
}

const FIELDS = ["Name", "Street", "Town", "Country", "Phone", "E-mail", "Job", "Hobby", "Motto"];

function Form({ onClose }: { onClose: () => void }) {
  return (
    <ShellGlowHost>
      <KeyboardScrollView contentContainerStyle={{ gap: 24, padding: 24 }}>
        <BoardButton label="Close the form" onPress={onClose} />
        {FIELDS.map((name) => (
          <TextInput
            key={name}
            aria-label={name}
            placeholder={name}
            onFocus={() => showKeyboard(300)}
            onBlur={() => showKeyboard(0)}
            style={{ height: 56, paddingHorizontal: 16, backgroundColor: homeOnGlow.ink }}
          />
        ))}
      </KeyboardScrollView>
    </ShellGlowHost>
  );
}

/** Opens a screen or a sheet in the whole window, with the phone's keyboard in front of it. */
function Opens({ label, screen }: { label: string; screen: (onClose: () => void) => ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <BoardButton label={label} onPress={() => setOpen(true)} />
      <Modal visible={isOpen} transparent animationType="fade" onRequestClose={close}>
        {screen(close)}
      </Modal>
      {isOpen && (
        <div id="system">
          <SystemLayer />
        </div>
      )}
    </>
  );
}

export const screenSpecimens: { title: string; node: ReactNode }[] = [
  { title: "Steps that arrive", node: <Steps /> },
  { title: "Glow", node: <Glows /> },
  {
    title: "A form and the keyboard",
    node: <Opens label="Fill in a form" screen={(close) => <Form onClose={close} />} />,
  },
];
