// The missions. Each one gives a stage its place on the map, stars, rewards and difficulty.

export const names = {
  id: "Stage",
  name: "text",
  Sprite: "sprite",
  NextMissionID: "Mission",
  idleFixedReward: "STRItem",
  idleRandomReward: "STRItem",
  missionReward: "STRItem",
  resources: "STRItem",
  resourcespreview: "STRItem",
  FunctionPrompt: "text",
  RecpowerBuff: "HighAction",
};

const list = (...entries) => entries.map(entry => entry.join("-")).join(";");

// The idle rewards of three hours are worth as much as one mission.
const idleMinutes = 180;

// Every player uses the wheel on the victory screen, so the rewards that it multiplies are divided by its average factor.
const beforeWheel = count => Math.max(1, Math.round(count / wheelMean));

// Every player also uses the video that doubles the rewards of stars, so these rewards are halved here.
const beforeFilm = count => Math.max(1, Math.floor(count / 2));

// Alloy and parts limit how fast players get stronger. Missions give few of them in the middle of the campaign, where all players have caught up, and many towards its end.
const scarceSteps = [10, 28];
const firstPlentifulStep = 33;
const alloyOf = step => (5 + step / 2) * (step >= firstPlentifulStep ? 1.9 : step >= scarceSteps[0] && step <= scarceSteps[1] ? 0.2 : 1);

// Each track brings pieces of better suits than the track before.
const finds = [1, 2, 3].map(equipmentFinds);
const pieceOf = (chapter, position, track) => {
  const pieces = finds[tracks.indexOf(track)];
  return pieces[((chapter.id - 1) * missionsInChapter + position - 1) % pieces.length].item;
};

// Where the lands of a planet lie, in degrees from the middle of its map. Each planet has its own way along them.
const lands = [[-58, -14], [-38, -34], [-8, -42], [20, -36], [38, -14], [8, -6], [-30, 4], [-34, 30], [0, 34], [30, 22]];
const mirrors = [[1, 1], [-1, 1], [1, -1]];

// The planet turns so that the mission's land comes to the front.
const turnTo = (chapter, position) => {
  const [east, north] = lands[position - 1].map((degrees, axis) => degrees * mirrors[(chapter.id - 1) % mirrors.length][axis]);
  return { x: north, y: east, z: 0 };
};

// Logs are worth military experience: 15 minutes of it, an hour from a boss, and four from the last one of a chapter.
const logOf = (mission, isLast) => isLast ? [item.campaignLog, 1, 4000] : hasBoss(mission) ? [item.flightLog, 1, 5000] : [item.shortLog, 1, 4000];

const campaign = forMissions(mission => {
  const { id, name, chapter, track, position, step } = mission;
  const gold = even(missionGold(step));
  const notes = 1 + Math.floor(step / 4);
  const piece = pieceOf(chapter, position, track);
  const [find, count] = mission.finds[tracks.indexOf(track)];
  const isLast = position === chapter.missions.length;
  const [log, logs, logChance] = logOf(mission, isLast);
  const nextChapter = chapters.find(other => other.id === chapter.id + 1);
  return {
    id,
    M: 1,
    name: `Mission_${name}`,
    Sprite: `mission_${hasBoss(mission) ? "boss" : "battle"}`,
    Rot: turnTo(chapter, position),
    NextMissionID: !isLast ? id + 1 : nextChapter ? nextChapter.id * 1000 + track.id + 1 : -1,
    idleFixedReward: list([item.gold, Math.ceil(gold / idleMinutes), certain]),
    idleRandomReward: list([item.notes, 1, Math.ceil(notes * certain / idleMinutes)]),
    missionReward: list([find, beforeFilm(count)], [item.diamond, beforeFilm(30)], [item.seal, Math.min(chapter.id, 2)]),
    isPass: 1,
    BeHitTimes: position < 4 ? 4 : position < 7 ? 3 : position < 10 ? 2 : 1,
    KillNumbers: 75,
    ATKdifficut: round(strength(step), 3),
    HPdifficut: round(strength(step), 3),
    resources: list(
      [item.gold, even(gold / wheelMean), certain], [item.alloy, beforeWheel(alloyOf(step)), certain], [item.notes, beforeWheel(notes), certain],
      [item.parts, beforeWheel(alloyOf(step)), certain], [piece, 1, certain], [item.core, 1, beforeWheel(hasBoss(mission) ? 2500 : 300)],
      [item.sweepTicket, 1, beforeWheel(1000)], [log, logs, beforeWheel(logChance)],
    ),
    resourcespreview: [item.gold, item.alloy, item.notes, item.parts, piece, item.core, item.sweepTicket, log].join(";"),
    FunctionPrompt: promiseOf(id),
    Recpower: even(powerOf(step)),
    RecpowerBuff: [action.helpingHand],
    addExp: 10 + 2 * step,
  };
});

