namespace Proj_pavik;

/// <summary>A row of the table "WingmanProperties".</summary>
public sealed class WingmanProperties : ConfigRow;
