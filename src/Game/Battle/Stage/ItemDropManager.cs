namespace Proj_pavik;

/// <summary>Decides which pickups enemies drop, and what the player gets at the end of a battle. All pickups are children of its object.</summary>
public sealed partial class ItemDropManager : SingletonComponent<ItemDropManager>
{
    private const int FullChance = 10000;
    private const float Thousandth = 0.001f;

    private ItemDropInfo[] settlementDrops = [];

    // Which of the settlementDrops the player gets. This is drawn only once, so that counting the rewards again gives the same result.
    private bool[]? settlementDropResults;

    /// <summary>The buffs that pickups of this stage can still offer, as ids of high actions.</summary>
    public List<int> DropEffects { get; } = [];

    /// <summary>The factor for the gold of a battle: by the player's attributes, the pilot, and what the ship has gained in this battle.</summary>
    public static float GoldFactor
    {
        get
        {
            var playerBonus = PlayerPropertiesManager.Instance.GetAll(false).GoldAddPlus;
            var shipBonus = StageDataManager.RuntimePlayer?.GoldAddPlus.GetValueMax() ?? 0;
            return (1 + (Thousandth * (playerBonus + shipBonus))) * StageConstData.pilotUpFactor;
        }
    }

    /// <summary>Draws one item by weight. If no item has a weight, returns the first one.</summary>
    public static UserItemData CalWeight(ItemDropInfo[] drops)
    {
        var rest = Randomness.Shared.Range(0, drops.Sum(static drop => drop.Weight));
        foreach (var drop in drops)
        {
            rest -= drop.Weight;
            if (rest < 0)
                return new UserItemData(drop.ItemID, drop.ItemNum);
        }

        return drops is [var first, ..] ? new UserItemData(first.ItemID, first.ItemNum) : default;
    }

    /// <summary>Draws so many items by their weights; the same item can come several times.</summary>
    public static List<UserItemData> CalWeight(ItemDropInfo[] drops, int count) => [.. Enumerable.Range(0, count).Select(_ => CalWeight(drops))];

    /// <summary>Reads the rewards of the stage, and the buffs that its pickups can offer.</summary>
    public void InitItemDropInfo(Stage stage)
    {
        var resources = MissionDictionary.GetParam(stage.id)?.resources ?? "";
        settlementDrops = ItemDropHelper.Parse(resources);
        settlementDropResults = null;
        DropEffects.Clear();
        // Battles without rewards have no pickups with random buffs either.
        if (resources.Length > 0)
            DropEffects.AddRange(stage.dropEffects);
    }

    /// <summary>Calculates the rewards of the stage.</summary>
    /// <param name="rate">The share of the battle that the player has won; 1 for a win.</param>
    public List<UserItemData> CalSettlementItem(float rate)
    {
        var items = new List<UserItemData>();
        // Rewards that are not certain are only for players who win.
        if (rate == 1)
            settlementDropResults ??= Array.ConvertAll(settlementDrops, static drop => drop.Weight == FullChance || RollChance(drop.Weight));
        for (var place = 0; place < settlementDrops.Length; place++)
        {
            var drop = settlementDrops[place];
            var count = 0;
            if (drop.Weight == FullChance)
                count = CountGuaranteedItems(drop, rate);
            else if (rate == 1 && settlementDropResults![place])
                count = drop.ItemNum;
            if (count > 0)
                items.Add(new UserItemData(drop.ItemID, count));
        }

        items.AddRange(BattleDropControl.I.GetLevelDrops());
        return items;
    }

    /// <summary>Returns the amount of gold, multiplied by <see cref="GoldFactor"/>.</summary>
    public static int ApplyGoldFactor(int count) => (int)((GoldFactor * count) + 0.01);

    /// <summary>Forgets the rewards and drops of the stage.</summary>
    public void ClearData()
    {
        ClearBattleItemData();
        settlementDrops = [];
        settlementDropResults = null;
        DropEffects.Clear();
    }

    private static bool RollChance(int chance) => Randomness.Shared.Range(0, FullChance) < chance;

    private static int CountGuaranteedItems(ItemDropInfo drop, float rate)
    {
        var count = (int)(drop.ItemNum * rate);
        return drop.ItemID == Currency.Gold ? ApplyGoldFactor(count) : count;
    }
}
