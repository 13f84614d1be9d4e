namespace Proj_pavik;

/// <summary>A pilot, who can fly the player's ship.</summary>
/// <remarks>Nothing reads BFRare.</remarks>
public sealed class PilotShowConfig : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string PilotName = "";

    public int Rare;

    /// <summary>The kind of pilot. Each kind has its own rows in <see cref="PilotLevelConfig"/>.</summary>
    public int LevelType;

    public int BFRare;
    public string PilotIcon = "";

    /// <summary>The large drawing of the pilot; the path is below "Pilots/".</summary>
    public string PilotPic = "";

    /// <summary>The template of the animated figure; the path is below "Pilot/".</summary>
    public string PilotPrefab = "";

    public Vector3 PrefabOffset;
    public Vector3 PrefabScale = Vector3.One;

    /// <summary>The price for unlocking the pilot: pairs of item id and count.</summary>
    public int[] UnlockItems = [];

    /// <summary>The battle modes in which the pilot's skill has an effect.</summary>
    public int[] StageType = [];

    public string EffectIcon = "";

    /// <summary>The key of a localised text.</summary>
    public string EffectName = "";

    /// <summary>The key of a localised text.</summary>
    public string EffectDes = "";

    /// <summary>A text about how the player can get the pilot, as the key of a localised text.</summary>
    public string UnlockDes = "";
}
