// Skills of ships (from 1001), suits (from 2001), pilots (from 3001) and wingmen (from 4001): what they start a battle with.

export const names = { name: "text", des: "text", icon: "sprite", buffEffects: "HighAction" };

const skill = (id, name, ...effects) => ({
  id, name: `Skill_${name}`, des: `Skill_${name}_Des`, icon: `buff_${name}`, buffEffects: effects.map(effect => action[effect]),
});

const ofShip = row => [row, { id: row.id + takenBack, buffEffects: row.buffEffects.map(effect => effect + takenBack) }];

const gradesOf = (who, idOf) => skillGrades.map(grade => ({
  id: idOf(who, grade), name: `Skill_${who}`, des: `Skill_${who}_${grade}`, icon: `skill_${who}`, buffEffects: [idOf(who, grade)],
}));

export default [
  ...ofShip(skill(1001, "lanternOath", "lanternOath")),
  ...ofShip(skill(1002, "quickLoader", "quickLoader")),
  ...ofShip(skill(1003, "sureAim", "sureAim")),
  ...ofShip(skill(1004, "ramPlate", "ramPlate")),
  skill(2002, "thornCoat", "thornCoat"),
  skill(2003, "lastLight", "lastLight"),
  skill(2061, "sureAim", "sureAim"),
  skill(2062, "hotBarrels", "hotBarrels"),
  skill(2063, "keelSweep", "keelSweep"),
  skill(2064, "hardenedHull", "hardenedHull"),
  skill(2065, "lanternOath", "lanternOath"),
  ...pilots.flatMap(who => gradesOf(who, pilotSkill)),
  ...wingmen.flatMap(who => gradesOf(who, wingmanSkill)),
];
