namespace Proj_pavik;

/// <summary>Where to find how far something of the player's has grown, and how rare it is; no answer for what he does not have.</summary>
internal sealed record Growth(DevelopObject Kind, DevelopTarget Target, Func<int, int?> Grade, Func<int, int?> Rare);
