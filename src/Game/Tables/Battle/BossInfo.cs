namespace Proj_pavik;

/// <summary>A boss of the boss challenge.</summary>
/// <remarks>Nothing reads name_cn and nameIcon.</remarks>
public sealed class BossInfo : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string bossName = "";

    public string name_cn = "";

    /// <summary>The key of a picture with words in it; there is such a picture for each language.</summary>
    public string nameIcon = "";

    public string bossIcon = "";
    public string bossShowIcon = "";

    /// <summary>The key of the boss's description.</summary>
    public string bossAttr = "";

    /// <summary>The mission that unlocks the boss.</summary>
    public int missionID;

    /// <summary>The weight with which the game draws this boss as the next one that the player can fight.</summary>
    public int w;

    public int star;

    /// <summary>The possible rewards, one text for each difficulty: "item-least-most", joined by ";".</summary>
    public string[] RewardPreview = [];
}
