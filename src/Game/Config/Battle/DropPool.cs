namespace Proj_pavik;

/// <summary>A row of the table "DropPool".</summary>
public sealed class DropPool : ConfigRow;
