import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { DsRefreshableScroll } from "../../ui/ds/DsRefreshableScroll";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { GlowPage } from "../../ui/glow/GlowPage";
import { GlowSection } from "../../ui/glow/GlowSection";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { LampLine } from "../../ui/glow/LampLine";
import { Lede } from "../../ui/glow/Lede";
import { icons } from "../../ui/icons";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { signsIn } from "../../words/letters";
import { PickerAvatar } from "../avatars/PickerAvatar";
import { useProfileAvatar } from "../avatars/use-profile-avatar";
import { type AccountFields, type AccountFormOptions, useAccountForm } from "./use-account-form";

const NAME_LENGTH = 80;
const BIO_LENGTH = 500;

interface AccountScreenProps extends AccountFormOptions {
  /** Leaves without saving. */
  onBack: () => void;
}

/** Where users edit what others know of them: the unique handle, the name and the bio. */
export function AccountScreen({ onBack, ...options }: AccountScreenProps) {
  const form = useAccountForm(options);
  const { avatar, read } = useProfileAvatar();
  const bottom = Math.max(useSafeAreaInsets().bottom, 24) + 36;

  function goBack() {
    form.leave();
    onBack();
  }

  return (
    <GlowPage title="Account" subtitle="username · name · about" onBack={goBack}>
      <DsRefreshableScroll
        onRefresh={() => Promise.all([form.reload(), read()])}
        contentContainerStyle={[glowLook.page, { paddingBottom: bottom }]}
      >
        <Lede text="Your @handle is unique. Friends and rooms look you up with it." />
        {form.fields ? (
          <Form form={form} fields={form.fields} avatar={<PickerAvatar id={avatar} size={72} />} />
        ) : form.isLoading ? (
          <DsLoadingWheel onGlow label="Loading account" />
        ) : (
          <ErrorNote error={form.loadError} onTryAgain={form.reload} />
        )}
      </DsRefreshableScroll>
    </GlowPage>
  );
}

interface FormProps {
  form: ReturnType<typeof useAccountForm>;
  fields: AccountFields;
}

const Form = ({ avatar, ...props }: FormProps & { avatar: ReactNode }) => {
  const { form, fields } = props;
  return (
    <>
      <Hero avatar={avatar} name={fields.name} handle={form.handle} />
      <SignIn email={form.email} phone={form.phone} />
      <Handle {...props} />
      <About {...props} />
      {form.error !== "" && <LampLine role="alert" text={form.error} />}
      <GlowButton
        large
        tone="bright"
        label={form.isSaving ? "Saving…" : "Save"}
        aria-label="Save profile"
        aria-busy={form.isSaving}
        disabled={form.isSaving || !form.check.available}
        onPress={form.save}
      />
    </>
  );
};

function Hero({ avatar, name, handle }: { avatar: ReactNode; name: string; handle: string }) {
  return (
    <View style={[glowLook.card, styles.hero]}>
      <View style={styles.ring}>{avatar}</View>
      <Text numberOfLines={1} style={glowText.title}>
        {name.trim() || "You"}
      </Text>
      <Text numberOfLines={1} style={glowText.line}>
        {handle ? `@${handle}` : "Set @username"}
      </Text>
      <Text style={[glowText.caption, styles.centred]}>
        Same avatar as You. Change it from the You page.
      </Text>
    </View>
  );
}

function SignIn({ email, phone }: { email: string; phone: string }) {
  return (
    <GlowSection title="Sign-in">
      {email !== "" && (
        <Labelled label="Email">
          <GlowField aria-label="Sign-in email" icon={icons.mail} editable={false} value={email} />
        </Labelled>
      )}
      {phone !== "" && (
        <Labelled label="Phone">
          <GlowField
            aria-label="Sign-in phone number"
            icon={icons.phone}
            editable={false}
            value={phone}
          />
        </Labelled>
      )}
      <Text style={glowText.caption}>
        {email || phone
          ? "This is the account you signed in with."
          : "Sign-in email or phone is not on this account yet."}
      </Text>
    </GlowSection>
  );
}

const Handle = ({ form: { type, handle, check }, fields }: FormProps) => (
  <GlowSection title="Username">
    <Labelled label="@handle">
      <GlowField
        aria-label="Username"
        icon={<Text style={glowText.line}>@</Text>}
        placeholder="username"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        value={fields.handle}
        onChangeText={(text) => type("handle", text)}
      />
    </Labelled>
    <Text style={glowText.caption}>{handleHint(fields.handle, handle)}</Text>
    {/* Stands there before there are words: only a change is announced. */}
    <Text
      accessibilityLiveRegion="polite"
      style={[glowText.label, check.available ? styles.free : styles.taken]}
    >
      {check.message}
    </Text>
  </GlowSection>
);

/** Names the handle that is saved where the field reads otherwise: no field changes under who types in it. */
const handleHint = (typed: string, handle: string): string =>
  handle && handle !== typed
    ? `Up to 20 letters, numbers, and underscores: @${handle}.`
    : "Letters, numbers, and underscores. Each username is unique.";

const About = ({ form: { type }, fields }: FormProps) => (
  <GlowSection title="About you">
    <Labelled label="Your name">
      <GlowField
        aria-label="Display name"
        icon={icons.person}
        placeholder="Your name"
        autoComplete="name"
        maxLength={NAME_LENGTH}
        value={fields.name}
        onChangeText={(name) => type("name", name)}
      />
    </Labelled>
    <Labelled label="Bio">
      <GlowField
        aria-label="Description"
        placeholder="A short line friends can see"
        multiline
        maxLength={BIO_LENGTH}
        value={fields.bio}
        onChangeText={(bio) => type("bio", bio)}
      />
      <Text style={[glowText.caption, styles.counter]}>
        {signsIn(fields.bio)}/{BIO_LENGTH}
      </Text>
    </Labelled>
  </GlowSection>
);

const Labelled = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.labelled}>
    <Text style={glowText.label}>{label}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  hero: { alignItems: "center", gap: 6 },
  ring: { padding: 4, borderRadius: 999, backgroundColor: homeLook.coral },
  centred: { textAlign: "center" },
  labelled: { gap: 6 },
  counter: { alignSelf: "flex-end" },
  free: { color: homeLook.emerald },
  taken: { color: homeLook.coral },
});
