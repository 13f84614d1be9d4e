namespace Proj_pavik;

/// <summary>A row of the table "Privilege".</summary>
public sealed class Privilege : ConfigRow;
