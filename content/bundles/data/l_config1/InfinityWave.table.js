// A wave that borrows its enemies from a stage; the id is its group times 10000 plus its number from 0.
