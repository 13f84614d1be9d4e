namespace Proj_pavik;

/// <summary>A row of the table "InterpereBuffConfig".</summary>
public sealed class InterpereBuffConfig : ConfigRow;
