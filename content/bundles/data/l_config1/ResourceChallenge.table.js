// The levels of the resource challenges.

export const names = { StageID: "Stage", LockID: "Mission", Rewards: "STRItem" };

// Windows only show the fixed part of a reward.
const shownIn = rewards => Number(rewards.split("-")[1]);

export const demands = { Rewards: (rewards, i, all, rows) => rows[i].Level > 1 && shownIn(rewards) < shownIn(all[i - 1]) && "a harder level should not show a smaller reward than the level before" };

const { RS_Gold: gold, RS_Equip: dodging, RS_Maze: maze } = BattleMode;

// "item-fixed amount-amount by result". For gold, the result is the number of coins. A good player gathers 500 coins, and with the wheel gets as much gold as a mission pays. The first two levels pay more, because even a player without any coin gets 100 gold.
const [coins, least] = [500, 100];
const goldFor = ({ step }) => {
  const pay = missionGold(step) / wheelMean;
  const coin = Math.max(1, Math.floor(pay / 2 / coins));
  return `${item.gold}-${Math.max(least, even(pay - coins * coin))}-${coin}`;
};

// Each win brings a piece of equipment, and notes for the health that the ship has left.
const piecesFor = ({ step, level }) => `${item[`toolbox${level < 4 ? 1 : level < 7 ? 2 : 3}`]}-1-0;${item.notes}-1-${Math.floor(step / 6)}`;

// Each win brings as many feats (the military ranks cost these) as an hour of rest, and up to the same number again for the time that is left.
const hour = step => even(60 * (10 + 2 * step));
const featsFor = ({ step }) => `${item.feats}-${hour(step)}-${hour(step)}`;

const rows = (levels, modelId, first, rewards) => levels.map(level => ({
  id: first + level.level, modelId, StageID: level.id, LockID: level.lock, Level: level.level, Rewards: rewards(level), Bonus: 1000,
}));

export default [...rows(goldLevels(), gold, 2100, goldFor), ...rows(dodgeLevels(), dodging, 2200, piecesFor), ...rows(mazeLevels(), maze, 2300, featsFor)];
