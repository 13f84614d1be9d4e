namespace Proj_pavik;

/// <summary>An item that a box can hold, and how many of it.</summary>
public readonly record struct ItemRange(int ID, int Min, int Max);
