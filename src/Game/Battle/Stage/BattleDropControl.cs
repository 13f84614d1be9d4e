namespace Proj_pavik;

/// <summary>Lets enemies drop what features outside the battle ask for.</summary>
public sealed class BattleDropControl : RichControlBase<BattleDropControl>
{
    private readonly List<QuestDropItems> dropProviders = new(16);

    /// <summary>What a feature wants to be dropped now.</summary>
    public delegate List<BattleDropItem> QuestDropItems();

    public void AddDropItems(QuestDropItems provider) => dropProviders.Add(provider);

    /// <summary>A battle of that mode begins.</summary>
    public void SetDropItems(int mode) { }

    /// <summary>What drops now.</summary>
    public List<UserItemData> GetDrops(BattleDropType type) => [];

    /// <summary>How many of the item have dropped in this battle.</summary>
    public int GetDropItemNum(int itemId) => 0;

    /// <summary>All that has dropped in this battle.</summary>
    public List<UserItemData> GetLevelDrops() => [];

    /// <summary>The mode whose battles drop something; -1 for none.</summary>
    public int TargetModels() => -1;

    /// <summary>Icons fly from that place to where they are counted.</summary>
    public void FlyToTarget(
        List<UserItemData> items, Vector3 position, float flySeconds, int leastX, int mostX, int leastY, int mostY, float scatterSeconds, float k) { }

    public void Clear() { }
}
