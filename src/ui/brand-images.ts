/*
 * Gathers the brand pictures under one object, so that screens refer to a key and not to a path.
 * Each import has a fixed path because the bundler has to find the pictures when it builds.
 */
import appIcon from "../assets/brand/app-icon.png";
import iconCircle from "../assets/brand/icon-circle.png";
import iconHomeGlow from "../assets/brand/icon-home-glow.png";
import iconRoundedDark from "../assets/brand/icon-rounded-dark.png";
import iconRoundedLight from "../assets/brand/icon-rounded-light.png";
import iconRoundedRed from "../assets/brand/icon-rounded-red.png";
import heroBanner from "../assets/brand/kiru-chat-hero-banner.jpg";
import loginBanner from "../assets/brand/login-banner.png";
import logoMaster from "../assets/brand/logo-master.png";
import logoStacked from "../assets/brand/logo-stacked.png";
import markHomeGlow from "../assets/brand/mark-home-glow.png";
import wordmark from "../assets/brand/wordmark.png";
import wordmarkDark from "../assets/brand/wordmark-dark.png";

/**
 * Using one picture imports them all. A file can move by changing its import alone, as long as the
 * key stays.
 */
export const brandImages = {
  logoMaster,
  wordmark,
  wordmarkDark,
  logoStacked,
  appIcon,
  loginBanner,
  heroBanner,
  iconRoundedRed,
  iconRoundedDark,
  iconRoundedLight,
  iconCircle,
  iconHomeGlow,
  markHomeGlow,
};
