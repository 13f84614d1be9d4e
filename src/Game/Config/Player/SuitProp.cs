namespace Proj_pavik;

/// <summary>A row of the table "SuitProp".</summary>
public sealed class SuitProp : ConfigRow;
