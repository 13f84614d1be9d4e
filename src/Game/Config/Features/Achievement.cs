namespace Proj_pavik;

/// <summary>A row of the table "Achievement".</summary>
public sealed class Achievement : ConfigRow;
