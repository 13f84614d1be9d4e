namespace Proj_pavik;

/// <summary>A row of the table "STRItem".</summary>
public sealed class STRItem : ConfigRow;
