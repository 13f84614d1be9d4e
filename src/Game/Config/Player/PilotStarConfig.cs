namespace Proj_pavik;

/// <summary>A row of the table "PilotStarConfig".</summary>
public sealed class PilotStarConfig : ConfigRow;
