// A row of the table "PassFund".
