namespace Proj_pavik;

/// <content>The pickups of the present wave.</content>
public sealed partial class ItemDropManager
{
    private const string PickupTemplatePath = "Item/BattleItem";
    private const string GoldTemplatePath = "Item/GoldItem";

    // The pickup that raises the weapon level. Each kill that does not drop it raises its chance.
    private const int PowerUpItemId = 101;

    private const int MinDropOffset = -5;
    private const int MaxDropOffset = 5;
    private const int MaxGoldOffset = 15;
    private const int DoubleGoldWaveInterval = 5;
    private const float ScatterSeconds = 0.6f;

    private readonly List<Drop> battleDrops = [];

    /// <summary>Reads which items the enemies of a wave can drop.</summary>
    public void InitBattleDrop(string drops)
    {
        battleDrops.Clear();
        battleDrops.AddRange(Array.ConvertAll(ItemDropHelper.Parse(drops), static item => new Drop(item)));
        foreach (var item in StageConstData.UsedItems)
            ItemEffectInterpreter.Interpreter(STRItemDictionary.GetParam(item)?.ItemEffectArray, new ItemWayInfo(ItemWay.解释战斗道具, ""), 1);
    }

    /// <summary>Called when an enemy has died: lets items drop there, by their chances.</summary>
    public void CalEnemyDie(Vector3 position)
    {
        foreach (var drop in battleDrops)
        {
            if (drop.Count >= drop.Item.ItemNum)
                continue;
            // No random number is drawn for an item that cannot drop, so that the results for the other items stay the same.
            if (drop.DropChance > 0 && RollChance(drop.DropChance))
            {
                drop.Count++;
                InsBattleItem(drop.Item, position);
                drop.DropChance = Math.Clamp(drop.DropChance - FullChance, 0, FullChance);
            }
            else if (drop.Item.ItemID == PowerUpItemId)
            {
                drop.DropChance += drop.Item.Weight;
            }
        }
    }

    /// <summary>Called when the player's ship has died: lets items drop there, by their chances.</summary>
    public void CalPlayerDie(Vector3 position)
    {
        foreach (var pair in ConfigMgr.Instance.constSettingConfig.DeadDrop.Chunk(2))
            if (pair is [var item, var chance] && RollChance(chance))
                InsBattleItem(new ItemDropInfo(item, 1, chance), position);
    }

    /// <summary>Makes a pickup near that place.</summary>
    public void InsBattleItem(ItemDropInfo item, Vector3 position)
    {
        var offset = new Vector3(GetRandomOffset(), GetRandomOffset(), 0);
        if (SpawnPickup(PickupTemplatePath, position + offset)?.GetComponent<AutoMove>() is { } pickup)
            pickup.itemID = item.ItemID;

        static int GetRandomOffset() => Randomness.Shared.Range(MinDropOffset, MaxDropOffset);
    }

    /// <summary>Scatters gold, which then flies to the player.</summary>
    public void InsGoldItem(Vector3 position)
    {
        var count = Utils_Random.GetRandom(2, 5) * ((StageDataManager.CurWave + 1) % DoubleGoldWaveInterval == 0 ? 2 : 1);
        for (var i = 0; i < count; i++)
        {
            if (SpawnPickup(GoldTemplatePath, position) is not { } coin)
                return;
            var way = new Vector3(Utils_Random.GetRandom(-MaxGoldOffset, MaxGoldOffset), Utils_Random.GetRandom(-MaxGoldOffset, MaxGoldOffset), 0);
            var direction = way == Vector3.Zero ? way : Vector3.Normalize(way);
            coin.Transform.TweenPosition(new Vector3(position.X + way.X, position.Y + way.Y, 0), ScatterSeconds)
                .OnFinished(() => coin.GetComponent<AutoMove_Line>()?.SetMoveData(true, direction));
        }
    }

    /// <summary>Makes a pickup more likely for the rest of the wave.</summary>
    /// <param name="change">By how much the chance rises, out of 10000.</param>
    public void AddBattleItemRate(int battleItemId, int change)
    {
        var isKnown = false;
        foreach (var drop in battleDrops)
        {
            if (drop.Item.ItemID != battleItemId)
                continue;
            isKnown = true;
            drop.Item.Weight += change;
            drop.DropChance += change;
        }

        if (!isKnown)
            battleDrops.Add(new Drop(new ItemDropInfo(battleItemId, 1, change)));
    }

    /// <summary>Returns the chance of the item, out of 10000, or 0 if the enemies of this wave do not drop it.</summary>
    public int GetBattleItemWeight(int battleItemId) => battleDrops.Find(drop => drop.Item.ItemID == battleItemId)?.Item.Weight ?? 0;

    /// <summary>Forgets which items can drop. From then on, the enemies of this wave drop nothing.</summary>
    public void ClearBattleItemData() => battleDrops.Clear();

    /// <summary>Removes all pickups from the field.</summary>
    public void ClearAllItem() => TransformTools.DeleteAllChild(Transform);

    private SceneObject? SpawnPickup(string path, Vector3 position)
    {
        var made = AssetLoader.Instance.LoadFormDic(path, position, Transform);
        made?.Transform.Position = position;
        return made;
    }

    private sealed class Drop(ItemDropInfo item)
    {
        public ItemDropInfo Item = item;

        /// <summary>The present chance, out of 10000. From 10000 on, the item always drops, and the part above 10000 is the next chance.</summary>
        public int DropChance = item.Weight;

        /// <summary>How many of the item have dropped in this wave.</summary>
        public int Count;
    }
}
