// A captured row of one of the large tables.
