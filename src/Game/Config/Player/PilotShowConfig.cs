namespace Proj_pavik;

/// <summary>A row of the table "PilotShowConfig".</summary>
public sealed class PilotShowConfig : ConfigRow;
