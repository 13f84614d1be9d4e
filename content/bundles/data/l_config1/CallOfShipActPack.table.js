// Packs of the event "ship call".

export const names = { PackDes: "text", rewards: countsOf("STRItem") };
export const demands = {
  id: must.count,
  // A missing Type also fails, because no length equals undefined.
  Type: ([way, ...price] = []) => price.length !== [0, 2, 1][way] && "should be 0 alone, 1 with an item and its count, or 2 with a product",
  rewards: must.pairs,
};

/**
 * The descriptions go by position, so reordering callPacks means reordering them too.
 */
export default callPacks.map((pack, i) => ({ id: i + 1, PackDes: ["CallPack_gift", "CallPack_signals", "CallPack_signals", "CallPack_plans", "CallPack_plans"][i], ...pack }));
