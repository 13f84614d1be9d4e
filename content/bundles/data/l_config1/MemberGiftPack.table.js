// Packs of members, with their privileges.

export const names = { rewards: countsOf("STRItem"), privileges: "Privilege" };

export const demands = { id: must.count, rewards: must.pairs };
