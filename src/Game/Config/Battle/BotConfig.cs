namespace Proj_pavik;

/// <summary>A row of the table "BotConfig".</summary>
public sealed class BotConfig : ConfigRow;
