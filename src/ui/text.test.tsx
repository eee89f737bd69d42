import { fireEvent, render, screen } from "@testing-library/react-native";
import { createRef, useState } from "react";
import { StyleSheet } from "react-native";
import { signatureFace } from "./look/typefaces";
import { PageTitle } from "./PageTitle";
import { Text, TextInput } from "./text";

test("text draws in the regular face unless its style names another", () => {
  render(
    <>
      <Text style={{ fontSize: 20 }}>plain</Text>
      <Text style={[{ fontSize: 20 }, signatureFace()]}>signed</Text>
    </>,
  );
  const familyOf = (text: string) =>
    StyleSheet.flatten(screen.getByText(text).props.style).fontFamily;
  expect(familyOf("plain")).toBe("Outfit-Regular");
  expect(familyOf("signed")).toBe("ReenieBeanie-Regular");
});

test("capitals have no dots on a Turkish phone", () => {
  const capitals = jest.spyOn(String.prototype, "toLocaleUpperCase").mockReturnValue("İ");
  jest.isolateModules(() => {
    const { Text } = require("./text") as typeof import("./text");
    render(<Text style={[{ textTransform: "uppercase" }]}>Original line</Text>);
  });
  capitals.mockRestore();
  // The phone makes the others large.
  screen.getByText("OrIgInal lIne");
});

test("a name that is a long mail address breaks after its sign, also inside other text", () => {
  render(
    <Text aria-label="From">
      From <Text>priyanka_raghunathan@kiru.example</Text>
    </Text>,
  );
  expect(screen.getByLabelText("From")).toHaveTextContent(
    "From priyanka_raghunathan@\u200bkiru.example",
  );
  screen.rerender(<Text selectable>priyanka_raghunathan@kiru.example</Text>);
  screen.getByText("priyanka_raghunathan@kiru.example");
});

test("of an endless name no more is laid out than its lines have room for, also before a mark", () => {
  const name = "x".repeat(100_000);
  render(
    <PageTitle numberOfLines={2} end={<Text>*</Text>}>
      {name}
    </PageTitle>,
  );
  expect(screen.getByRole("heading")).toHaveTextContent(/^x{1000}\s\*$/);
});

test("a field draws in the regular face and hands out its reference", () => {
  const field = createRef<TextInput>();
  render(<TextInput ref={field} aria-label="Name" />);
  expect(StyleSheet.flatten(screen.getByLabelText("Name").props.style)).toEqual({
    fontFamily: "Outfit-Regular",
  });
  expect(field.current?.focus).toBeDefined();
});

test.each([
  { multiline: false, held: "Book club for Amma" },
  { multiline: true, held: "Book club\r\nfor\nAmma\n" },
])("lines are kept by fields for several of them alone: %j", ({ multiline, held }) => {
  const onChangeText = jest.fn();
  const field = { "aria-label": "Name", multiline, onChangeText };
  render(<TextInput {...field} value={"Book club\r\nfor\nAmma\n"} />);
  expect(screen.getByLabelText("Name")).toHaveDisplayValue(held);
  fireEvent.changeText(screen.getByLabelText("Name"), "Book club\r\nfor\nAmma\n");
  expect(onChangeText).toHaveBeenCalledWith(held);
});

test("only a password begins as it is typed, unless a field says otherwise", () => {
  render(
    <>
      <TextInput aria-label="Password" secureTextEntry />
      <TextInput aria-label="Name" />
      <TextInput aria-label="Email" autoCapitalize="none" />
    </>,
  );
  const capitals = (label: string) => screen.getByLabelText(label).props.autoCapitalize;
  expect(["Password", "Name", "Email"].map(capitals)).toEqual(["none", undefined, "none"]);
});

function NameField() {
  const [text, setText] = useState("Ferns");
  return <TextInput aria-label="Name" maxLength={8} value={text} onChangeText={setText} />;
}

test("a field takes whole letters, as many as it has room for, and leaves alone what stands in it", () => {
  render(<NameField />);
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText("Name"), text);
  const reads = (value: string) => expect(screen.getByLabelText("Name")).toHaveProp("value", value);
  type("Ferns 👩‍👩‍👧");
  reads("Ferns ");
  type("Ferns 👍🏽");
  reads("Ferns 👍🏽");
  type("My Ferns 👍🏽");
  reads("Ferns 👍🏽");
});
