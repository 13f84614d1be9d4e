namespace Proj_pavik;

/// <summary>A row of the table "HighAction".</summary>
public sealed class HighAction : ConfigRow;
