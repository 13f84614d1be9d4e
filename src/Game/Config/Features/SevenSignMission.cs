namespace Proj_pavik;

/// <summary>A row of the table "SevenSignMission".</summary>
public sealed class SevenSignMission : ConfigRow;
