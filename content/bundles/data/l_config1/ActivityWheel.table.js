// The fields of the activity wheel.

export const names = { RId: "STRItem" };
export const demands = { id: must.count };
