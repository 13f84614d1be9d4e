namespace Proj_pavik;

/// <summary>A row of the table "Mission".</summary>
public sealed class Mission : ConfigRow;
