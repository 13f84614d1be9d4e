// Events of the explore map. The files of the voyages tell them.

export const names = {
  Limit_Chapters: "ExChapter",
  Des: "text",
  option1: "EventOption",
  option2: "EventOption",
  npcID: "ExNPC",
};

export default exploreEvents;
