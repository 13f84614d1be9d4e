namespace Proj_pavik;

/// <summary>An item that a box can contain, with the lowest and the highest count.</summary>
public readonly record struct ItemCountRange(int ID, int Min, int Max);
