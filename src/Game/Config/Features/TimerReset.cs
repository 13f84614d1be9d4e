namespace Proj_pavik;

/// <summary>A row of the table "TimerReset".</summary>
public sealed class TimerReset : ConfigRow;
