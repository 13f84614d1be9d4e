// Cities of the explore map.

export const names = { name: "text" };
export const demands = {
  GroupId: (_, i, all) => i === 0 && Object.values(ExEventGroup).some(group => all.every(groups => groups.length > 0 && !groups.includes(group))) && "every group of events needs a city that admits it",
};

// The place of each city on the map, which is 3240 x 2760 around its middle, and the groups of events that can come there; a city without any has all of them.
// Seven of them are in sight when the map opens.
const { Talk, Item, Shop, Smuggle, Battle } = ExEventGroup;
const cities = [
  ["oldMooring", -330, -130],
  ["saltglass", 260, 160],
  ["ternLight", 150, 520, Talk, Item, Battle],
  ["farBell", -250, 460, Talk, Item, Battle],
  ["coldQuay", -60, -360, Item, Shop, Smuggle],
  ["copperStrand", 310, -270, Talk, Shop, Battle],
  ["ring", -160, 220, Talk, Shop, Smuggle],
  ["gullsRest", 820, 470, Talk, Item],
  ["nineSteps", -860, 330, Talk, Item, Battle],
  ["lastBuoy", 1330, 60, Talk, Item, Smuggle, Battle],
  ["lowerLantern", -940, -390, Talk, Item, Shop],
  ["windfall", 900, -480, Item, Shop, Smuggle],
];

// How far the player can move the map from its middle.
const farthest = { x: 1080, y: 420 };
const within = (value, most) => Math.max(-most, Math.min(most, value));

export default cities.map(([name, x, y, ...GroupId], i) => {
  const [posX, posY] = [within(x, farthest.x), within(y, farthest.y)];
  return { id: i + 1, name: `City_${name}`, posX, posY, offsetX: x - posX, offsetY: y - posY, GroupId };
});
