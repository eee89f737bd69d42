// Tests can't load modules of the kind that the phone's layout is made of. Their surroundings can.
import { TestEnvironment } from "jest-environment-node";
import { loadPackages } from "./packages.mjs";

export default class PhoneEnvironment extends TestEnvironment {
  async setup() {
    await super.setup();
    this.global.layoutPackages = await loadPackages();
  }
}
