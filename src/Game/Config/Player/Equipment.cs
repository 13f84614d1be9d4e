namespace Proj_pavik;

/// <summary>A row of the table "Equipment".</summary>
public sealed class Equipment : ConfigRow;
