// Voyages, which the explore mode calls chapters.

const rewards = countsOf("STRItem");
export const names = {
  name: "text",
  progress25: rewards,
  progress50: rewards,
  progress75: rewards,
  progress100: rewards,
  unLockMilitaryLv: "military",
  RewardPreview: "STRItem",
  eventList: "ExEvent",
  bgid: "texture Textures/UI_BG/planet*",
};

export const demands = { id: must.count, Times: must.given, coordinate: must.numbers(2) };

/**
 * The place of an entry in progress decides its column: the third one, quarter 2, becomes
 * progress75. RewardPreview takes only the first value of each entry, the item without its count.
 * Each voyage stands 460 below the one before, so the third has y -460.
 */
export default voyages.map(({ id, name, rank, flights, discount, progress, eventList }, i) => ({
  id,
  name: `Voyage_${name}`,
  ...Object.fromEntries(progress.map((things, quarter) => [`progress${25 * (quarter + 1)}`, things])),
  discount,
  Times: flights,
  unLockMilitaryLv: rank,
  coordinate: [0, 460 - 460 * i],
  bgid: id,
  RewardPreview: progress.map(([thing]) => thing),
  eventList: [...eventList, ...firstVisits(id)],
}));
