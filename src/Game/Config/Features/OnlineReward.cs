namespace Proj_pavik;

/// <summary>A row of the table "OnlineReward".</summary>
public sealed class OnlineReward : ConfigRow;
