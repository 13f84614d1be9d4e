namespace Proj_pavik;

/// <summary>A row of the table "ExNPC".</summary>
public sealed class ExNPC : ConfigRow;
