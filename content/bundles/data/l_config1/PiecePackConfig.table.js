// A row of the table "PiecePackConfig".
