namespace Proj_pavik;

/// <summary>A row of the table "PilotCollectReward".</summary>
public sealed class PilotCollectReward : ConfigRow;
