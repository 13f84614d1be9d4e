// Offers that appear when something happens to the player.

export const names = { name: "text", topic: "text", desc: "text", togetherID: "LTConditionReward", Sprite: "sprite", packDetail: countsOf("STRItem") };

const bounds = (list = []) => list.length !== 0 && list.length !== 2 && "should be a minimum and a maximum, or empty";

export const demands = {
  id: must.count,
  ExtraInfo: (list = [], i, _, rows) => rows[i].groupID === 1 && list.length !== 2 && "should be a ship and the stage of its trial flight",
  packDetail: must.pairs,
  MValues: bounds,
  PValues: bounds,
  ADValues: bounds,
  PrePurchase: must.pairs,
};

// Offers come once mission 2005 is won, and last a day. During this day, the window opens by itself once for each group of offers.
const day = 86400;

export default offers.map(row => ({ maxCount: -1, maxTimes: 30, packWeight: 9999, packAliveTime: day, OpenCD: day, MValues: [2006, -1], ...row }));
