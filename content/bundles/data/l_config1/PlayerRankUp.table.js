// The ranks of ships: slots to charge, and a bonus in battle for each rank reached.

export const names = { ShipID: "ShipShowData", ChargeConsume: countsOf("STRItem"), RankUpConsume: countsOf("STRItem") };

const highest = 5;

// The special attribute of each ship, in tenths of a percent. The third slot adds it, and so does each rank in battles.
const tempers = { kestrel: "criticalDamage", lamplighter: "defence", thistle: "critical", anvil: "bosses" };
const worth = { criticalDamage: 15, defence: 3, critical: 3, bosses: 8 };

export default Object.entries(tempers).flatMap(([who, temper]) => range(0, highest).map(Rank => {
  const part = 0.02 * strength(4 * Rank);
  return {
    id: ship[who] + 100 * Rank,
    ShipID: ship[who],
    Rank,
    ChargeConsume: [item[`${who}Plans`], 5 * (Rank + 1), item.alloy, 20 * (Rank + 1)],
    RankUpConsume: Rank < highest ? [item[`${who}Plans`], 10 * (Rank + 1), item.core, 2 * (Rank + 1)] : [],
    SlotProp: attributeList({ health: healthOf(part), attack: attackOf(part), [temper]: worth[temper] }),
    BreakProp: Rank > 0 ? attributeList({ [temper]: 3 * worth[temper] }) : "",
  };
}));
