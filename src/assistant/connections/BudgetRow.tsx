/*
 * Shows a field and a Save button for as long as typedBudget is a string, and passes typing,
 * submitting and pressing straight to the connections it is given.
 */
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { glowLook } from "../../ui/glow/glow-look";
import type { Connections } from "./use-connections";

/** Takes the monthly budget, while its chip is open. */
export function BudgetRow({ connections }: { connections: Connections }) {
  const { typedBudget, typeBudget, saveBudget, working } = connections;
  // An empty string keeps the row open, so clearing the field to type another amount doesn't close
  // it; only null does.
  if (typedBudget === null) return null;
  return (
    <View style={glowLook.row}>
      <GlowField
        aria-label="Monthly budget"
        placeholder="Monthly amount"
        keyboardType="decimal-pad"
        value={typedBudget}
        onChangeText={typeBudget}
        onSubmitEditing={saveBudget}
        fieldStyle={styles.field}
      />
      <GlowButton
        label="Save"
        aria-label="Save budget"
        tone="bright"
        disabled={working.includes("budget")}
        onPress={saveBudget}
      />
    </View>
  );
}

const styles = StyleSheet.create({ field: { flex: 1 } });
