namespace Proj_pavik;

/// <summary>What falls out of a battle. Every pickup hangs below it.</summary>
public sealed partial class ItemDropManager : SingletonComponent<ItemDropManager>
{
    private const int Certain = 10000;
    private const float Thousandth = 0.001f;

    private ItemDropInfo[] settlementDrops = [];

    // Which of them fall: chance decides once, however often somebody counts.
    private bool[]? falls;

    /// <summary>The high actions that pickups of the stage can still carry.</summary>
    public List<int> DropEffects { get; } = [];

    /// <summary>How many times its gold the battle pays: by what the player owns and what the ship has won since, and by the pilot.</summary>
    public static float GoldFactor
        => (1 + (Thousandth * (PlayerPropertiesManager.Instance.GetAll(false).GoldAddPlus + (StageDataManager.RuntimePlayer?.GoldAddPlus.GetValueMax() ?? 0)))) * StageConstData.pilotUpFactor;

    /// <summary>One item, with a chance in proportion to its weight; the first when none has a weight.</summary>
    public static UserItemData CalWeight(ItemDropInfo[] drops)
    {
        var rest = Randomness.Shared.Range(0, drops.Sum(static drop => drop.Weight));
        var drawn = Math.Max(0, Array.FindIndex(drops, drop => (rest -= drop.Weight) < 0));
        return drawn < drops.Length ? new UserItemData(drops[drawn].ItemID, drops[drawn].ItemNum) : default;
    }

    /// <summary>So many of them; one can come again.</summary>
    public static List<UserItemData> CalWeight(ItemDropInfo[] drops, int count) => [.. Enumerable.Range(0, count).Select(_ => CalWeight(drops))];

    /// <summary>Reads what the stage drops.</summary>
    public void InitItemDropInfo(Stage stage)
    {
        var resources = MissionDictionary.GetParam(stage.id)?.resources ?? "";
        (settlementDrops, falls) = (ItemDropHelper.Parse(resources), null);
        DropEffects.Clear();
        // Battles without rewards have no surprises either.
        if (resources.Length > 0)
            DropEffects.AddRange(stage.dropEffects);
    }

    /// <summary>The rewards of the stage.</summary>
    /// <param name="rate">1 for a battle that was won.</param>
    public List<UserItemData> CalSettlementItem(float rate)
    {
        var items = new List<UserItemData>();
        // What is not certain is only there for who wins.
        if (rate == 1)
            falls ??= Array.ConvertAll(settlementDrops, static drop => drop.Weight == Certain || Happens(drop.Weight));
        for (var place = 0; place < settlementDrops.Length; place++)
        {
            var drop = settlementDrops[place];
            var count = drop.Weight == Certain ? CountCertain(drop, rate) : rate == 1 && falls![place] ? drop.ItemNum : 0;
            if (count > 0)
                items.Add(new UserItemData(drop.ItemID, count));
        }

        items.AddRange(BattleDropControl.I.GetLevelDrops());
        return items;
    }

    /// <summary>What so much gold comes to, see <see cref="GoldFactor"/>.</summary>
    public static int RaiseGold(int count) => (int)((GoldFactor * count) + 0.01);

    /// <summary>The stage drops nothing more.</summary>
    public void ClearData()
    {
        ClearBattleItemData();
        (settlementDrops, falls) = ([], null);
        DropEffects.Clear();
    }

    private static bool Happens(int chance) => Randomness.Shared.Range(0, Certain) < chance;

    private static int CountCertain(ItemDropInfo drop, float rate)
    {
        var count = (int)(drop.ItemNum * rate);
        return drop.ItemID == Currency.Gold ? RaiseGold(count) : count;
    }
}
