// Draws that share one screen.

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
