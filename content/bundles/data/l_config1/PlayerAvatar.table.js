// Pictures that players can choose for themselves: a helmet for everybody, the pilots, and the ships for their owners.

export const names = { holdId: "ShipShowData", avatarSprite: "sprite" };

const forAll = 0, forOwners = 1;

export default [
  { avatarType: forAll, avatarSprite: "touxiang4" },
  ...pilots.map(who => ({ avatarType: forAll, avatarSprite: `pilot_${who}` })),
  ...["kestrel", "lamplighter", "thistle", "anvil"].map(who => ({ avatarType: forOwners, holdId: ship[who], avatarSprite: `avatar_${who}` })),
].map((avatar, i) => ({ id: i + 1, ...avatar }));
