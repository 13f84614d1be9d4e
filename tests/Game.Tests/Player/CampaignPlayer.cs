using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Simulates a player in the campaign, computed from the shipped tables. This player always buys the upgrade with the lowest level.</summary>
internal sealed class CampaignPlayer
{
    private const int MilitaryExperienceItemId = 1007;
    private const int FirstLessonsItemId = 3001, LastLessonsItemId = 3003;
    private const int SweepTicketItemId = 1005;
    private const int PilotExperienceKey = -1;
    private const int AlloyItemId = 2001, SparePartsItemId = 2003;
    private const int MaxShipStars = 10;
    private const int FirstPlansItemId = 5001, LastBadgesItemId = 5208;
    private const int FullChance = 10000;
    private const double MinutesInDay = 24 * 60;
    private const int CommonRarityCount = 3, SlotCount = 8, FinestRarity = 6;

    /// <summary>How many times the wheel on the victory screen pays the loot on average, as the tables assume.</summary>
    private const double AverageVictoryWheelFactor = 3;

    private static readonly (int Item, int Minutes)[] ExperienceLogItems = [(1071, 15), (1072, 60), (1073, 240)];

    private readonly Dictionary<int, double> bag = [];
    private readonly HashSet<int> wonMissionIds = [];
    private readonly HashSet<int> rewardedFirstWinIds = [];
    private readonly HashSet<(int Mission, int Item, int Count)> receivedOneTimeRewards = [];
    private int experiencePerMinute;
    private double elapsedMinutesOfDay;
    private int day = 1;

    // The number of pieces of equipment that the player has found so far, by the id of the piece.
    private readonly Dictionary<int, double> foundEquipmentCounts = [];
    private readonly Dictionary<int, double> openedBoxCounts = [];
    private double finestEquipmentCount;
    private readonly List<Growth> growths = [];
    private readonly List<Growth> shipLevelGrowths = [];
    private readonly List<Growth> pilotLevelGrowths = [];
    private readonly List<Growth> pilotStarGrowths = [];
    private readonly List<Growth> slotLevelGrowths = [];
    private readonly List<Growth> equipmentGrowths = [];

    public CampaignPlayer()
    {
        bag[Gold] = Constants.BaseGold;
        foreach (var ship in ShipShowDataDictionary.GetParamList())
            AddShipGrowths(ship);
        foreach (var wingman in WingmanDictionary.GetParamList())
            AddWingmanGrowths(wingman);
        foreach (var pilot in PilotShowConfigDictionary.GetParamList())
            AddPilotGrowths(pilot);
        foreach (var slot in SlotUnockDictionary.GetParamList())
            slotLevelGrowths.Add(new(level => level == 0 ? [] : GetCostOrNull(SlotInfoDictionary.GetParam(slot.id * 10000 + level)!.consume),
                (level, sum) => Array.ForEach(SlotInfoDictionary.GetParam(slot.id * 10000 + level)!.BaseProperties, sum.Add),
                () => wonMissionIds.Contains(slot.missionID) ? Constants.PartLevelMax : 0));
        growths.AddRange(slotLevelGrowths);
        growths.Add(new(
            level => level == 0 ? [] : [MilitaryExperienceItemId, militaryDictionary.GetParam(level)!.Exp, .. militaryDictionary.GetParam(level)!.UpStarItem],
            AddMilitaryRankBonus, () => AreMilitaryRanksUnlocked ? militaryDictionary.GetParamList().Count : 0));
        equipmentGrowths.AddRange(Enumerable.Range(1, SlotCount).Select(CreateEquipmentGrowth));
        growths.AddRange(equipmentGrowths);
        BuyUpgrades();
    }

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>The highest level that ships can have in the chapter that the player has reached.</summary>
    public int MaxShipLevel { get; set; } = ChapterDictionary.GetParamList()[0].MaxLevel;

