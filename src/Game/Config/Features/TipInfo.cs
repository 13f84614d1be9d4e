namespace Proj_pavik;

/// <summary>A row of the table "TipInfo".</summary>
public sealed class TipInfo : ConfigRow;
