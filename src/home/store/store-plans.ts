export interface StorePlan {
  id: string;
  title: string;
  /** How often it is paid for. */
  cadence: string;
  corner: string;
  price: string;
  priceUnit: string;
  blurb: string;
  perks: string[];
  cta: string;
  /** The one that stands out. */
  featured: boolean;
}

export const STORE_PLANS: readonly StorePlan[] = [
  {
    id: "plus",
    title: "Plus",
    cadence: "monthly",
    corner: "popular",
    price: "$2.99",
    priceUnit: "/ mo",
    blurb: "extra nights of suggestions. unlimited quick rewrites and priority model latency.",
    perks: [
      "500 fresh suggestions every month",
      "custom persona generation",
      "cancel anytime, no questions",
    ],
    cta: "Get Plus",
    featured: true,
  },
  {
    id: "pro",
    title: "Pro",
    cadence: "lifetime",
    corner: "one-time",
    price: "$19.99",
    priceUnit: "single pay",
    blurb: "lifetime unlock. perpetual access to all future model weights and audio rooms.",
    perks: [
      "unlimited suggestions forever",
      "early access to new voice room drops",
      "on-device export & backup",
    ],
    cta: "Get Pro Lifetime",
    featured: false,
  },
];
