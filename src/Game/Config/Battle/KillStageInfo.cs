namespace Proj_pavik;

/// <summary>A row of the table "KillStageInfo".</summary>
public sealed class KillStageInfo : ConfigRow;
