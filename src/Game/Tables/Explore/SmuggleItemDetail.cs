namespace Proj_pavik;

/// <summary>A row of the table "SmuggleItemDetail".</summary>
public sealed class SmuggleItemDetail : ConfigRow;
