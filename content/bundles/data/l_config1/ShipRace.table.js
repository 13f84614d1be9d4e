// The rules of the races against four bots. A race lasts four days: who wins three new missions a day is home on the last one, and the next race begins a day later.

// Each point of the player gives the bots about four minutes, the whole way 400, beside those on the clock: 4700 for a way of three days and nights.
// So whoever takes that long finds one or two of them home. One flies far ahead of all, unless somebody wins everything in one go; in the first of three races he stays away.
const ahead = [450, 4800, 450];
const minutesHome = [5000, 5600, 6600];
const step = 30;
const pace = minutes => {
  const points = 100 * step / minutes, least = Math.floor(points), more = Math.round((points - least) / 2 * 10000);
  return [step, least, 10000 - more, least + 2, more];
};

const prizes = [100, 60, 40, 30, 20];

export const demands = { id: must.count, MissionLimit: must.numbers(10), Reward1: must.pairs };

// In each race another bot is the quick one. The first race is that of the second row.
export default ahead.map((quickest, i) => ({
  id: i + 1,
  DurationMin: 4 * 24 * 60,
  NextOpenMin: 20 * 60,
  // From 70 points of the player on, a bot can be home before him.
  MissionLimit: [25, 25, 25, 25, 25, 30, 30, 30, 20, 10],
  ...Object.fromEntries(prizes.map((diamonds, place) => [`Reward${place + 1}`, [item.diamond, diamonds]])),
  ...Object.fromEntries([quickest, ...minutesHome].flatMap((_, bot, all) => {
    const minutes = all[(bot + i + 1) % all.length];
    return [[`OnlineProgress${bot + 1}`, pace(minutes)], [`OfflineProgress${bot + 1}`, pace(2 * minutes)]];
  })),
  BotShip: [1, 2, 3, 4],
}));
