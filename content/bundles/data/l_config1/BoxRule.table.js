// A row of the table "BoxRule".
