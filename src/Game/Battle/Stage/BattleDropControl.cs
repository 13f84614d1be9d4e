namespace Proj_pavik;

/// <summary>Lets enemies drop extra items that features outside the battle ask for, such as the events of voyages.</summary>
public sealed class BattleDropControl : RichControlBase<BattleDropControl>
{
    private readonly List<QuestDropItems> dropProviders = new(16);
    private readonly List<BattleDropItem> dropRules = new(16);
    private readonly List<UserItemData> droppedItems = new(16);
    private Vector3 flyTarget;

    /// <summary>Returns the items that a feature wants to be dropped now.</summary>
    public delegate List<BattleDropItem> QuestDropItems();

    /// <summary>Returns how many icons fly over the screen for this amount of an item.</summary>
    public static int GetIconCount(int amount) => amount switch
    {
        <= 9 => 1,
        <= 50 => amount / 10,
        <= 1000 => (amount / 100) + 5,
        _ => Math.Min((amount / 1000) + 15, 100),
    };

    public override void InitAfterLogin() => dropRules.Clear();

    public void AddDropItems(QuestDropItems provider) => dropProviders.Add(provider);

    /// <summary>Called when a battle begins: asks all features which items can drop in this mode.</summary>
    public void SetDropItems(BattleMode mode)
    {
        dropRules.Clear();
        dropRules.AddRange(dropProviders.SelectMany(static provider => provider()).Where(rule => rule.mode == mode));
        Clear();
    }

    /// <summary>Draws the items that drop now.</summary>
    public List<UserItemData> GetDrops(BattleDropType type)
    {
        var drops = new List<UserItemData>();
        foreach (var rule in dropRules)
        {
            if (rule.type != type || GetDropItemNum(rule.dropItemId) + UserItemControl.I.GetItemNum(rule.dropItemId) >= rule.dropMax)
                continue;
            if (UserItemControl.I.DropPoolManager.GetSinglePoolItem(rule.dropId) is { Num: > 0 } item)
                drops.Add(item);
        }

        droppedItems.AddRange(drops);
        return drops;
    }

    /// <summary>Returns how many of the item have dropped in this battle.</summary>
    public int GetDropItemNum(int itemId) => droppedItems.Where(item => item.ID == itemId).Sum(static item => item.Num);

    /// <summary>Returns all items that have dropped in this battle.</summary>
    public List<UserItemData> GetLevelDrops() => droppedItems;

    /// <summary>Returns the mode in whose battles extra items can drop, or -1 if there is none.</summary>
    public int TargetModels() => dropRules is [var first, ..] ? (int)first.mode : -1;

    /// <summary>Lets icons of the items fly from that place to where they are counted.</summary>
    public void FlyToTarget(
        List<UserItemData> items, Vector3 position, float flySeconds, int leastX, int mostX, int leastY, int mostY, float scatterSeconds, float k)
    {
        if (items.Count == 0 || BattleCoordinates.ToInterfacePoint(position) is not { } start)
            return;
        if (flyTarget == Vector3.Zero)
            flyTarget = FerroxEntry.GetModule<UIModule>().GetUI<UI.MainMenu.BattlePlayerStateUI>()?.GetCollectImgPos() ?? Vector3.Zero;
        foreach (var item in items)
        {
            var sprite = STRItemDictionary.GetParam(item.ID)?.Sprite ?? "";
            NewObjectPoolMgr.Instance.ImagePool.StartFly(
                sprite, start, flyTarget, GetIconCount(item.Num), flySeconds, leastX, mostX, leastY, mostY, scatterSeconds, k);
        }
    }

    public void Clear() => droppedItems.Clear();
}
