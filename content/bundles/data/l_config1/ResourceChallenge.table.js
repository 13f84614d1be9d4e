// The levels of the resource challenges.

export const names = { StageID: "Stage", LockID: "Mission", Rewards: "STRItem" };

// Windows show the fixed part.
const shownIn = rewards => Number(rewards.split("-")[1]);

export const demands = { Rewards: (rewards, i, all, rows) => rows[i].Level > 1 && shownIn(rewards) < shownIn(all[i - 1]) && "a harder level shows less" };

const { RS_Gold: gold, RS_Equip: dodging, RS_Maze: maze } = BattleMode;

// "item-fixed-by result". A good pilot gathers this many coins, and has with the wheel what a mission pays; the first two levels bring more, because whoever catches none gets something, too.
const [coins, least] = [500, 100];
const goldFor = ({ step }) => {
  const pay = missionGold(step) / wheelMean;
  const coin = Math.max(1, Math.floor(pay / 2 / coins));
  return `${item.gold}-${Math.max(least, even(pay - coins * coin))}-${coin}`;
};

// A piece of equipment each time, and notes for what is left of the ship
const piecesFor = ({ step, level }) => `${item[`toolbox${level < 4 ? 1 : level < 7 ? 2 : 3}`]}-1-0;${item.notes}-1-${Math.floor(step / 6)}`;

// Feats, which the military ranks ask for: a rest of an hour, and as much again for time to spare
const hour = step => even(60 * (10 + 2 * step));
const featsFor = ({ step }) => `${item.feats}-${hour(step)}-${hour(step)}`;

const rows = (levels, modelId, first, rewards) => levels.map(level => ({
  id: first + level.level, modelId, StageID: level.id, LockID: level.lock, Level: level.level, Rewards: rewards(level), Bonus: 1000,
}));

export default [...rows(goldLevels(), gold, 2100, goldFor), ...rows(dodgeLevels(), dodging, 2200, piecesFor), ...rows(mazeLevels(), maze, 2300, featsFor)];
