// The events of the explore map. They are written in the files of the voyages, and `explore.shared.js` converts them to the columns that each panel reads.

const pool = "DropPool.poolid";
const pools = range(1, 8).map(() => pool);
const paidFor = ["STRItem", null];
const drawing = "atlas Textures/Drawings/*";

export const names = {
  Limit_Chapters: "ExChapter",
  Des: "text",
  option1: "EventOption",
  option2: "EventOption",
  npcID: "ExNPC",
  "extrainfo if uiType is 13": ["ExNPC", null, ...pools],
  "extrainfo if uiType is 14": [null, null, "STRItem", null, ...pools],
  "extrainfo if uiType is 15": pool,
  "extrainfo if uiType is 21": [pool, ...paidFor, null],
  "extrainfo if uiType is 22": [pool, ...paidFor, null, null, "text", "text"],
  "extrainfo if uiType is 23": [pool, ...paidFor],
  "extrainfo if uiType is 27": [null, null, ...pools],
  "extrainfo if uiType is 51": ["Stage", drawing, null, null, ...paidFor, null, null, ...paidFor],
  "extrainfo if uiType is 61": "ExploreCDReward.groupid",
  "extrainfo if uiType is 62": pool,
};

export default exploreEvents;
