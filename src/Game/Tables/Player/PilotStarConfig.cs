namespace Proj_pavik;

/// <summary>A pilot with a certain number of stars. The id is that of the pilot, plus 100 for each star.</summary>
public sealed class PilotStarConfig : ConfigRow
{
    public int PilotId;
    public int Star;
    public int MaxLevel;

    /// <summary>What the next star costs: pairs of item id and count.</summary>
    public int[] Consume = [];

    /// <summary>What the player gets instead of a second copy of the pilot: pairs of item id and count.</summary>
    public int[] PieceChange = [];

    /// <summary>The attributes that the pilot adds: "attribute_amount", joined by ",".</summary>
    public string Attribute = "";

    /// <summary>The skill in battle, a row of <see cref="EquipmentBuff"/>.</summary>
    public int Effect;

    /// <summary>The key of a localised text.</summary>
    public string EffectDes = "";

    /// <summary>A text about how the skill will change with more stars, as the key of a localised text.</summary>
    public string NextDes = "";
}
