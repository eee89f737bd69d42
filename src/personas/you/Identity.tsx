import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { disc } from "../../ui/look/disc";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { sentence } from "../../words/sentence";
import { PickerAvatar } from "../avatars/PickerAvatar";
import { type AvatarId, PICKER_AVATARS } from "../avatars/profile-avatar";
import { chooseAvatar, useProfileAvatar } from "../avatars/use-profile-avatar";

/** What others know the user by; what is blank isn't shown. */
interface ProfileUser {
  displayName?: string;
  handle?: string;
  email?: string;
  phone?: string;
  about?: string;
}

interface IdentityProps {
  user: ProfileUser;
  /** Without it the account can't be edited from here. */
  onEditAccount?: () => void;
}

/** Who the user is, with a face of their choice. */
export function Identity({ user, onEditAccount }: IdentityProps) {
  return (
    <View style={styles.identity}>
      <Avatar />
      <Text style={styles.name}>{sentence(user.displayName?.trim() || "you")}</Text>
      <Handle handle={user.handle?.trim()} onEdit={onEditAccount} />
      <Line text={user.email} />
      <Line text={user.phone} />
      <Line text={user.about} />
      {onEditAccount && (
        <GlowButton
          label="Edit username"
          aria-label="Edit username and profile"
          icon={icons.pencil}
          onPress={onEditAccount}
        />
      )}
    </View>
  );
}

const Line = ({ text }: { text?: string }) =>
  text?.trim() ? <Text style={styles.line}>{text.trim()}</Text> : null;

function Handle({ handle, onEdit }: { handle?: string; onEdit?: () => void }) {
  if (!onEdit) return handle ? <Text style={glowText.label}>@{handle}</Text> : null;
  return (
    <GlowButton
      tone="plain"
      label={handle ? `@${handle}` : "Set @username"}
      aria-label={handle ? `Edit username, @${handle}` : "Set username"}
      onPress={onEdit}
    />
  );
}

function Avatar() {
  const { avatar } = useProfileAvatar();
  const [isOpen, setOpen] = useState(false);
  const choose = (id: AvatarId) => {
    chooseAvatar(id);
    setOpen(false);
  };

  return (
    <>
      <View style={styles.ring}>
        <PickerAvatar id={avatar} size={96} />
        <CalmButton
          aria-label="Edit avatar"
          aria-expanded={isOpen}
          hitSlop={6}
          onPress={() => setOpen(!isOpen)}
          style={styles.pencil}
        >
          <LineIcon path={icons.pencil} size={16} color={homeOnGlow.ink} />
        </CalmButton>
      </View>
      {isOpen && (
        <View style={styles.choices}>
          {PICKER_AVATARS.map(({ id, alt }) => (
            <CalmButton
              key={id}
              aria-label={`Select ${alt}`}
              aria-selected={id === avatar}
              onPress={() => choose(id)}
              style={[styles.choice, id === avatar && styles.chosen]}
            >
              <PickerAvatar id={id} size={48} />
            </CalmButton>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  identity: { ...glowLook.card, alignItems: "center", gap: 8 },
  ring: { padding: 4, borderWidth: 2, borderRadius: 999, borderColor: homeLook.coral },
  pencil: {
    position: "absolute",
    right: -2,
    bottom: -2,
    ...disc(36),
    borderWidth: 1,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
  choices: {
    ...glowLook.wrap,
    justifyContent: "center",
    paddingVertical: 4,
  },
  choice: { padding: 3, borderWidth: 2, borderRadius: 999, borderColor: "transparent" },
  chosen: { borderColor: homeOnGlow.ink },
  // A word without end breaks, in a browser too.
  name: { ...glowText.headline, maxWidth: "100%", textAlign: "center" },
  line: { ...glowText.lede, maxWidth: "100%", textAlign: "center" },
});
