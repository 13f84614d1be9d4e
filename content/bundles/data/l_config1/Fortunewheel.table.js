// The fields of the lucky wheel.

export const names = { RId: "STRItem" };
