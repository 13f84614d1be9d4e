// A row of the table "WingmanProperties".
