namespace Proj_pavik;

/// <summary>A row of the table "PvpRobotConfig".</summary>
public sealed class PvpRobotConfig : ConfigRow;
