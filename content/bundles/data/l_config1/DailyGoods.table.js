// A row of the table "DailyGoods".
