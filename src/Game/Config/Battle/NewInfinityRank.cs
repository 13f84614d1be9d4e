namespace Proj_pavik;

/// <summary>A row of the table "NewInfinityRank".</summary>
public sealed class NewInfinityRank : ConfigRow;
