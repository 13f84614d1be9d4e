// Rows that the first battle uses, captured from the large tables by the developers' tool.
