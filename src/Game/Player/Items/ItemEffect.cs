namespace Proj_pavik;

/// <summary>What an item does.</summary>
public sealed class ItemEffect
{
    public ItemEffectEnum key;
    public string[] values = [];
}
