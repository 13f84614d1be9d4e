// A row of the table "UniversalDrawConfig".
