// The rules of the races against four bots. A race lasts four days: a player who wins three new missions a day reaches the goal on the last one. The next race begins a day later.

// Bots advance with time, and each point of the player moves them as far as four more minutes, so the whole way is worth 400 minutes. For a player who takes three days and nights they advance by 4,700 minutes, and one or two of them reach the goal first.
// One bot is far ahead of all others, unless the player wins everything in one go; the first of three races has no such bot.
const ahead = [450, 4800, 450];
const minutesHome = [5000, 5600, 6600];
const step = 30;
const pace = minutes => {
  const points = 100 * step / minutes, least = Math.floor(points), more = Math.round((points - least) / 2 * 10000);
  return [step, least, 10000 - more, least + 2, more];
};

const prizes = [100, 60, 40, 30, 20];

export const demands = { id: must.count, MissionLimit: must.numbers(10), Reward1: must.pairs };

// Another bot is the quickest one in each race. The first race uses the second row.
export default ahead.map((quickest, i) => ({
  id: i + 1,
  DurationMin: 4 * 24 * 60,
  NextOpenMin: 20 * 60,
  // How far bots may lead, for each ten points of the player: from 70 points on, a bot can reach the goal before the player.
  MissionLimit: [25, 25, 25, 25, 25, 30, 30, 30, 20, 10],
  ...Object.fromEntries(prizes.map((diamonds, place) => [`Reward${place + 1}`, [item.diamond, diamonds]])),
  ...Object.fromEntries([quickest, ...minutesHome].flatMap((_, bot, all) => {
    const minutes = all[(bot + i + 1) % all.length];
    return [[`OnlineProgress${bot + 1}`, pace(minutes)], [`OfflineProgress${bot + 1}`, pace(2 * minutes)]];
  })),
  BotShip: [1, 2, 3, 4],
}));
