namespace Proj_pavik;

/// <summary>A pack of the store for ship parts.</summary>
public sealed class PiecePackConfig : ConfigRow
{
    /// <summary>What the platform's store calls it.</summary>
    public int pId;

    /// <summary>A text's key.</summary>
    public string Title = "";

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];
}
