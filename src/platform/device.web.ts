export const deviceMake = () => "Browser";
