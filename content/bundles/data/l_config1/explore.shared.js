// The people and events of the explore mode. Each voyage has a file of its own, which passes its events to the functions here. The tables are made from these events.

// The sides that people belong to, with the game's numbers for them
const sides = named({ harbour: 1, smugglers: 2, people: 3 });
const people = {
  bo: { drawing: "Pilots/Bo", side: "harbour", name: "Pilot_bo" },
  tamsin: { drawing: "Pilots/Tamsin", side: "harbour", name: "Pilot_tamsin" },
  fennel: { drawing: "Pilots/Fennel", side: "harbour", name: "Pilot_fennel" },
  moth: { drawing: "Pilots/Moth", side: "people", name: "Pilot_moth" },
  berthMaster: { drawing: "People/BerthMaster", side: "harbour" },
  tugCaptain: { drawing: "People/TugCaptain", side: "harbour" },
  lampChild: { drawing: "People/LampChild", side: "harbour" },
  chartMaker: { drawing: "People/ChartMaker", side: "people" },
  singer: { drawing: "People/Singer", side: "people" },
  teaDrinker: { drawing: "People/BackFromTheHush", side: "people" },
  collector: { drawing: "People/Collector", side: "smugglers" },
  smuggler: { drawing: "People/Smuggler", side: "smugglers" },
};
const person = named(Object.fromEntries(Object.keys(people).map((who, i) => [who, i + 1])));

// The rewards of events are drawn from pools. [thing, count] is a certain reward, and a list of [thing, count, weight] is drawn at random. Equal rewards share a pool.
const firstExplorePool = 501;
const explorePools = [];
const poolOf = things => {
  const outcomes = Array.isArray(things[0]) ? things : [[...things, 1]];
  const known = explorePools.findIndex(pool => JSON.stringify(pool) === JSON.stringify(outcomes));
  return firstExplorePool + (known >= 0 ? known : explorePools.push(outcomes) - 1);
};

// The answers to an event are lists of actions. An answer that gives a reward must also end the event. Otherwise a player could close the game after the reward was saved, and get it again.
const ends = [[EActionKey.FinishEvent]];
const pays = (...things) => [...ends, [EActionKey.GiveItems, ...things]];
const paysRenown = count => pays(item.renown, count);
const opens = next => [[EActionKey.OpenEvent, { next }]];
const movesPrice = (good, percent) => [EActionKey.ChangeSmugglePrice, item[good], 100 * percent];

// One function for each panel, with its values in the order that the panel reads them. "who" speaks, "answers" are the player's, and "next" is another panel of the same event.
// A function instead of a value gets the key of the event's text and its id.
const panel = (uiType, groupID, who, extrainfo = [], answers = { end: ends }) => ({ uiType, groupID, npcID: who && person[who], extrainfo, answers });

const says = (who, answers) => panel(11, ExEventGroup.Talk, who, [], answers);

// For events in which nobody speaks
const shows = answers => panel(12, ExEventGroup.Talk, undefined, [], answers);

// A search or delivery has two panels of the same kind: one that asks the player, and one for the end, which it opens at once.
const searches = (who, whom, next, ...things) => panel(13, ExEventGroup.Talk, who, [person[whom], 0, ...things.map(poolOf)], { end: opens(next) });
const found = (who, whom, ...things) => panel(13, ExEventGroup.Talk, who, [person[whom], 1, ...things.map(poolOf)]);
const sends = (who, where, next, ...things) => panel(27, ExEventGroup.Talk, who, [0, where, ...things.map(poolOf)], { end: opens(next) });
const arrives = (who, where, ...things) => panel(27, ExEventGroup.Talk, who, [1, where, ...things.map(poolOf)]);

const collects = (who, [thing, count], ...things) => panel(14, ExEventGroup.Talk, who, [0, 0, thing, count, ...things.map(poolOf)]);
const finds = (who, ...things) => panel(15, ExEventGroup.Item, who, things.map(poolOf), { take: ends });
const choice = (who, ...things) => panel(62, ExEventGroup.Item, who, things.map(poolOf));

// Trade, for gold
const sellsCheap = (who, things, price) => panel(21, ExEventGroup.Shop, who, [poolOf(things), item.gold, helpPrice * things[1], price]);
const bargains = (who, things, price, chance, lowerPrice) => panel(22, ExEventGroup.Shop, who, [poolOf(things), item.gold, price, chance, lowerPrice, key => `${key}_yes`, key => `${key}_no`]);
const sellsUnseen = (who, things, price) => panel(23, ExEventGroup.Shop, who, [poolOf(things), item.gold, price]);
const honourShop = who => panel(31, ExEventGroup.Shop, who);

