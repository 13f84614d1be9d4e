// What a player can answer to an event of the explore map.

export const names = {
  Des: "text",
  [`action:${EActionKey.OpenEvent}.values`]: "ExEvent",
  [`action:${EActionKey.GiveItems}.values`]: countsOf("STRItem"),
  [`action:${EActionKey.ChangeSmugglePrice}.values`]: countsOf("SmuggleItemDetail"),
};

export default exploreAnswers;
