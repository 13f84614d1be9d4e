// Packs of members, with their privileges.

export const names = { rewards: countsOf("STRItem"), privileges: "Privilege" };

export const demands = {
  id: must.both(must.count, (_, __, ids) => ids.length < 3 && "the table needs three rows: the week card, the month card and the platinum privilege"),
  rewards: must.pairs,
};

// No window shows the first two.
export default [
  { id: 1, day: 7 },
  { id: 2, day: 30 },
  { id: 3, day: privilegeDays, pID: privilege, rewards: privilegeRewards },
];