// Markets, with three kinds of prices: each of the three goods changes its price by a given percentage, has a fixed price, or changes it by a random percentage between two limits.
const priceModes = named({ drifting: 1, fixed: 2, lively: 3 });
const trades = (who, mode, ...values) => panel(41, ExEventGroup.Smuggle, who, [priceModes[mode], ...values]);

// A battle gives renown for a win, and more renown if the player also meets a condition: [kind, value, renown].
const starFor = named({ winning: 0, hitsAtMost: 1, healthLeft: 3, secondsAtMost: 4 });
const firstEncounter = 160001;
const exploreBattles = [];
const fights = ({ boss, ...battle }, renown, [star, value, more]) => {
  const stage = firstEncounter + exploreBattles.length;
  exploreBattles.push({ id: stage, boss, ...battle });
  const drawing = boss[0].toUpperCase() + boss.slice(1);
  return panel(51, ExEventGroup.Battle, undefined, [stage, `Bosses/${drawing}`, starFor.winning, 1, item.renown, renown, starFor[star], value, item.renown, more]);
};

// Boxes that the player can open after a waiting time: [minutes, content]. The event gives one of them. Their ids are made from the event's id, because saved games have these ids, which must not change.
const exploreWaits = [];
const promises = (who, ...boxes) => panel(61, ExEventGroup.Item, who, [(_, groupid) => {
  exploreWaits.push(...boxes.map(([minutes, ...things], i) => ({ id: 10 * groupid + i + 1, groupid, npcId: person[who], cdTime: 60 * minutes, rewards: things.map(poolOf) })));
  return groupid;
}]);

// Events are written by name: one panel, or several of which the first opens the event. Their texts are "Explore_" and the name, with that of a later panel or of an answer behind it.
const exploreEvents = [];
const exploreAnswers = [];
const labelled = [11, 12, 15];
const addEvent = (name, first, panels, more) => {
  const list = Object.entries("uiType" in panels ? { "": panels } : panels);
  const idOf = next => first + named(Object.fromEntries(list.map(([part], i) => [part, i])))[next];
  list.forEach(([part, { answers, extrainfo, ...row }], i) => {
    const id = first + i;
    const Des = i ? `Explore_${name}_${part}` : `Explore_${name}`;
    const options = Object.entries(answers).map(([answer, actions], place) => {
      const option = 10 * id + place + 1;
      exploreAnswers.push({
        id: option,
        Des: answer === "take" ? "Explore_take" : labelled.includes(row.uiType) ? `Explore_${name}_${answer}` : undefined,
        action: actions.map(([Key, ...values]) => ({ Key, values: values.map(value => String(value.next ? idOf(value.next) : value)) })),
      });
      return option;
    });
    exploreEvents.push({
      id, ...row, Des, option1: options[0], option2: options[1],
      extrainfo: extrainfo.map(value => String(typeof value === "function" ? value(Des, id) : value)),
      ...more, Weight: i ? 0 : more.Weight,
    });
  });
};

// The events of a voyage's story come first, and only once. Then each other event, [weight, panels], comes once, and after that all of these come again at random. Prices are given as a part of the gold that a mission of the same step pays.
const voyages = [];
const eventsApart = 100;
const voyage = ({ id, name, step, story, chances, ...more }) => {
  const price = part => even(missionGold(step) * part);
  const told = Object.entries(story(price));
  const storyIds = told.map((_, i) => 10000 * id + eventsApart * (i + 1));
  told.forEach(([event, panels], i) => addEvent(event, storyIds[i], panels, { RepeatType: 1, Weight: 0, Limit_Chapters: [id] }));
  addChances(10000 * id + 5000, chances(price), { Limit_Chapters: [id] });
  voyages.push({ id, name, eventList: storyIds, ...more });
  // The files of the voyages run in the order of their names, so the voyages have to be sorted.
  voyages.sort((one, other) => one.id - other.id);
};
const comesAgain = 2;
const addChances = (first, events, more) => Object.entries(events)
  .forEach(([event, [Weight, panels]], i) => addEvent(event, first + eventsApart * i, panels, { RepeatType: comesAgain, Weight, ...more }));

// The events that follow the story. Each kind is spread evenly over the whole voyage, so that all days are mixed, and events that ask for a thing come after those that bring it.
const firstVisits = id => {
  const open = exploreEvents.filter(event => event.Weight > 0 && (event.Limit_Chapters ?? [id]).includes(id));
  const kinds = [...Map.groupBy(open, event => event.uiType).values()];
  return kinds.flatMap(kind => kind.map((event, i) => ({ id: event.id, place: (i + 0.5) / kind.length })))
    .sort((one, other) => one.place - other.place).map(visit => visit.id);
};

// Flights never meet the honour shop, so its weight is 0: a button of the map opens it.
addEvent("honourShop", 999, honourShop("berthMaster"), { Weight: 0 });