// The enemies of these battles grow with the player's own ship: the game divides its health and attack by these numbers, so that "fair(1, 1)" is as hard for every ship as the first mission for a new one.
const fair = (attack, health) => ({ ATKdifficut: round(firstShip.health / attack), HPdifficut: round(firstShip.attack / health) });

const challenges = challengeBosses().flatMap(boss => challengeDegrees.map(degree => ({
  id: boss.id + degree.id,
  name: `Enemy_${boss.name}`,
  Sprite: "mission_boss",
  NextMissionID: -1,
  ...fair(degree.factor, 2.4),
  resources: list(...challengeRewards(boss, degree)),
  resourcespreview: challengeRewards(boss, degree).map(([id]) => id).join(";"),
})));

// The rewards of these modes are in other tables. The missions still need a list, because a battle without one has no effects for its surprise pickups.
const paidElsewhere = list([item.gold, 0, certain]);

const endless = endlessLevels.map(level => ({
  id: 200000 + level,
  name: "Mission_endless",
  Sprite: "mission_battle",
  NextMissionID: -1,
  PassTime: 240,
  ATKdifficut: round(strength(level), 3),
  HPdifficut: round(strength(level), 3),
  resources: paidElsewhere,
  Recpower: even(powerOf(level)),
}));

// A battle outside the campaign, as hard as the campaign's mission at this step. Modes without a time limit leave out PassTime.
const beside = (id, name, step, PassTime) => ({
  id, name, Sprite: "mission_battle", NextMissionID: -1, PassTime,
  ATKdifficut: round(strength(step), 3), HPdifficut: round(strength(step), 3), resources: paidElsewhere, Recpower: even(powerOf(step)),
});
const gold = goldLevels().map(({ id, step }) => beside(id, "Mission_gold", step, 90));
const dodging = dodgeLevels().map(({ id, step }) => beside(id, "Mission_dodging", step, 75));
const mazeRuns = mazeLevels().map(({ id, level, step }) => beside(id, "Mission_maze", step, 100 - 5 * (level - 1)));
const infinity = infinityLevels().map(({ stage, step }) => beside(stage, "Mission_infinity", step));
// A rule slows the player down, so it also adds 30 seconds.
const ladder = ladderLevels.map(level => beside(level.stage, "Mission_ladder", level.step, 180 + 30 * rulesOf(level).length));

const ofMatches = matches.map(({ stage, name }) => beside(stage, name, 0, matchSeconds));

// The enemies of these battles also grow with the player's own ship, like the bosses of the challenge.
const encounters = exploreBattles.map(({ id, boss }) => ({
  id, name: `Enemy_${boss}`, Sprite: "mission_boss", NextMissionID: -1, ...fair(1, 1), resources: paidElsewhere,
}));

const trial = { id: trialStage, name: "Mission_trial", Sprite: "mission_battle", NextMissionID: -1, ...fair(0.8, 0.8), resources: paidElsewhere };

const swarm = { ...beside(horde.stage, "Mission_swarm", 0), ...fair(1, 1) };

export default [...campaign, ...challenges, ...endless, ...gold, ...dodging, ...mazeRuns, ...infinity, ...ladder, ...ofMatches, ...encounters, trial, swarm];
