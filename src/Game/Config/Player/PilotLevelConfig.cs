namespace Proj_pavik;

/// <summary>A row of the table "PilotLevelConfig".</summary>
public sealed class PilotLevelConfig : ConfigRow;
