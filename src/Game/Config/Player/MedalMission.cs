namespace Proj_pavik;

/// <summary>A row of the table "MedalMission".</summary>
public sealed class MedalMission : ConfigRow;