    public double Power
    {
        get
        {
            var sum = new PropertiesDic();
            sum.Add(EquipmentEnum.HP, Constants.BaseHp);
            sum.Add(EquipmentEnum.Atk, Constants.BaseAtk);
            growths.ForEach(growth => growth.AddPropertiesTo(sum));
            AddPilotGroupBonus(1, pilotStarGrowths, sum);
            AddPilotGroupBonus(2, pilotLevelGrowths, sum);
            foreach (var suit in EquipSuitDictionary.GetParamList())
                if (Array.TrueForAll(suit.suitIDArr, piece => foundEquipmentCounts.GetValueOrDefault(piece) >= 1))
                    sum.Add(suit.suitProp);
            return WearableSuitPairs.Max(suits => ComputePower(suits, sum));
        }
    }

    /// <summary>The suits that the player can wear at a time: none, or two complete suits of pieces with the rarities that the slots have reached.</summary>
    private IEnumerable<EquipSuit[]> WearableSuitPairs
    {
        get
        {
            var whole = EquipSuitDictionary.GetParamList()
                .FindAll(suit => GetSuitPieces(suit).All(piece => Math.Min(equipmentGrowths[piece.part - 1].Level, CommonRarityCount) == piece.Rare));
            return (from one in whole
                    from other in whole
                    where !GetSuitPieces(one).IntersectBy(GetSuitPieces(other).Select(static piece => piece.part), static piece => piece.part).Any()
                    select (EquipSuit[])[one, other]).Prepend([]);
        }
    }

    /// <summary>Wins the mission with all stars, receives the average rewards of the battle, the wheel and the video, and spends them.</summary>
    /// <param name="times">How many times the mission is won; its stars are rewarded only once.</param>
    public void WinMission(Mission mission, double times = 1)
    {
        experiencePerMinute = mission.addExp;
        if (wonMissionIds.Add(mission.id))
            foreach (var (item, count, _) in ParseRewardEntries(mission.missionReward))
                ReceiveItemTwice(item, count);
        foreach (var (item, count, chance) in ParseRewardEntries(mission.resources))
            ReceiveItem(item, times * count * chance / FullChance * GetAverageVictoryWheelFactor(item));
        BuyUpgrades();
    }

    /// <summary>How many times the wheel on the victory screen pays an item on average.</summary>
    public static double GetAverageVictoryWheelFactor(int item) => STRItemDictionary.GetParam(item)!.Type == STRItemType.ToName ? AverageVictoryWheelFactor : 1;

    /// <summary>Takes the rewards for time away, which depend on the highest mission.</summary>
    public void CollectRestRewards(Mission mission, int minutes)
    {
        foreach (var (item, count, _) in ParseRewardEntries(mission.idleFixedReward))
            ReceiveItem(item, count * minutes);
        foreach (var (item, _, chance) in ParseRewardEntries(mission.idleRandomReward))
            ReceiveItem(item, (double)minutes * chance / FullChance);
        if (AreMilitaryRanksUnlocked)
            ReceiveItem(MilitaryExperienceItemId, (double)mission.addExp * minutes);
        BuyUpgrades();
    }

    /// <summary>Wins the mission again for every ticket that battles have brought.</summary>
    public void SweepMission(Mission mission)
    {
        bag.Remove(SweepTicketItemId, out var tickets);
        WinMission(mission, tickets);
    }

    /// <summary>Receives what the open battles outside the campaign bring in this number of minutes.</summary>
    public void PlayChallenges(int minutes)
    {
        foreach (var first in ChallengeRewards.GetFirstWinRewards(wonMissionIds).Where(win => rewardedFirstWinIds.Add(win.id)))
            foreach (var reward in ItemDropHelper.ParseToUserItemData(first.rewardLst[0]))
                ReceiveItem(reward.ID, reward.Num);
        foreach (var (item, count) in ChallengeRewards.GetDailyItems(wonMissionIds, Power))
            ReceiveItem(item, count * minutes / MinutesInDay);
        BuyUpgrades();
    }

    /// <summary>Takes everything that the shop has for nothing, for gold or for videos. Gold that is missing on the first days is paid later.</summary>
    public void TakeFromShop(int minutes)
    {
        foreach (var (item, count) in ShopRewards.GetDailyItems(wonMissionIds))
            ReceiveItem(item, count * minutes / MinutesInDay);
        OpenFreeBoxesAndUseKeys(minutes);
        BuyUpgrades();
    }

