namespace Proj_pavik;

/// <summary>A row of the table "DailyQuest".</summary>
public sealed class DailyQuest : ConfigRow;
