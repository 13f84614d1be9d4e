// A row of the table "Fortunewheel".
