namespace Proj_pavik;

/// <summary>A row of the table "ExChapter".</summary>
public sealed class ExChapter : ConfigRow;
