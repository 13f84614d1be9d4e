// A weekly reward of the survival battles.
