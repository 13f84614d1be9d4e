// The levels of the resource challenges.

export const names = { StageID: "Stage", LockID: "Mission", Rewards: "STRItem" };

const gold = 21, dodging = 22, maze = 23;

// Three tries a day bring half a mission's alloy, and half its parts.
const share = step => Math.round((5 + step / 2) / 6);

// "item-fixed-by result". Half a mission's gold is sure, and who gathers diligently doubles it.
const goldFor = ({ step }) => `${item.gold}-${even(missionGold(step) / 2)}-${even(missionGold(step) / 100)};${item.alloy}-${share(step)}-0`;

// A piece of equipment each time, and notes for what is left of the ship
const piecesFor = ({ step, level }) => `${item[`toolbox${level < 4 ? 1 : level < 7 ? 2 : 3}`]}-1-0;${item.notes}-1-${1 + Math.floor(step / 6)};${item.parts}-${share(step)}-0`;

// Feats, which the military ranks ask for: a rest of an hour, and as much again for time to spare
const hour = step => even(60 * (10 + 2 * step));
const featsFor = ({ step }) => `${item.feats}-${hour(step)}-${hour(step)}`;

const rows = (levels, modelId, first, rewards) => levels.map(level => ({
  id: first + level.level, modelId, StageID: level.id, LockID: level.lock, Level: level.level, Rewards: rewards(level), Bonus: 1000 + 100 * (level.level - 1),
}));

export default [...rows(goldLevels, gold, 2100, goldFor), ...rows(dodgeLevels, dodging, 2200, piecesFor), ...rows(mazeLevels, maze, 2300, featsFor)];
