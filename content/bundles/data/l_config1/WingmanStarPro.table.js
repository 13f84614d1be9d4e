// A row of the table "WingmanStarPro".
