// A row of the table "WingmanRankUp".
