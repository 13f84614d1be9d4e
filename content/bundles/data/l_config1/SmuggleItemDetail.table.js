// A row of the table "SmuggleItemDetail".
