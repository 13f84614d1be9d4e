// A row of the table "DailyQuest".
