namespace Proj_pavik;

/// <summary>A row of the table "PilotGroupRank".</summary>
public sealed class PilotGroupRank : ConfigRow;
