namespace Proj_pavik;

/// <summary>A row of the table "EndlessRank".</summary>
public sealed class EndlessRank : ConfigRow;
