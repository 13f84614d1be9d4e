namespace Proj_pavik;

/// <summary>A row of the table "MissionRandomPrize".</summary>
public sealed class MissionRandomPrize : ConfigRow;
