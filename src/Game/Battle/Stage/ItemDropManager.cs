namespace Proj_pavik;

/// <summary>What falls out of a battle.</summary>
public sealed class ItemDropManager : SingletonComponent<ItemDropManager>
{
    /// <summary>One item, with a chance in proportion to its weight; the first when none has a weight.</summary>
    public static UserItemData CalWeight(ItemDropInfo[] drops)
    {
        var rest = Randomness.Shared.Range(0, drops.Sum(static drop => drop.Weight));
        var drawn = Math.Max(0, Array.FindIndex(drops, drop => (rest -= drop.Weight) < 0));
        return drawn < drops.Length ? new UserItemData(drops[drawn].ItemID, drops[drawn].ItemNum) : default;
    }

    /// <summary>The high actions that pickups of the stage can still carry.</summary>
    public List<int> DropEffects { get; } = [];

    /// <summary>Reads what the stage drops.</summary>
    public void InitItemDropInfo(Stage stage) { }

    /// <summary>Reads what a wave drops.</summary>
    public void InitBattleDrop(string drops) { }

    /// <summary>An enemy has died there.</summary>
    public void CalEnemyDie(Vector3 position) { }

    /// <summary>The player's ship has died there.</summary>
    public void CalPlayerDie(Vector3 position) { }

    /// <summary>Makes a pickup near that place.</summary>
    public void InsBattleItem(ItemDropInfo item, Vector3 position) { }

    public void InsGoldItem(Vector3 position) { }

    /// <summary>The rewards of the stage.</summary>
    /// <param name="rate">1 for a battle that was won.</param>
    public List<UserItemData> CalSettlementItem(float rate) => [];

    /// <summary>Makes the pickup more likely for the rest of the wave.</summary>
    /// <param name="change">Of 10000.</param>
    public void AddBattleItemRate(int battleItemId, int change) { }

    /// <summary>0 when the wave does not drop it.</summary>
    public int GetBattleItemWeight(int battleItemId) => 0;

    /// <summary>The wave drops nothing more.</summary>
    public void ClearBattleItemData() { }

    /// <summary>The stage drops nothing more.</summary>
    public void ClearData() { }

    /// <summary>Takes all pickups away.</summary>
    public void ClearAllItem() => TransformTools.DeleteAllChild(Transform);
}
