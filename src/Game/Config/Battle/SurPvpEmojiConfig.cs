namespace Proj_pavik;

/// <summary>A row of the table "SurPvpEmojiConfig".</summary>
public sealed class SurPvpEmojiConfig : ConfigRow;
