namespace Proj_pavik;

/// <summary>A row of the table "PilotHandBookConfig".</summary>
public sealed class PilotHandBookConfig : ConfigRow;
