/*
 * The frame around a form: badge, mark, title and news of the attempt above the stage's own
 * content, the developers' server field and the consent line below it.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { BrandMark } from "../../ui/BrandMark";
import { homeOnGlow } from "../../ui/glow/glow";
import { homeUiFace } from "../../ui/look/home-look";
import { PageTitle } from "../../ui/PageTitle";
import { AttemptNews } from "./AttemptNews";
import { BaseUrlField } from "./BaseUrlField";
import { ConsentFooter } from "./ConsentFooter";
import type { Login } from "./login";
import { OnDeviceBadge } from "./OnDeviceBadge";

interface FormStageProps {
  login: Login;
  title: string;
  children: ReactNode;
}

/** What all stages with a form share. */
export function FormStage({ login, title, children }: FormStageProps) {
  // The news stands above the children, so an error shows between the title and the fields.
  return (
    <View style={styles.page}>
      <OnDeviceBadge />
      <BrandMark size={48} />
      <PageTitle style={styles.title}>{title}</PageTitle>
      <AttemptNews login={login} />
      {children}
      <BaseUrlField login={login} />
      <View style={styles.footer}>
        <ConsentFooter />
      </View>
    </View>
  );
}

/**
 * The footer grows into the spare height and holds its content at the bottom. When a form leaves
 * no spare height, the footer just follows it, 24 below.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignSelf: "center", gap: 14, width: "100%", maxWidth: 384 },
  title: {
    ...homeUiFace(),
    marginBottom: 6,
    fontSize: 28,
    lineHeight: 34,
    letterSpacing: -0.5,
    color: homeOnGlow.ink,
  },
  footer: { justifyContent: "flex-end", flexGrow: 1, paddingTop: 24 },
});
