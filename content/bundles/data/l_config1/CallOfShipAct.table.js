// The ships whose plans players can win in the event "ship call".

export const names = { ShipId: "ShipShowData", sprite: "sprite", title: "text", DrawType: "UniversalDrawConfig", RewardReview: countsOf("STRItem") };
export const demands = { DrawType: must.oneOf(...Object.values(UniversalDrawType)), RewardReview: must.numbers(8) };

export default calledShips.map((who, i) => ({
  id: i + 1,
  ShipId: ship[who],
  sprite: `ship_${who}`,
  title: `Ship_${who}`,
  DrawType: i + 1,
  // The first reward is the main prize, the plans of the ship.
  RewardReview: [item[`${who}Plans`], plansOfCall, item.echo, 3, item.spareCharge, 1, item.primedGuns, 1],
}));
