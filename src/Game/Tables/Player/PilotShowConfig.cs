namespace Proj_pavik;

/// <summary>Somebody who flies the player's ship.</summary>
/// <remarks>Nothing reads BFRare.</remarks>
public sealed class PilotShowConfig : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string PilotName = "";

    public int Rare;

    /// <summary>Which rows of <see cref="PilotLevelConfig"/> are this pilot's.</summary>
    public int LevelType;

    public int BFRare;
    public string PilotIcon = "";

    /// <summary>A large drawing, below "Pilots/".</summary>
    public string PilotPic = "";

    /// <summary>The model's template, below "Pilot/".</summary>
    public string PilotPrefab = "";

    public Vector3 PrefabOffset;
    public Vector3 PrefabScale = Vector3.One;

    /// <summary>Item and count, in turn.</summary>
    public int[] UnlockItems = [];

    /// <summary>The battle modes in which the skill has something to do.</summary>
    public int[] StageType = [];

    public string EffectIcon = "";

    /// <summary>A text's key.</summary>
    public string EffectName = "";

    /// <summary>A text's key.</summary>
    public string EffectDes = "";

    /// <summary>A text's key.</summary>
    public string UnlockDes = "";
}
