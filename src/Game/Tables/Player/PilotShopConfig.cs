namespace Proj_pavik;

/// <summary>A pack of the pilots' store.</summary>
public sealed class PilotShopConfig : ConfigRow
{
    public int pId;

    /// <summary>A text's key.</summary>
    public string Title = "";

    /// <summary>Item and count, in turn.</summary>
    public int[] Rewards = [];
}
