// A row of the table "DailyPack".
