import { type ComponentProps, useRef } from "react";
import { StyleSheet, View } from "react-native";
import type { Session } from "../../../services/http/session";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { GlowField } from "../../../ui/glow/GlowField";
import { GlowHeader } from "../../../ui/glow/GlowHeader";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { AboveKeyboard } from "../../../ui/keyboard/AboveKeyboard";
import { KeyboardScrollView } from "../../../ui/keyboard/KeyboardScrollView";
import { Text, type TextInput } from "../../../ui/text";
import { ZonePress } from "../../core/look/ZonePress";
import { type FighterForm, useFighterForm } from "./use-fighter-form";

interface FighterAskScreenProps {
  session: Session;
  error: string;
  isSending: boolean;
  onBack: () => void;
  onSend: (form: FighterForm) => void;
}

interface FormField extends Omit<ComponentProps<typeof GlowField>, "value"> {
  name: keyof FighterForm;
  label: string;
}

const FIELDS: readonly FormField[] = [
  {
    name: "name",
    label: "Name",
    placeholder: "On the card",
    maxLength: 80,
    autoCapitalize: "words",
    autoCorrect: false,
  },
  {
    name: "email",
    label: "Email",
    placeholder: "ada@example.com",
    maxLength: 254,
    autoCapitalize: "none",
    autoCorrect: false,
    autoComplete: "email",
    keyboardType: "email-address",
  },
  {
    name: "occupation",
    label: "What you do",
    placeholder: "Coach, student, nurse",
    maxLength: 120,
    autoCapitalize: "sentences",
  },
  {
    name: "description",
    label: "About you",
    placeholder: "A few lines",
    maxLength: 280,
    multiline: true,
  },
];

/** Asks to be a fighter. */
export function FighterAskScreen(props: FighterAskScreenProps) {
  const { session, error, isSending, onBack, onSend } = props;
  const { fields, form, isFilled } = useFighterForm(session);
  const inputs = useRef<(TextInput | null)[]>([]);
  return (
    <AboveKeyboard>
      <GlowHeader title="Get verified" subtitle="Apply and you are verified." onBack={onBack} />
      <KeyboardScrollView contentContainerStyle={styles.form}>
        {FIELDS.map(({ name, label, ...field }, place) => (
          <View key={name} style={styles.field}>
            <Text aria-hidden style={[glowText.label, glowLook.tag]}>
              {label}
            </Text>
            <GlowField
              {...field}
              ref={(input) => {
                inputs.current[place] = input;
              }}
              aria-label={label}
              value={fields[name].text}
              onChangeText={fields[name].type}
              {...(!field.multiline && {
                returnKeyType: "next",
                submitBehavior: "submit",
                onSubmitEditing: () => inputs.current[place + 1]?.focus(),
              })}
            />
          </View>
        ))}
      </KeyboardScrollView>
      <View style={styles.dock}>
        <ErrorNote error={error} />
        <ZonePress
          isFilled
          label="Apply"
          disabled={!isFilled}
          isBusy={isSending}
          onPress={() => onSend(form)}
        />
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
  field: { gap: 6 },
  dock: {
    gap: 12,
    paddingHorizontal: 20,
    paddingTop: 12,
    paddingBottom: 16,
    borderTopWidth: 1,
    borderTopColor: homeOnGlow.line,
  },
});
