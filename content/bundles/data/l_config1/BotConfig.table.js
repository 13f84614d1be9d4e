// The names and flags of bots, which take the places of players in races, on leaderboards and in matches.

export const names = { Flag: "sprite flag_*" };

const people = {
  us: ["Marlow", "Juniper", "Okra Jones"], gb: ["Pemberton", "Tilda"], cn: ["小满", "顾长风", "阿梨"], jp: ["ハルカ", "Ren"], kr: ["Seori", "하늘"],
  de: ["Kessler", "Frieda"], fr: ["Océane", "Bastien"], br: ["Thiago", "Luzia"], in: ["Meera", "Arjun"], tr: ["Defne"], se: ["Sixten"], mx: ["Ximena"],
};

export default Object.entries(people).flatMap(([Flag, members]) => members.map(NPCName => ({ NPCName, Flag }))).map((bot, i) => ({ id: i + 1, ...bot }));
