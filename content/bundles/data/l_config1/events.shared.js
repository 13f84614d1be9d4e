// Events that come by themselves, and the products that they sell. README.md explains the amounts.

// A call takes a signal. Every tenth one is sure to bring plans; all others bring something for the next battles, or echoes for the event's shop.
const callsToPlans = 10;
const plansOfCall = 5;
const calledShips = ["thistle", "anvil"];

// The packs that the event "ship call" sells
const callPacks = [
  { Type: [0], LimitType: 0, DailyCount: 1, rewards: [item.diamond, 9] },
  { Type: [2, sellsFor(349, 50, [ItemEffectEnum.AddCOSPackCount])], LimitType: 0, DailyCount: 2, rewards: [item.signal, 2] },
  { product: 350, LimitType: 1, DailyCount: 1, rewards: [item.signal, 10] },
  ...calledShips.map((who, i) => ({ product: 351 + i, LimitType: 2, DailyCount: 1, rewards: [item[`${who}Plans`], 5, item.spareCharge, 1] })),
].map(({ product, ...pack }) => product ? { Type: [2, sells(product, pack.rewards, [ItemEffectEnum.AddCOSPackCount])], ...pack } : pack);

// The events for a single ship, which last a week: the goals for the ship, and what the event sells for it
const shipWeeks = ["kestrel", "lamplighter", "thistle", "anvil"].map((who, i) => {
  const plans = item[`${who}Plans`];
  const offer = (product, Rewards) => ({ PurchaseType: 3, PurchaseParam: [sells(product, Rewards, [ItemEffectEnum.AddPieceActCount])], OffCount: 33, Rewards });
  return {
    who,
    event: 11 + i,
    first: 100 * (i + 1) + 1,
    goals: [[ShipMission.Level, 30], [ShipMission.Level, 40], [ShipMission.Star, who === "kestrel" ? 5 : 3], [ShipMission.Star, who === "kestrel" ? 6 : 4]],
    offers: [
      { PurchaseType: 0, Rewards: [item.primedGuns, 1, item.repairFoam, 1] },
      { PurchaseType: 1, Rewards: [item.spareCharge, 1] },
      offer(364 + i, [plans, 3]),
      offer(360 + i, [plans, 10]),
    ],
  };
});

// A goal of such an event
const shipGoal = (who, [Type, goal], Rewards) => ({
  TaskDes: { [ShipMission.Own]: "ShipTask_own", [ShipMission.Star]: "ShipTask_star", [ShipMission.Level]: "ShipTask_level" }[Type],
  Type, Count: [ship[who], goal], Rewards, JumpID: [UIEnum.ShipCustomUI], JumpDes: "ShipTask_go",
});
