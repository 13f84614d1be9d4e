// Goods that can be smuggled between cities.
