namespace Proj_pavik;

/// <summary>A row of the table "SupportItem".</summary>
public sealed class SupportItem : ConfigRow;