    /// <summary>Wins seven matches a day, each with a box of the highest rank.</summary>
    public void WinMatches(int minutes)
    {
        const int WinsOfDay = 7;
        if (!wonMissionIds.Contains(HomeControl.GetUIUnlock(UIEnum.PvpMainUI)))
            return;
        var box = STRItemDictionary.GetParam(Utils_Mathf.StrToInt(PvpRankConfigDictionary.GetParamList()[^1].SupplyBox))!;
        foreach (var part in ItemEffectInterpreter.GetGiftPackData(box.ItemEffectArray))
            foreach (var (item, count) in ChallengeRewards.GetAverageContents(part.ID, part.Num))
                ReceiveItem(item, count * WinsOfDay * minutes / MinutesInDay);
    }

    /// <summary>Uses all fuel on the last voyage, whose shop has the lowest prices.</summary>
    public void Explore(int minutes)
    {
        if (!wonMissionIds.Contains(HomeControl.GetUIUnlock(UIEnum.ExploreUI)))
            return;
        foreach (var (item, count) in AverageExploreLoot.GetDailyItems(ExChapterDictionary.GetParamList()[^1]))
            ReceiveItem(item, count * minutes / MinutesInDay);
    }

    /// <summary>Spends all diamonds in the shop, first on the offers with most items for stars.</summary>
    public void ReceiveAndSpendDiamonds(int minutes)
    {
        // The diamonds that come each day from achievements, tasks and races, which this simulation leaves out.
        const double FromElsewhere = 100;
        ReceiveItem(Diamonds, FromElsewhere * minutes / MinutesInDay);
        var bestFirst = ShopRewards.GetOffersPaidInDiamonds(wonMissionIds)
            .OrderBy(static sale => sale.Price / sale.Contents.Where(static found => IsStarUpgradeItem(found.Item)).Sum(static found => found.Count));
        foreach (var (price, most, contents) in bestFirst)
        {
            var count = Math.Min(most * minutes / MinutesInDay, bag[Diamonds] / price);
            bag[Diamonds] -= count * price;
            foreach (var (item, found) in contents)
                ReceiveItem(item, found * count);
        }

        BuyUpgrades();
    }

    /// <summary>Whether the item is a plan, a piece or a badge, which pay for stars.</summary>
    public static bool IsStarUpgradeItem(int item) => item is >= FirstPlansItemId and <= LastBadgesItemId;

    /// <summary>
    /// Receives the most that all other features may bring for nothing, such as a piece of equipment of each rarity for every slot each day. Gold and
    /// lessons never run out.
    /// </summary>
    public void TakeOtherFreeRewards(int minutes)
    {
        const double Plenty = 1e9;
        var days = minutes / MinutesInDay;
        var pieces = STRItemDictionary.GetParamList().Where(static item => GetEquipment(item) is { Rare: <= CommonRarityCount });
        foreach (var alike in pieces.GroupBy(static item => GetEquipmentKey(GetEquipment(item)!)))
            foreach (var piece in alike)
                ReceiveItem(piece.id, days / alike.Count());
        foreach (var (item, count) in ShopRewards.ConvertLetterItemsToPrizes(EventRewards.GetDailyItems(wonMissionIds)))
            ReceiveItem(item, count * days);
        foreach (var once in EventRewards.OneTimeRewards.Where(once => wonMissionIds.Contains(once.Mission) && receivedOneTimeRewards.Add(once)))
            ReceiveItem(once.Item, once.Count);
        Array.ForEach([Gold, MilitaryExperienceItemId, PilotExperienceKey], item => ReceiveItem(item, Plenty));
        for (elapsedMinutesOfDay += minutes; elapsedMinutesOfDay >= MinutesInDay; elapsedMinutesOfDay -= MinutesInDay)
        {
            day++;
            var gifts = EventRewards.FirstWeekRewards.Where(one => one.Day == day).Select(static one => (one.Item, (double)one.Count));
            foreach (var (item, count) in ShopRewards.ConvertLetterItemsToPrizes(gifts))
                ReceiveItem(item, count);
            RaiseLevelsForVideos(shipLevelGrowths, AlloyItemId, Constants.ShipAdUpgradeMax);
            RaiseLevelsForVideos(slotLevelGrowths, SparePartsItemId, Constants.PartAdUpgradeMax);
        }
    }

