// What the events for a single ship sell, see "shipWeeks" in events.shared.js.

export const names = { Rewards: countsOf("STRItem") };
export const demands = {
  PurchaseType: must.oneOf(0, 1, 2, 3),
  PurchaseParam: (param = [], i, _, rows) => param.length < ({ 2: 2, 3: 1 }[rows[i].PurchaseType] ?? 0) && "should have all numbers of its PurchaseType",
  Rewards: must.pairs,
};

export default shipWeeks.flatMap(({ first, offers }) => offers.map((offer, i) => ({ id: first + i, MaxCount: 1, ...offer })));
