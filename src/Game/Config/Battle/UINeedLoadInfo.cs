namespace Proj_pavik;

/// <summary>A row of the table "UINeedLoadInfo".</summary>
public sealed class UINeedLoadInfo : ConfigRow;