    /// <summary>Opens the free boxes of equipment, and then other boxes with the keys that were in them.</summary>
    private void OpenFreeBoxesAndUseKeys(int minutes)
    {
        const int FreeBox = 101, KeptBox = 102;
        OpenBoxes(SupplyInfoDictionary.GetParam(FreeBox)!, 5 * minutes / MinutesInDay);
        if (bag.Remove(SupplyInfoDictionary.GetParam(KeptBox)!.KeyId, out var keys))
            OpenBoxes(SupplyInfoDictionary.GetParam(KeptBox)!, keys);
    }

    private void OpenBoxes(SupplyInfo box, double count)
    {
        if (!wonMissionIds.Contains(box.limitLevel))
            return;
        var before = openedBoxCounts.GetValueOrDefault(box.id);
        openedBoxCounts[box.id] = before + count;
        var stage = box.Extention.Select(static id => SupplyInfoExDictionary.GetParam(id)!)
            .Last(stage => stage.TimeLimit <= before || wonMissionIds.Contains(stage.MissionLimit));
        var finds = ChallengeRewards.GetAveragePoolItems(stage.DropPool).ToList();
        // After LuckyValue boxes without one of the finest pieces, the player is sure to get one.
        var chance = finds.Where(static find => IsFinestEquipment(find.Item)).Sum(static find => find.Count);
        var luck = chance / (1 - Math.Pow(1 - chance, stage.LuckyValue)) - chance;
        var rewards = box.exRewardPools.Chunk(2)
            .Where(pair => pair[0] > before && pair[0] <= before + count)
            .SelectMany(static pair => ChallengeRewards.GetAveragePoolItems(pair[1]));
        // With a video, each box brings more.
        var draws = count * (1 + box.adReward);
        var luckyFinds = ChallengeRewards.GetAveragePoolItems(stage.LuckyPool).Select(find => (find.Item, Count: find.Count * luck));
        var drawn = finds.Concat(luckyFinds).Select(find => (find.Item, find.Count * draws));
        foreach (var (item, found) in drawn.Concat(rewards))
        {
            ReceiveItem(item, found);
            if (IsFinestEquipment(item))
                finestEquipmentCount += found;
        }
    }

    private static bool IsFinestEquipment(int item) => GetEquipment(STRItemDictionary.GetParam(item)!) is { Rare: FinestRarity };

    /// <summary>Watches videos to get levels free of charge, beginning with the level that costs most of an item.</summary>
    private static void RaiseLevelsForVideos(List<Growth> levels, int item, int times)
    {
        for (var i = 0; i < times; i++)
            if (levels.MaxBy(level => level.GetNextCost(item)) is { } dearest && dearest.GetNextCost(item) > 0)
                dearest.RaiseLevel();
    }

    private bool AreMilitaryRanksUnlocked => wonMissionIds.Contains(JumpUICheckDictionary.GetParam(39)!.LevelLimit);

    private static IEnumerable<(int Item, int Count, int Chance)> ParseRewardEntries(string list)
        => list.Split(';').Select(entry => entry.Split('-').Select(int.Parse).ToArray()).Select(entry => (entry[0], entry[1], entry.ElementAtOrDefault(2)));

    /// <summary>Returns the price of the next level, or null if there is no higher level. In the table, such a price is empty.</summary>
    private static int[]? GetCostOrNull(int[] cost) => cost.Length > 0 ? cost : null;

    /// <summary>Returns the item that gives the player the whole ship, wingman or pilot, and not only pieces.</summary>
    private static int[] GetUnlockCost(STRItemType type, int id)
        => [STRItemDictionary.GetParamList().Find(item => item.Type == type && item.ItemEffectArray[0].values[0] == $"{id}")!.id, 1];

