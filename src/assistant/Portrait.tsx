import { Image } from "react-native";
import { PickerAvatar } from "../personas/avatars/PickerAvatar";
import { useProfileAvatar } from "../personas/avatars/use-profile-avatar";
import { useMissing } from "../ui/use-missing";

/** The user's picture; their face from the profile while there is none, or it can't be shown. */
export function Portrait({ uri, size }: { uri: string; size: number }) {
  const { avatar } = useProfileAvatar();
  const { isMissing, miss } = useMissing();
  if (!uri || isMissing(uri)) return <PickerAvatar id={avatar} size={size} />;
  return (
    <Image
      aria-hidden
      source={{ uri }}
      onError={() => miss(uri)}
      style={{ width: size, height: size, borderRadius: size / 2 }}
    />
  );
}
