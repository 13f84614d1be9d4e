namespace Proj_pavik;

/// <summary>A row of the table "ExploreCDReward".</summary>
public sealed class ExploreCDReward : ConfigRow;
