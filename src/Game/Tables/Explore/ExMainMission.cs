namespace Proj_pavik;

/// <summary>A row of the table "ExMainMission".</summary>
public sealed class ExMainMission : ConfigRow;
