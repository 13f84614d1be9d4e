// Ships that an event calls.

export const names = { ShipId: "ShipShowData", sprite: "sprite", title: "text", DrawType: "UniversalDrawConfig", RewardReview: countsOf("STRItem") };
export const demands = { DrawType: must.oneOf(...Object.values(UniversalDrawType)), RewardReview: must.numbers(8) };

export default calledShips.map((who, i) => ({
  id: i + 1,
  ShipId: ship[who],
  sprite: `ship_${who}`,
  title: `Ship_${who}`,
  DrawType: i + 1,
  // The first is what the calls are for.
  RewardReview: [item[`${who}Plans`], plansOfCall, item.echo, 3, item.spareCharge, 1, item.primedGuns, 1],
}));
