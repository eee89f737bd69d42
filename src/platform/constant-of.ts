/** A native module of the host app, with what it tells once and for all. */
export type WithConstants<Constants> = Partial<Constants> & {
  getConstants?: () => Partial<Constants>;
};

/** Classic modules have a constant as a property too, generated ones only where it is asked for. */
export function constantOf<Constants, Name extends keyof Constants>(
  module: WithConstants<Constants> | undefined,
  name: Name,
): Constants[Name] | undefined {
  const properties: Partial<Constants> | undefined = module;
  return properties?.[name] ?? module?.getConstants?.()[name];
}
