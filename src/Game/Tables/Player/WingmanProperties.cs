namespace Proj_pavik;

/// <summary>A wingman at one level; the id is the wingman's times 10000 plus the level.</summary>
/// <remarks>Nothing reads WingmanID and Level.</remarks>
public sealed class WingmanProperties : ConfigRow
{
    public int WingmanID;
    public int Level;

    /// <summary>What the next level costs: item and count, in turn.</summary>
    public int[] Consume = [];

    public int HP;
    public int ATK;
}