    private static void AddUnlockedEffects(EquipmentProperties[] effects, int[] unlock, int level, PropertiesDic sum)
    {
        foreach (var (effect, _) in effects.Zip(unlock).Where(entry => entry.Second <= level))
            sum.Add(effect);
    }

    /// <summary>Adds the bonus for the sum of all pilots' stars or levels.</summary>
    private static void AddPilotGroupBonus(int track, List<Growth> growths, PropertiesDic sum)
    {
        var total = growths.Sum(static growth => growth.Level);
        sum.Add(EquipmentProperties.ParseList(PilotGroupRankDictionary.GetParamList().Last(rank => rank.Type == track && rank.Num <= total).Attribute));
    }

    private static void AddMilitaryRankBonus(int level, PropertiesDic sum)
    {
        var rank = militaryDictionary.GetParam(level)!;
        sum.Add(EquipmentEnum.HP, rank.AddHP);
        sum.Add(EquipmentEnum.Atk, rank.AddATK);
        sum.Add(EquipmentEnum.WingmanAttackPlus, rank.WingmanATK);
        sum.Add(EquipmentEnum.AtkPer, rank.AddAtkPer);
        sum.Add(EquipmentEnum.HPPer, rank.AddHPPer);
    }

    private void ReceiveItem(int item, double count)
    {
        if (Array.Find(ExperienceLogItems, log => log.Item == item) is { Minutes: > 0 } log)
            (item, count) = (MilitaryExperienceItemId, count * log.Minutes * experiencePerMinute);
        if (item is >= FirstLessonsItemId and <= LastLessonsItemId)
            (item, count) = (PilotExperienceKey, count * int.Parse(STRItemDictionary.GetParam(item)!.ItemEffectArray[0].values[0]));
        else if (item > 0 && GetEquipment(STRItemDictionary.GetParam(item)!) is { } piece)
        {
            foundEquipmentCounts[piece.id] = foundEquipmentCounts.GetValueOrDefault(piece.id) + count;
            item = GetEquipmentKey(piece);
        }

        bag[item] = bag.GetValueOrDefault(item) + count;
    }

    /// <summary>Gives the player an item twice. The second time, the player already owns the ship, wingman or pilot, so it comes as pieces.</summary>
    private void ReceiveItemTwice(int item, int count)
    {
        ReceiveItem(item, count);
        var row = STRItemDictionary.GetParam(item)!;
        var id = row.ItemEffectArray is [var effect, ..] ? effect.GetInt(0) : 0;
        var pieces = row.Type switch
        {
            STRItemType.PlayerShip => PlayerShipDictionary.GetParam(id)!.pieceChange,
            STRItemType.WingMan => WingmanDictionary.GetParam(id)!.ExtraId,
            STRItemType.PilotPlayer => PilotStarConfigDictionary.GetParam(id + 100)!.PieceChange,
            _ => [item, count],
        };
        ReceiveItem(pieces[0], pieces[1]);
    }

    private void BuyUpgrades()
    {
        // Each round buys only one upgrade: of those that the player can pay for, the one with the lowest level.
        while (growths.OrderBy(growth => growth.Level).Any(growth => growth.TryBuyLevel(bag))) { }
    }

