namespace Proj_pavik;

/// <summary>A boss of the boss challenge.</summary>
/// <remarks>Nothing reads name_cn and nameIcon.</remarks>
public sealed class BossInfo : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string bossName = "";

    public string name_cn = "";

    /// <summary>The key of a picture with words.</summary>
    public string nameIcon = "";

    public string bossIcon = "";
    public string bossShowIcon = "";

    /// <summary>The key of its description.</summary>
    public string bossAttr = "";

    /// <summary>The mission that unlocks it.</summary>
    public int missionID;

    /// <summary>The weight in the draw of the current boss.</summary>
    public int w;

    public int star;

    /// <summary>For each difficulty "item-least-most", joined by ";".</summary>
    public string[] RewardPreview = [];
}
