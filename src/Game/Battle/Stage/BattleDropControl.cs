namespace Proj_pavik;

/// <summary>Lets enemies drop what features outside the battle ask for.</summary>
public sealed class BattleDropControl : RichControlBase<BattleDropControl>
{
    private readonly List<QuestDropItems> dropProviders = new(16);
    private readonly List<BattleDropItem> dropRules = new(16);
    private readonly List<UserItemData> droppedItems = new(16);
    private Vector3 flyTarget;

    /// <summary>What a feature wants to be dropped now.</summary>
    public delegate List<BattleDropItem> QuestDropItems();

    /// <summary>How many icons fly for so much of something.</summary>
    public static int CountIcons(int amount) => amount switch
    {
        <= 9 => 1,
        <= 50 => amount / 10,
        <= 1000 => (amount / 100) + 5,
        _ => Math.Min((amount / 1000) + 15, 100),
    };

    public override void InitAfterLogin() => dropRules.Clear();

    public void AddDropItems(QuestDropItems provider) => dropProviders.Add(provider);

    /// <summary>A battle of that mode begins.</summary>
    public void SetDropItems(BattleMode mode)
    {
        dropRules.Clear();
        dropRules.AddRange(dropProviders.SelectMany(static provider => provider()).Where(rule => rule.mode == mode));
        Clear();
    }

    /// <summary>What drops now.</summary>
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

    /// <summary>How many of the item have dropped in this battle.</summary>
    public int GetDropItemNum(int itemId) => droppedItems.Where(item => item.ID == itemId).Sum(static item => item.Num);

    /// <summary>All that has dropped in this battle.</summary>
    public List<UserItemData> GetLevelDrops() => droppedItems;

    /// <summary>The mode whose battles drop something; -1 for none.</summary>
    public int TargetModels() => dropRules is [var first, ..] ? (int)first.mode : -1;

    /// <summary>Icons fly from that place to where they are counted.</summary>
    public void FlyToTarget(
        List<UserItemData> items, Vector3 position, float flySeconds, int leastX, int mostX, int leastY, int mostY, float scatterSeconds, float k)
    {
        if (items.Count == 0 || BattleScreen.ToInterface(position) is not { } start)
            return;
        if (flyTarget == Vector3.Zero)
            flyTarget = FerroxEntry.GetModule<UIModule>().GetUI<UI.MainMenu.BattlePlayerStateUI>()?.GetCollectImgPos() ?? Vector3.Zero;
        foreach (var item in items)
            NewObjectPoolMgr.Instance.ImagePool.StartFly(
                STRItemDictionary.GetParam(item.ID)?.Sprite ?? "", start, flyTarget, CountIcons(item.Num), flySeconds, leastX, mostX, leastY, mostY, scatterSeconds, k);
    }

    public void Clear() => droppedItems.Clear();
}