    private void AddShipGrowths(ShipShowData ship)
    {
        const int FirstShip = 50002;
        var levels = new Growth(
            level =>
            {
                if (level > 0)
                    return ShipUpLevelConfigDictionary.GetParam(ship.Rare * 10000 + level)!.consume;
                return ship.id == FirstShip ? [] : GetUnlockCost(STRItemType.PlayerShip, ship.id + 100);
            },
            (level, sum) =>
            {
                var row = ShipUpLevelConfigDictionary.GetParam(ship.Rare * 10000 + level)!;
                sum.Add(EquipmentEnum.HP, row.addHP);
                sum.Add(EquipmentEnum.Atk, row.addAttack);
                AddUnlockedEffects(ship.LevelEffects, ship.Unlock, level, sum);
            },
            () => MaxShipLevel);
        shipLevelGrowths.Add(levels);
        growths.Add(levels);
        var stars = new Growth(
            star => star == 0 ? [] : GetCostOrNull(PlayerShipDictionary.GetParam(ship.id + 100 * star)!.UpStarConsume),
            (star, sum) =>
            {
                var row = PlayerShipDictionary.GetParam(ship.id + 100 * star)!;
                sum.Add(EquipmentEnum.HP, row.HP);
                sum.Add(EquipmentEnum.Atk, row.Attack);
                sum.Add(EquipmentEnum.Cure, row.Cure);
                sum.Add(EquipmentEnum.DefensePer, row.DefensePer);
                sum.Add(EquipmentEnum.DodgePer, row.DodgePer);
                sum.Add(EquipmentEnum.CritPer, row.CritPer);
                sum.Add(EquipmentEnum.CritPlus, row.CritPlus);
                sum.Add(EquipmentEnum.AtkAddPlus, row.AtkAddPlus);
            },
            () => levels.Level > 0 ? MaxShipStars : 0);
        growths.Add(stars);
        AddRankUpgrades(rank => PlayerRankUpDictionary.GetParam(ship.id + 100 * rank)!, () => stars.Level == MaxShipStars);
    }

    private void AddWingmanGrowths(Wingman wingman)
    {
        Growth stars = null!;
        var levels = new Growth(
            level => level == 0 ? GetUnlockCost(STRItemType.WingMan, wingman.id) : WingmanPropertiesDictionary.GetParam(wingman.id * 10000 + level)!.Consume,
            (level, sum) =>
            {
                var row = WingmanPropertiesDictionary.GetParam(wingman.id * 10000 + level)!;
                sum.Add(EquipmentEnum.HP, row.HP);
                sum.Add(EquipmentEnum.Atk, row.ATK);
                AddUnlockedEffects(wingman.LevelEffects, wingman.Unlock, level, sum);
            },
            () => stars.Level == 0 ? 1 : WingmanStarProDictionary.GetParam(wingman.id * 10000 + stars.Level)!.LevelMax);
        stars = new(
            star => star == 0 ? [] : GetCostOrNull(WingmanStarProDictionary.GetParam(wingman.id * 10000 + star)!.Consume),
            (star, sum) =>
            {
                var row = WingmanStarProDictionary.GetParam(wingman.id * 10000 + star)!;
                sum.Add(EquipmentEnum.HP, row.AddHP);
                sum.Add(EquipmentEnum.Atk, row.AddATK);
                sum.Add(EquipmentEnum.HPPer, row.HPPer);
                sum.Add(EquipmentEnum.AtkPer, row.AtkPer);
                sum.Add(EquipmentEnum.CurePer, row.CurePer);
                sum.Add(EquipmentEnum.DefensePer, row.DefensePer);
                sum.Add(EquipmentEnum.CritPlus, row.CritPlus);
                sum.Add(EquipmentEnum.WingmanAttackPlus, row.WingmanAttackPlus);
            },
            () => levels.Level > 0 ? wingman.StarMax : 0);
        growths.AddRange([levels, stars]);
        AddRankUpgrades(rank => WingmanRankUpDictionary.GetParam(wingman.id * 10000 + rank)!, () => stars.Level == wingman.StarMax);
    }

    /// <summary>
    /// Adds the upgrades of a ship's or wingman's ranks, which open with the last star: for each rank its slots one after another, and then the step to
    /// the next rank.
    /// </summary>
    private void AddRankUpgrades(Func<int, RankUp> rowOf, Func<bool> hasAllStars)
    {
        var steps = new List<(int[] Cost, EquipmentProperties Gain)>();
        for (var rank = 0; rank == 0 || steps[^1].Cost.Length > 0; rank++)
        {
            var row = rowOf(rank);
            steps.AddRange(EquipmentProperties.ParseList(row.SlotProp).Select(slot => (row.ChargeConsume, slot)));
            steps.Add((row.RankUpConsume, default));
        }

        growths.Add(new(
            step => GetCostOrNull(steps[step].Cost),
            (count, sum) => steps[..count].ForEach(step => sum.Add(step.Gain)),
            () => hasAllStars() ? steps.Count : 0));
    }

