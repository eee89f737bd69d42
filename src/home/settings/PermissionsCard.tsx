/*
 * Draws the grants in up to two rows: a switch while Smart Suggest is on, and a button while
 * something is missing. It keeps no state, so a press calls a function of `grants` and the rows
 * change when new grants are passed in.
 */
import { View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";
import { MintSwitch } from "./MintSwitch";
import { RowFace } from "./RowFace";
import { remainingHint, remainingLabel } from "./remaining-grants";
import { settingsStyles } from "./settings-look";
import type { useSettingsGrants } from "./use-settings-grants";

/**
 * Taken from the hook itself, so a change to what it returns is type-checked here too.
 */
type Grants = ReturnType<typeof useSettingsGrants>;

/** What the keyboard may do, and what it still could. */
export const PermissionsCard = ({ grants }: { grants: Grants }) => (
  <View style={settingsStyles.card}>
    {grants.isSmartSuggestOn && (
      <RowFace mark="👀" title="Smart Suggest" hint="Get smart suggestions">
        {/* Only the phone's settings can turn it off; the row goes once they have. */}
        <MintSwitch
          value
          label="Smart Suggest"
          disabled={grants.isLeaving}
          onValueChange={grants.openSmartSuggest}
        />
      </RowFace>
    )}
    {grants.missing.length > 0 && <RemainingRow {...grants} isDivided={grants.isSmartSuggestOn} />}
  </View>
);

/**
 * Gets all the grants by spreading, with `isDivided` added last: the dividing style is used only
 * when the switch row stands above. While `isAskingAll` holds, the row is disabled, so it can't
 * start a second round.
 */
const RemainingRow = ({
  missing,
  isAskingAll,
  grantAll,
  isDivided,
}: Grants & { isDivided: boolean }) => (
  <CalmButton
    aria-label={remainingLabel(missing.length)}
    aria-busy={isAskingAll}
    disabled={isAskingAll}
    onPress={grantAll}
    style={isDivided && settingsStyles.divided}
  >
    <RowFace
      mark="🔓"
      title="Permissions"
      hint={isAskingAll ? "Opening grants" : remainingHint(missing)}
    >
      <View style={glowLook.badge}>
        <Text style={glowText.caption}>{isAskingAll ? "…" : "grant all"}</Text>
      </View>
      <LineIcon path={icons.chevron} size={18} color={homeOnGlow.muted} />
    </RowFace>
  </CalmButton>
);
