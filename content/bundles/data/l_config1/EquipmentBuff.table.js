// Skills of ships (from 1001), suits (from 2001), pilots (from 3001) and wingmen (from 4001), which are active from the start of a battle.

export const names = { name: "text", des: "text", icon: "sprite", buffEffects: "HighAction" };

const skillsOf = skills => Object.entries(skills).map(([id, name]) => ({
  id: Number(id), name: `Skill_${name}`, des: `Skill_${name}_Des`, icon: `buff_${name}`, buffEffects: [Number(id)],
}));

const ofShip = row => [row, { id: row.id + takenBack, buffEffects: row.buffEffects.map(effect => effect + takenBack) }];

const gradesOf = (who, idOf) => skillGrades.map(grade => ({
  id: idOf(who, grade), name: `Skill_${who}`, des: `Skill_${who}_${grade}`, icon: `skill_${who}`, buffEffects: [idOf(who, grade)],
}));

export default [
  ...skillsOf(shipSkills).flatMap(ofShip),
  ...skillsOf(suitSkills),
  ...pilots.flatMap(who => gradesOf(who, pilotSkill)),
  ...wingmen.flatMap(who => gradesOf(who, wingmanSkill)),
];
