namespace Proj_pavik;

/// <summary>A row of the table "UpstarActMission".</summary>
public sealed class UpstarActMission : ConfigRow;