    private void AddPilotGrowths(PilotShowConfig pilot)
    {
        Growth stars = null!;
        var levels = new Growth(
            level => level == 0
                ? GetUnlockCost(STRItemType.PilotPlayer, pilot.id)
                : [PilotExperienceKey, PilotLevelConfigDictionary.GetParam(pilot.LevelType * 10000 + level)!.Exp],
            (level, sum) =>
            {
                var row = PilotLevelConfigDictionary.GetParam(pilot.LevelType * 10000 + level)!;
                sum.Add(EquipmentEnum.HP, row.Hp);
                sum.Add(EquipmentEnum.Atk, row.Attack);
            },
            () => stars.Level == 0 ? 1 : PilotStarConfigDictionary.GetParam(pilot.id + 100 * stars.Level)!.MaxLevel);
        stars = new(
            star => star == 0 ? [] : GetCostOrNull(PilotStarConfigDictionary.GetParam(pilot.id + 100 * star)!.Consume),
            (star, sum) => sum.Add(EquipmentProperties.ParseList(PilotStarConfigDictionary.GetParam(pilot.id + 100 * star)!.Attribute)),
            () => levels.Level > 0 ? 15 : 0);
        growths.AddRange([levels, stars]);
        pilotLevelGrowths.Add(levels);
        pilotStarGrowths.Add(stars);
    }

    /// <summary>
    /// Returns the upgrades of a slot's equipment: first a piece of each rarity in turn, and then the levels of the last piece, which cost more pieces
    /// of its kind.
    /// </summary>
    private Growth CreateEquipmentGrowth(int part)
    {
        var pieces = Enumerable.Range(1, CommonRarityCount)
            .Select(rarity => EquipmentDictionary.GetParamList().Find(piece => (piece.part, piece.Rare) == (part, rarity))!).ToList();
        var best = pieces[^1];
        var finest = EquipmentDictionary.GetParamList().Find(piece => (piece.part, piece.Rare) == (part, FinestRarity))!;
        return new(
            level => level < CommonRarityCount ? [GetEquipmentKey(pieces[level]), 1]
                : [GetEquipmentKey(best), CountPiecesForLevel(best, level - CommonRarityCount + 1)],
            (level, sum) =>
            {
                // The player gets one of the finest pieces for each slot before any slot gets a second one.
                var piece = finestEquipmentCount >= part ? finest : pieces[Math.Min(level, CommonRarityCount) - 1];
                var row = level > CommonRarityCount ? EquipmentUpInfo.FindByRarityAndLevel(piece.Rare, level - CommonRarityCount) : null;
                sum.Add(piece.BaseProperties, row);
            },
            () => CommonRarityCount + best.Level);
    }

    /// <summary>How many pieces of the same kind it takes to raise the piece from the level before to this one.</summary>
    private static int CountPiecesForLevel(Equipment piece, int level)
        => (int)Math.Ceiling((double)EquipmentUpInfo.FindByRarityAndLevel(piece.Rare, level)!.Exp / piece.Expgain);

    /// <summary>The key of a piece in the bag. Pieces of the same rarity for the same slot count as one kind, because they are equally good.</summary>
    private static int GetEquipmentKey(Equipment piece) => -100 * piece.Rare - piece.part;

    private static Equipment? GetEquipment(STRItem item)
        => item.Type == STRItemType.ChangeToEquipment ? EquipmentDictionary.GetParam(item.ItemEffectArray[0].GetInt(0)) : null;

    private static IEnumerable<Equipment> GetSuitPieces(EquipSuit suit) => suit.suitIDArr.Select(static piece => EquipmentDictionary.GetParam(piece)!);

    private static double ComputePower(EquipSuit[] suits, PropertiesDic beside)
    {
        var sum = new PropertiesDic();
        sum.Plus(beside);
        foreach (var bonus in suits.Select(static suit => SuitPropDictionary.GetParam(suit.id)!))
        {
            sum.Add(bonus.propEffect2);
            sum.Add(bonus.propEffect4);
        }

        return PropertiesDic.GetTotalRank(sum);
    }
}
