// A row of the table "GameHistory".
