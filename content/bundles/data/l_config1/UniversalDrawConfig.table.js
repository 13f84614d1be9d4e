// The draws (calls of the crew and of ships) that use the same screen.

export const names = {
  DropPool: "DropPool.poolid",
  Extension: [null, "DropPool.poolid"],
  PayId: "STRItem",
  MiniConfig: "UniversalDrawConfig",
  BigConfig: "UniversalDrawConfig",
  TipId: "BoxRule",
  ExtraMG: "STRItem",
  ExtraBG: "STRItem",
};

export const demands = { Extension: must.risingPairs };

// A call of the crew costs a letter. Every tenth call is sure to bring badges of the third class (MiniGuarantee). If a call before it brings such badges by luck, the count begins anew.
const calls = UniversalDrawType.Activity_Pilot;
const [rareBadges, wholePilots] = [11, 12];

// Each ship that is called has a draw of its own.
const surePlans = 21;

export default [
  ...calledShips.flatMap((who, i) => [
    {
      id: i + 1, type: i + 1, DropPool: 91, RewardNum: 1, PayId: item.signal, PayNum: 1, PayNumTen: 10,
      BigGuarantee: callsToPlans, BigConfig: surePlans + i, ExtraBG: [item[`${who}Plans`]],
    },
    { id: surePlans + i, type: i + 1, DropPool: 92 + i, RewardNum: 1 },
  ]),
  {
    id: calls, type: calls, DropPool: 81, RewardNum: 1, PayId: item.letter, PayNum: 1, PayNumTen: 10, TipId: item.letter,
    MiniGuarantee: 10, MiniConfig: rareBadges, ExtraMG: rarePilots.map(who => item[`${who}Badges`]), BigGuarantee: 60, BigConfig: wholePilots,
  },
  { id: rareBadges, type: calls, DropPool: 82, RewardNum: 1 },
  { id: wholePilots, type: calls, DropPool: 83, RewardNum: 1 },
];
