namespace Proj_pavik;

/// <summary>A row of the table "Warnline".</summary>
public sealed class Warnline : ConfigRow;
