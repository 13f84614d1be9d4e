namespace Proj_pavik;

/// <summary>A pilot at one star; the id is the pilot's plus 100 for each star.</summary>
public sealed class PilotStarConfig : ConfigRow
{
    public int PilotId;
    public int Star;
    public int MaxLevel;

    /// <summary>What the next star costs: item and count, in turn.</summary>
    public int[] Consume = [];

    /// <summary>What comes instead of a pilot whom the player has: item and count, in turn.</summary>
    public int[] PieceChange = [];

    /// <summary>"attribute_amount", joined by ",".</summary>
    public string Attribute = "";

    /// <summary>The skill in battle, a row of <see cref="EquipmentBuff"/>.</summary>
    public int Effect;

    /// <summary>A text's key.</summary>
    public string EffectDes = "";

    /// <summary>A text's key: what the skill becomes with more stars.</summary>
    public string NextDes = "";
}
