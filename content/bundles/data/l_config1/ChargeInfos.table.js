// A row of the table "ChargeInfos".
