// Weekly rewards of the survival battles.
