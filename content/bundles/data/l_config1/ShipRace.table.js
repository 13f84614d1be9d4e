// The rules of the races against four bots. A race lasts a day, and who is home early waits for the next one until the same time tomorrow.

// Each point of the player gives the bots about four minutes, the whole way 400, beside those on the clock. So who flies it in one go
// is first or just behind the first bot, and the second one only comes home when the player has taken the whole day.
const minutesHome = [450, 2000, 2300, 2700];
const step = 30;
const pace = minutes => {
  const points = 100 * step / minutes, least = Math.floor(points), more = Math.round((points - least) / 2 * 10000);
  return [step, least, 10000 - more, least + 2, more];
};

const prizes = [[item.diamond, 100], [item.diamond, 60], [item.core, 2], [item.diamond, 30], [item.diamond, 20]];

export const demands = { id: must.count, MissionLimit: must.numbers(10), Reward1: must.pairs };

// In each race another bot is the quick one.
export default range(1, 3).map(id => ({
  id,
  DurationMin: 24 * 60,
  NextOpenMin: 20 * 60,
  // From 70 points of the player on, a bot can be home before him.
  MissionLimit: [25, 25, 25, 25, 25, 30, 30, 30, 20, 10],
  ...Object.fromEntries(prizes.map((prize, i) => [`Reward${i + 1}`, prize])),
  ...Object.fromEntries(minutesHome.flatMap((_, bot) => {
    const minutes = minutesHome[(bot + id) % minutesHome.length];
    return [[`OnlineProgress${bot + 1}`, pace(minutes)], [`OfflineProgress${bot + 1}`, pace(2 * minutes)]];
  })),
  BotShip: [1, 2, 3, 4],
}));
