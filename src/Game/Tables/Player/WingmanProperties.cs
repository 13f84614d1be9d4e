namespace Proj_pavik;

/// <summary>A wingman at a certain level. The id is that of the wingman times 10000, plus the level.</summary>
/// <remarks>Nothing reads WingmanID and Level.</remarks>
public sealed class WingmanProperties : ConfigRow
{
    public int WingmanID;
    public int Level;

    /// <summary>What the next level costs: pairs of item id and count.</summary>
    public int[] Consume = [];

    public int HP;
    public int ATK;
}
