namespace Proj_pavik;

/// <summary>A pack of a store whose week card brings each of them once a day.</summary>
public abstract class StorePack : ConfigRow
{
    /// <summary>The product that it is sold as while no card runs.</summary>
    public int pId;

    /// <summary>A text's key.</summary>
    public string Title = "";

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];
}
