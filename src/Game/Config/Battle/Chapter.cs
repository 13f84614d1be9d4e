namespace Proj_pavik;

/// <summary>A row of the table "Chapter".</summary>
public sealed class Chapter : ConfigRow;
