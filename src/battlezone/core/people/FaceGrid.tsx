import { type ReactNode, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { RestingView } from "../../../platform/drawing/resting-view";
import { useRowsMoved } from "../../../ui/rows-moved";
import { evenColumns, roomColumns } from "./room-columns";

interface FaceGridProps<Person> {
  people: readonly Person[];
  /** How many have room side by side in so many points, or before these are known. */
  columns?: (width?: number) => number;
  children: (person: Person) => ReactNode;
}

/** People side by side, in even rows. */
export function FaceGrid<Person extends { user_id: string }>({
  people,
  columns = roomColumns,
  children,
}: FaceGridProps<Person>) {
  const [{ width, y }, setLayout] = useState<{ width?: number; y?: number }>({});
  const { fontScale } = useWindowDimensions();
  // In large letters names need more room.
  const inRow = evenColumns(people.length, columns(width && width / Math.max(1, fontScale)));
  // The last row stands in the middle, wherever that begins.
  const places = [`${inRow} ${people.length % inRow}`, ...people.map(({ user_id }) => user_id)];
  const isResting = useRowsMoved(places, { top: y });
  return (
    <RestingView
      isResting={isResting}
      onLayout={({ nativeEvent }) => setLayout(nativeEvent.layout)}
      style={styles.grid}
    >
      {people.map((person) => (
        // Android reads views by their place: without one of its own, two people would be mixed.
        <View key={person.user_id} collapsable={false} style={{ width: `${100 / inRow}%` }}>
          {children(person)}
        </View>
      ))}
    </RestingView>
  );
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    rowGap: 16,
    paddingVertical: 8,
  },
});
