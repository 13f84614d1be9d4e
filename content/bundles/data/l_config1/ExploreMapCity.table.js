// Cities of the explore map.

export const names = { name: "text" };

// Where each lies on the map, 3240 x 2760 around its middle, and the events that it keeps to; without any it admits all. The first six are in sight when the map opens.
const { Talk, Item, Shop, Smuggle, Battle } = ExEventGroup;
const cities = [
  ["oldMooring", -340, -170],
  ["saltglass", 340, 130],
  ["ternLight", 180, 500, Talk, Item, Battle],
  ["farBell", -270, 400, Talk, Item, Battle],
  ["coldQuay", -150, -420, Item, Shop, Smuggle],
  ["copperStrand", 350, -330, Talk, Shop, Battle],
  ["ring", -900, 90, Talk, Shop, Smuggle],
  ["gullsRest", 880, 620, Talk, Item],
  ["nineSteps", -1230, 640, Talk, Item, Battle],
  ["lastBuoy", 1290, 160, Talk, Item, Smuggle, Battle],
  ["lowerLantern", -1180, -480, Talk, Item, Shop],
  ["windfall", 1200, -620, Item, Shop, Smuggle],
];

// The map can be moved so far from its middle.
const farthest = { x: 1080, y: 420 };
const within = (value, most) => Math.max(-most, Math.min(most, value));

export default cities.map(([name, x, y, ...GroupId], i) => {
  const [posX, posY] = [within(x, farthest.x), within(y, farthest.y)];
  return { id: i + 1, name: `City_${name}`, posX, posY, offsetX: x - posX, offsetY: y - posY, GroupId };
});
