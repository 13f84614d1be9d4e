// The ranks of wingmen: slots to charge, and a bonus in battle for each rank reached.

export const names = { WMID: "Wingman", ChargeConsume: countsOf("STRItem"), RankUpConsume: countsOf("STRItem") };

const highest = 5;

export default wingmen.flatMap(who => range(0, highest).map(Rank => {
  const part = 0.01 * strength(4 * Rank);
  return {
    id: wingman[who] * 10000 + Rank,
    WMID: wingman[who],
    Rank,
    ChargeConsume: [item[`${who}Pieces`], 5 * (Rank + 1), item.alloy, 15 * (Rank + 1)],
    RankUpConsume: Rank < highest ? [item[`${who}Pieces`], 10 * (Rank + 1), item.core, Rank + 1] : [],
    SlotProp: attributeList({ health: healthOf(part), attack: attackOf(part) }),
    BreakProp: Rank > 0 ? attributeList({ wingmen: 40 }) : "",
  };
}));
