// The teams. A team is an enemy with a plan of flight. The table has every such pair that a stage uses. For trying out enemies and plans, it also has each enemy in a line, and each plan with one enemy of each size.

export const names = { MoveActionRefIDs: "MoveActionRef", enemyIDs: "EnemyConfig", enemyBornEffects: "HighAction", enemyDeadEffects: "HighAction" };

const above = at(0, 110), farAbove = at(0, 130);
const stays = (shape, place, ...steps) => size => [`${shape}${size}`, place, ...steps, "cease", "away", "leave"];

// For each plan: how many enemies of each size (small, medium, large) fly together, their steps, and where they start.
const plans = {
  line: { count: [5, 4, 2], steps: size => [`line${size}`, "toMiddle", "sway", "cease", "drop", "leave"] },
  block: { count: [9, 6, 3], steps: stays("block", "toFront", "sway") },
  vee: { count: [5, 3, 3], steps: size => [`vee${size}`, "toMiddle", "sway", "cease", "drop", "leave"] },
  dive: { count: [5, 3, 1], steps: size => [`vee${size}`, "dive", "leave"] },
  column: { count: [6, 4, 2], steps: size => [`column${size}`, "longDive", "leave"] },
  left: { count: [7, 4, 2], steps: () => ["left", "leave"] },
  right: { count: [7, 4, 2], steps: () => ["right", "leave"] },
  snake: { count: [8, 5, 2], steps: () => ["snake", "leave"] },
  loop: { count: [7, 4, 2], steps: () => ["loop", "leave"] },
  pool: { count: [7, 4, 2], steps: () => ["pool", "leave"] },
  hook: { count: [6, 4, 2], steps: () => ["hook", "leave"] },
  port: { count: [5, 3, 2], from: at(-68, 34), steps: size => [`port${size}`, "sway", "cease", "away", "leave"] },
  starboard: { count: [5, 3, 2], from: at(68, 34), steps: size => [`starboard${size}`, "sway", "cease", "away", "leave"] },
  flank: { count: [4, 2, 2], steps: stays("pair", "toMiddle", "sway") },
  hunt: { count: [3, 2, 1], steps: size => [`vee${size}`, "toBack", "cease", "hunt", "sway", "dive", "leave"] },
  shadow: { count: [1, 1, 1], steps: stays("line", "toBack", "shadow") },
  shower: { count: [9, 5, 2], steps: () => ["scatter", "fall", "leave"] },
  guard: { count: [3, 1, 1], steps: stays("vee", "toBack", "drift", "drift") },
  // While one enemy charges, none of the team shoots.
  sortie: { count: [5, 3, 1], steps: size => [`vee${size}`, "toMiddle", "cease", `charge${size}`, "again"] },
  raid: { count: [5, 3, 2], steps: size => [`line${size}`, "toMiddle", "cease", `raid${size}`, "salvo", "onceMore", "away", "leave"] },
  stoop: { count: [4, 3, 2], steps: size => [`line${size}`, "toMiddle", "cease", "bearing", "aim", "stoop", "leave"] },
  sentry: { count: [5, 3, 2], steps: size => [`line${size}`, "toMiddle", "watch", "sway", "cease", "straighten", "away", "leave"] },
  wheel: { count: [6, 4, 2], from: farAbove, steps: stays("ring", "toMiddle", "swirl") },
  pinwheel: { count: [5, 3, 1], steps: stays("vee", "toMiddle", "spin") },
  parade: { count: [5, 3, 1], steps: size => [`vee${size}`, "tour", "leave"] },
  train: { count: [5, 3, 1], steps: () => ["train", "leave"] },
  march: { count: [9, 6, 2], steps: size => [size < 2 ? `block${size}` : "line2", "toBack", "surge", "cease", "dive", "leave"] },
  flutter: { count: [6, 4, 2], from: farAbove, steps: stays("ring", "toMiddle", "roam", "again") },
  breath: { count: [6, 4, 2], from: farAbove, steps: size => [`ring${size}`, "toMiddle", "gather", `open${size}`, "again", "cease", "away", "leave"] },
  volley: { count: [3, 3, 1], steps: stays("vee", "toBack", "burst") },
  boss: { count: [1, 1, 1], steps: () => ["patrol"] },
  ...Object.assign({}, ...chapters.map(({ plans }) => plans)),
};

// Teams that enemies call into the battle by an action, see HighAction
const called = ["firefly flicker", "pinion left", "pinion right", "pinion wheel"];

const sizeOf = who => enemy[who] % 1000 < 200 ? 0 : enemy[who] % 1000 < 300 ? 1 : 2;
const mixed = Object.assign({}, ...chapters.map(({ mixed }) => mixed));
const countOf = (who, count) => who === "peddler" ? 1 : count[sizeOf(who)];

const teamsIn = battles => battles.flatMap(({ waves }) => waves.flat()).filter(entry => typeof entry === "string");

// Later tracks only have the teams that fly there; the first one also has those for trying out plans and enemies.
const pairs = track => new Set([
  ...track.id > 0 ? [] : [
    ...enemies().map(who => `${who} line`),
    ...Object.keys(plans).flatMap(how => ["rivet", "lampeater", "tug"].map(who => `${who} ${how}`)),
  ],
  ...teamsIn(modeStages().filter(stage => (stage.track ?? tracks[0]) === track)),
  ...called,
  ...teamsIn(chapters.flatMap(({ missions }) => missions.map(mission => ({ waves: wavesOn(track, mission) })))),
]);

const flying = track => [...pairs(track)].map(pair => {
  const [who, how] = pair.split(" ");
  const { count, from, steps } = named(plans)[how];
  return {
    id: team(who, how),
    StartPos: from ?? above,
    enemyIDs: range(1, countOf(who, count)).map(i => enemy[mixed[who]?.[(i - 1) % mixed[who].length] ?? who]),
    MoveActionRefIDs: steps(sizeOf(who)).map(step => moves[step]),
  };
});

// The mother crane's load has no steps of its own, because her hooks move it.
const carried = () => ({ id: ofTrack(hookLoad), enemyIDs: [enemy.buoy, enemy.buoy], MoveActionRefIDs: [], ShowTime: 0.6 });

export default [...forTracks(track => [...flying(track), carried()]), ...mazes.map(({ enemy, team }) => ({ id: team, StartPos: at(0, 14), enemyIDs: [enemy], MoveActionRefIDs: [] }))];
