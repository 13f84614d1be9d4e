namespace Proj_pavik;

/// <summary>The player's bag: what everything is paid from and put into.</summary>
public sealed class UserItemControl : RichControlBase<UserItemControl>
{
    public DropPoolManager DropPoolManager { get; private set; } = new();

    /// <summary>An offer for a missing item is on show, so nothing else speaks of it.</summary>
    public bool HasShowConPack { get; set; }

    public static List<UserItemData> GetItemList(int[] pairs) => [];

    /// <summary>How many of the item the player has.</summary>
    public int GetItemNum(int id) => 0;

    public bool IsItemEnough(int id, int count) => false;

    /// <param name="pairs">Item and count, in turn.</param>
    public bool IsItemEnough(int[] pairs) => false;

    /// <param name="autoConsume">Whether an item that takes effect when received does so.</param>
    public void AddItem(int id, int count, ItemWayInfo way, bool autoConsume) { }

    public void AddItem(UserItemData item, ItemWayInfo way) => AddItem(item.ID, item.Num, way, autoConsume: false);

    public void AddItem(int[] pairs, ItemWayInfo way) { }

    /// <summary>Tells nobody.</summary>
    public void OnlyAddItem(int id, int count) { }

    /// <summary>Pays, or takes nothing and says false.</summary>
    /// <param name="showLack">Whether the player is shown where to get what is missing.</param>
    public bool TryUseItem(ItemWayInfo way, int id, int count, bool showLack) => false;

    /// <inheritdoc cref="TryUseItem(ItemWayInfo, int, int, bool)"/>
    public bool TryUseItem(ItemWayInfo way, int[] pairs, bool showLack) => false;

    /// <summary>Takes what there is.</summary>
    public void ForceUse(ItemWayInfo way, int[] pairs, bool showLack) { }
}
