// Every enemy flies every plan, so that a stage can ask for any pair: see "team" in shared.js.

export const names = { MoveActionRefIDs: "MoveActionRef", enemyIDs: "EnemyConfig", enemyBornEffects: "HighAction", enemyDeadEffects: "HighAction" };

// How many of a size fly together, what they do, and from where they come.
const plans = {
  line: { count: [5, 4, 2], steps: size => [`line${size}`, "toMiddle", "sway", "dive", "leave"] },
  block: { count: [9, 6, 3], steps: size => [`block${size}`, "toFront", "hold", "away", "leave"] },
  vee: { count: [5, 3, 3], steps: size => [`vee${size}`, "toMiddle", "hold", "dive", "leave"] },
  dive: { count: [5, 3, 1], steps: size => [`vee${size}`, "dive", "leave"] },
  column: { count: [6, 4, 2], steps: size => [`column${size}`, "longDive", "leave"] },
  left: { count: [7, 4, 2], steps: () => ["left", "leave"] },
  right: { count: [7, 4, 2], steps: () => ["right", "leave"] },
  snake: { count: [8, 5, 2], steps: () => ["snake", "leave"] },
  flank: { count: [4, 2, 2], steps: size => [`pair${size}`, "toMiddle", "sway", "sway", "away", "leave"] },
  hunt: { count: [3, 2, 1], steps: size => [`vee${size}`, "toBack", "hunt", "hold", "dive", "leave"] },
  guard: { count: [3, 1, 1], steps: size => [`vee${size}`, "toBack", "drift", "drift", "away", "leave"] },
  boss: { count: [1, 1, 1], steps: () => ["patrol"] },
};

const sizeOf = who => enemy[who] < 200 ? 0 : enemy[who] < 300 ? 1 : 2;

export default enemies.flatMap(who => Object.entries(plans).map(([how, { count, steps }]) => ({
  id: team(who, how),
  StartPos: at(0, 130),
  enemyIDs: Array(count[sizeOf(who)]).fill(enemy[who]),
  MoveActionRefIDs: steps(sizeOf(who)).map(step => moves[step]),
})));
