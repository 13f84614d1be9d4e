// A row of the table "SupplyInfo".
