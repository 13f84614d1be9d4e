// What a wingman's level costs and gives.

export const names = { WingmanID: "Wingman", Consume: countsOf("STRItem") };

/**
 * A wingman with the number 3 has row 30012 for level 12, so the ids leave room for 9999 levels
 * each.
 */
export default wingmen.flatMap(who => range(1, wingmanTop(wingmanStars)).map(Level => ({
  id: wingman[who] * 10000 + Level,
  WingmanID: wingman[who],
  Level,
  Consume: [item.gold, levelGold(share.wingman, Level)],
  HP: healthOf(share.wingman * levelStrength(Level)),
  ATK: attackOf(share.wingman * levelStrength(Level)),
})));
