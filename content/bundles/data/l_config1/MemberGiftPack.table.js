// Packs of members, with their privileges.

export const names = { rewards: countsOf("STRItem"), privileges: "Privilege" };

export const demands = {
  id: must.both(must.count, (_, __, ids) => ids.length < 3 && "should be three: the week card, the month card and the platinum privilege"),
  rewards: must.pairs,
};
