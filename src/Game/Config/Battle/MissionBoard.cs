namespace Proj_pavik;

/// <summary>A row of the table "MissionBoard".</summary>
public sealed class MissionBoard : ConfigRow;
