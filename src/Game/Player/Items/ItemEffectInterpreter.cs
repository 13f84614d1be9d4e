namespace Proj_pavik;

/// <summary>Lets items take effect, and tells what they stand for.</summary>
public static class ItemEffectInterpreter
{
    /// <param name="count">How many of the item take effect.</param>
    public static void Interpreter(ItemEffect[]? effects, ItemWayInfo way, int count) { }

    /// <summary>What is in a pack; whatever else it does happens at once.</summary>
    public static List<UserItemData> GetGiftPackData(ItemEffect[] effects) => [];
}
