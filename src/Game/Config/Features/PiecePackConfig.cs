namespace Proj_pavik;

/// <summary>A pack of the store for ship parts.</summary>
public sealed class PiecePackConfig : ConfigRow
{
    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];
}
