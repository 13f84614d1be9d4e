/*
 * Checks the places where the game tells players to look for an item, both against the game's
 * tables and against the player's progress. One test compares every source listed for an item with
 * the goods that GetOfferedItemIds collects from the tables. The others change the player's state
 * step by step and ask ItemSources.GetState, through AssertSourceState, whether a place is
 * available, claimable, used up for today, empty or without the item just now. They work on the
 * saved data of one PlayerRun, so the order of steps within a test matters.
 */
using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ItemSourceTests : IDisposable
{
    private const int MeritItemId = 1007, CoresItemId = 2002, SealsItemId = 2004, LettersItemId = 3004;
    private const int LamplighterPlansItemId = 5001, KestrelPlansItemId = 5002, BobbinPiecesItemId = 5101;
    /// <summary>
    /// This is a key of the box rules, not of the items; that it equals LettersItemId has no
    /// meaning.
    /// </summary>
    private const int PilotDrawBoxRuleId = 3004;
    /// <summary>
    /// GetOfferedItemIds counts the drop pools from this number upwards as the goods of ExploreUI.
    /// </summary>
    private const int FirstVoyagePoolId = 501;

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// A property may share the name of its type in C#. The compiler picks the type or the property
    /// by the member that follows, so the tests can write DailyDataControl.SetData without naming
    /// the instance.
    /// </summary>
    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static List<Mission> Missions => MissionDictionary.GetParamList().FindAll(static mission => mission.M == 1);

    [Fact]
    public void EveryListedSourceReallyOffersItsItem()
    {
        // The key is the ID of the way, as items name it, and the value is the set of items found
        // at its place. Ways without a name are left out, so an item that lists one makes the
        // lookup below throw instead of passing unnoticed.
        var stock = JumpUICheckDictionary.GetParamList()
            .Where(static way => way.Name.Length > 0)
            .ToDictionary(static way => way.id, static way => GetOfferedItemIds(way.EnumCount).ToHashSet());
        // The query yields a line for each wrong entry, so a failure names the item and the place.
        Assert.Empty(from item in STRItemDictionary.GetParamList()
                     from way in item.GetWays
                     where !stock[way].Contains(item.id)
                     select $"{item.Name}: {JumpUICheckDictionary.GetParam(way)!.CName}");
    }

    [Fact]
    public void ASourceIsEmptyAfterItsOneTimeRewardsAreTaken()
    {
        // Only hard missions have these plans, and a new player can't choose those yet.
        AssertSourceState(SourceState.Empty, UIEnum.PassRewards, LamplighterPlansItemId);
        // Passing mission 1010 is enough to turn the hard missions' plans from Empty to Available.
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(1010)!);
        AssertSourceState(SourceState.Available, UIEnum.PassRewards, LamplighterPlansItemId);

        // Winning with three stars earns the rewards but doesn't collect them, hence Claimable.
        // Only after GetMissionFinishReward has run for each of these missions is the source
        // Empty.
        Missions.ForEach(static mission => CareerSimulator.WinMission(mission, stars: 3));
        AssertSourceState(SourceState.Claimable, UIEnum.PassRewards, SealsItemId);
        Missions.ForEach(static mission => PlayDataManager.Instance.GetMissionFinishReward(mission.id));
        AssertSourceState(SourceState.Empty, UIEnum.PassRewards, SealsItemId);

        AssertSourceState(SourceState.Available, UIEnum.NewInfinityUI, CoresItemId);
        // The highest level is set to the number of configured levels, so none is left to bring a
        // reward.
        NewInfinityControl.I.SetNIMaxLevel(NewInfinityConfigDictionary.GetParamList().Count);
        AssertSourceState(SourceState.Empty, UIEnum.NewInfinityUI, CoresItemId);

        AssertSourceState(SourceState.Available, UIEnum.BossMainUI, LamplighterPlansItemId);
        // Marking the first wins as rewarded takes away the plans, which come from those wins
        // only. The cores stay available, because the bosses offer them beyond the first win.
        BossFirstKillDictionary.GetParamList().ForEach(static win => PlayDataControl.SetData(StrConst.BossFirstKillReward + win.id, 1));
        AssertSourceState(SourceState.Empty, UIEnum.BossMainUI, LamplighterPlansItemId);
        AssertSourceState(SourceState.Available, UIEnum.BossMainUI, CoresItemId);
    }

    [Fact]
    public void TheShopIsASourceOnlyForTodaysGoods()
    {
        var goods = DailyGoodsDictionary.GetParamList().Find(static goods => goods.sTRItemID == KestrelPlansItemId)!;
        goods.goodsState = 1;
        // Six entries of the same row fill the list, so the other plans are certain to be missing
        // from today's goods.
        PlayDataControl.SetDailyGoodsList([.. Enumerable.Repeat(goods, 6)]);
        DailyDataControl.SetHasReset(true);
        AssertSourceState(SourceState.Available, UIEnum.ShopUI, KestrelPlansItemId);
        AssertSourceState(SourceState.Empty, UIEnum.ShopUI, LamplighterPlansItemId);
        // State 1 means that the goods can be bought and state 0 that they can't. Gold stays
        // available although it isn't in the list at all.
        PlayDataControl.SetGoodsStateById(goods.id, 0);
        AssertSourceState(SourceState.Empty, UIEnum.ShopUI, KestrelPlansItemId);
        AssertSourceState(SourceState.Available, UIEnum.ShopUI, Gold);
    }

    [Fact]
    public void TheHonourShopIsMarkedWhileItLacksTheItem()
    {
        foreach (var state in (SourceState[])[SourceState.Available, SourceState.NotOfferedNow])
        {
            // Draws new goods until the shop has the item in the first round, and until it lacks
            // it in the second. The loop ends by chance, so the item must be possible but not
            // certain in a draw.
            while (IsLetterItemOnSale() != (state == SourceState.Available))
                ExploreSystemControl.Instance.RandomShopItem(ExploreSystemControl.ShopSlotCount);
            AssertSourceState(state, UIEnum.CarryStore, LettersItemId);
        }
    }

    /// <summary>
    /// The last argument is the counter's value on an exhausted day. Some counters rise to a limit,
    /// such as 3 draws, and others fall to 0, such as the fuel still to be had.
    /// </summary>
    [Theory]
    [InlineData(UIEnum.ResourceChallengeUI, MeritItemId, StrConst.DailyRSChallengeCount + "23", 3)]
    [InlineData(UIEnum.PvpMainUI, BobbinPiecesItemId, StrConst.PvpDailyGetRewardCount, PvpMatchControl.BoxesPerDay)]
    [InlineData(UIEnum.LuckyDrawUI, LettersItemId, StrConst.LuckyDraw_DailyCostCount, 3)]
    [InlineData(UIEnum.DiamondShopUI, Diamonds, StrConst.FreeDiamondLastNum, 0)]
    [InlineData(UIEnum.EnergyObtainUI, Energy, StrConst.DailyEnergyObtainCount, 0)]
    [InlineData(UIEnum.FuelObtain, Fuel, StrConst.DailyFuelObtainCount, 0)]
    public void AnExhaustedDailySourceReopensTheNextDay(UIEnum place, int item, string counter, int last)
    {
        // The source has to be open first, or the next state wouldn't prove that the counter
        // closed it.
        AssertSourceState(SourceState.Available, place, item);
        DailyDataControl.SetData(counter, last);
        AssertSourceState(SourceState.UsedUpToday, place, item);
        player.CloseAndRestart(TimeSpan.FromDays(1));
        AssertSourceState(SourceState.Available, place, item);
    }

    private static bool IsLetterItemOnSale()
        => ExploreSystemControl.Instance.GetExploreShopID(ExploreSystemControl.ShopSlotCount)
            .Exists(static id => ExploreShopDictionary.GetParam(id)!.sTRItemID == LettersItemId);

    /// <summary>
    /// Place and item are on both sides of the comparison only to appear in the failure message.
    /// </summary>
    private static void AssertSourceState(SourceState state, UIEnum place, int item)
        => Assert.Equal((place, item, state), (place, item, ItemSources.GetState(place, item)));

    // The items that each place has according to the tables; for boxes and calls, according to the lists that players can read.
    private static IEnumerable<int> GetOfferedItemIds(UIEnum place) => place switch
    {
        UIEnum.SelectMissionUI => ParseItemIds(Missions.Select(static mission => mission.resources)),
        UIEnum.PassRewards => ParseItemIds(Missions.Select(static mission => mission.missionReward)),
        UIEnum.HangupUI => ParseItemIds(Missions.Select(static mission => $"{mission.idleFixedReward};{mission.idleRandomReward}")),
        UIEnum.BossMainUI => ParseItemIds(BossInfoDictionary.GetParamList()
            .SelectMany(static boss => boss.RewardPreview)
            .Concat(BossFirstKillDictionary.GetParamList().Select(static win => win.rewardLst[0]))),
        UIEnum.ResourceChallengeUI => ParseItemIds(ResourceChallengeDictionary.GetParamList().Select(static run => run.Rewards)),
        UIEnum.NewInfinityUI => NewInfinityConfigDictionary.GetParamList()
            .SelectMany(static level => level.Rewards.Chunk(2))
            .Select(static reward => reward[0]),
        UIEnum.PvpMainUI => ParseItemIds(ParseItemIds(PvpRankConfigDictionary.GetParamList().Select(static rank => rank.SupplyBox)).Select(GetBoxRewards)),
        UIEnum.SupplyBoxUI => ParseItemIds(new[] { SupplyType.Free, SupplyType.Advanced, SupplyType.Ultimate }.Select(static box => GetBoxRewards((int)box))),
        UIEnum.PilotDrawUI => ParseItemIds([GetBoxRewards(PilotDrawBoxRuleId)]),
        UIEnum.EquipmentBoxUI => SupplyInfoDictionary.GetParamList()
            .SelectMany(static box => box.exRewardPools.Chunk(2))
            .SelectMany(static reward => GetPoolItemIds(pool => pool == reward[1])),
        UIEnum.CallOfShipMainUI => CallOfShipMissionDictionary.GetParamList().SelectMany(static mission => mission.Rewards.Chunk(2))
            .Concat(CallOfShipActDictionary.GetParamList().SelectMany(static call => call.RewardReview.Chunk(2))).Select(static reward => reward[0]),
        UIEnum.LuckyDrawUI => FortunewheelDictionary.GetParamList().Select(static field => field.RId),
        UIEnum.ShopUI => DailyGoodsDictionary.GetParamList().Select(static goods => goods.sTRItemID),
        UIEnum.CarryStore => ExploreShopDictionary.GetParamList().Select(static goods => goods.sTRItemID),
        UIEnum.ExploreUI => GetPoolItemIds(static pool => pool >= FirstVoyagePoolId),
        UIEnum.DiamondShopUI => [Diamonds],
        UIEnum.EnergyObtainUI => [Energy],
        UIEnum.FuelObtain => [Fuel],
        _ => [],
    };

    /// <summary>
    /// Repeated IDs stay in the result; the caller puts them into a set. For PvpMainUI it runs
    /// twice, first to read box IDs from the ranks and then to read the items in those boxes.
    /// </summary>
    private static IEnumerable<int> ParseItemIds(IEnumerable<string> rewards)
        => rewards.SelectMany(ItemDropHelper.ParseToUserItemDataWithoutSame).Select(static reward => reward.ID);

    private static IEnumerable<int> GetPoolItemIds(Func<int, bool> isMeant)
        => DropPoolDictionary.GetParamList().Where(row => isMeant(row.poolid)).Select(static row => row.itemid);

    /// <summary>
    /// The semicolon joins both lists into one text in the reward format, so ParseItemIds can read
    /// them together.
    /// </summary>
    private static string GetBoxRewards(int id) => BoxRuleDictionary.GetParam(id) is { } box ? $"{box.NormalReward};{box.RareReward}" : "";
}
