import type { ViewStyle } from "react-native";

export const SHELL_MESH_CANVAS = "#F7F4EE";

export const shellMeshStyle: ViewStyle = { backgroundColor: SHELL_MESH_CANVAS };

export const shellPageStyle: ViewStyle = { flex: 1, overflow: "hidden", ...shellMeshStyle };
