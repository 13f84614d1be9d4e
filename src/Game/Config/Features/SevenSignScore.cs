namespace Proj_pavik;

/// <summary>A row of the table "SevenSignScore".</summary>
public sealed class SevenSignScore : ConfigRow;
