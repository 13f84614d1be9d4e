namespace Proj_pavik;

/// <summary>A row of the table "ModeBuff".</summary>
public sealed class ModeBuff : ConfigRow;
