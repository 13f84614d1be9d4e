namespace Proj_pavik;

/// <summary>A row of the table "PvpWaveConfig".</summary>
public sealed class PvpWaveConfig : ConfigRow;
