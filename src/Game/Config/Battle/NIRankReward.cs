namespace Proj_pavik;

/// <summary>A row of the table "NIRankReward".</summary>
public sealed class NIRankReward : ConfigRow;
