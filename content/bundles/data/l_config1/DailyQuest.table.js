// The quests of a day.
