using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ItemSourceTests : IDisposable
{
    private const int Merit = 1007, Cores = 2002, Seals = 2004, Letters = 3004;
    private const int LamplighterPlans = 5001, KestrelPlans = 5002, BobbinPieces = 5101;
    private const int PilotCall = 3004;
    private const int FirstPoolOfVoyages = 501;

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    private static DailyDataControl Today => DailyDataControl.I;

    private static PlayDataControl Progress => PlayDataControl.I;

    private static List<Mission> Missions => MissionDictionary.GetParamList().FindAll(static mission => mission.M == 1);

    [Fact]
    public void EveryListedSourceReallyOffersItsItem()
    {
        var stock = JumpUICheckDictionary.GetParamList()
            .Where(static way => way.Name.Length > 0)
            .ToDictionary(static way => way.id, static way => StockOf(way.EnumCount).ToHashSet());
        Assert.Empty(from item in STRItemDictionary.GetParamList()
                     from way in item.GetWays
                     where !stock[way].Contains(item.id)
                     select $"{item.Name}: {JumpUICheckDictionary.GetParam(way)!.CName}");
    }

    [Fact]
    public void ASourceIsEmptyAfterItsOneTimeRewardsAreTaken()
    {
        // Only hard missions have these plans, and a new player can't choose those yet.
        Expect(SourceState.Empty, UIEnum.PassRewards, LamplighterPlans);
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(1010)!);
        Expect(SourceState.Open, UIEnum.PassRewards, LamplighterPlans);

        Missions.ForEach(static mission => CareerSimulator.WinMission(mission, stars: 3));
        Expect(SourceState.Waiting, UIEnum.PassRewards, Seals);
        Missions.ForEach(static mission => PlayDataManager.Instance.GetMissionFinishReward(mission.id));
        Expect(SourceState.Empty, UIEnum.PassRewards, Seals);

        Expect(SourceState.Open, UIEnum.NewInfinityUI, Cores);
        NewInfinityControl.I.SetNIMaxLevel(NewInfinityConfigDictionary.GetParamList().Count);
        Expect(SourceState.Empty, UIEnum.NewInfinityUI, Cores);

        Expect(SourceState.Open, UIEnum.BossMainUI, LamplighterPlans);
        BossFirstKillDictionary.GetParamList().ForEach(static win => Progress.SetData(StrConst.BossFirstKillReward + win.id, 1));
        Expect(SourceState.Empty, UIEnum.BossMainUI, LamplighterPlans);
        Expect(SourceState.Open, UIEnum.BossMainUI, Cores);
    }

    [Fact]
    public void TheShopIsASourceOnlyForTodaysGoods()
    {
        var goods = DailyGoodsDictionary.GetParamList().Find(static goods => goods.sTRItemID == KestrelPlans)!;
        goods.goodsState = 1;
        Progress.SetDailyGoodsList([.. Enumerable.Repeat(goods, 6)]);
        Today.SetHasReset(true);
        Expect(SourceState.Open, UIEnum.ShopUI, KestrelPlans);
        Expect(SourceState.Empty, UIEnum.ShopUI, LamplighterPlans);
        Progress.SetGoodsStateById(goods.id, 0);
        Expect(SourceState.Empty, UIEnum.ShopUI, KestrelPlans);
        Expect(SourceState.Open, UIEnum.ShopUI, Gold);
    }

    [Fact]
    public void TheHonourShopIsMarkedWhileItLacksTheItem()
    {
        foreach (var state in (SourceState[])[SourceState.Open, SourceState.NotOfferedNow])
        {
            while (SellsLetters() != (state == SourceState.Open))
                ExploreSystemControl.Instance.RandomShopItem(ExploreSystemControl.ShopSlotCount);
            Expect(state, UIEnum.CarryStore, Letters);
        }
    }

    [Theory]
    [InlineData(UIEnum.ResourceChallengeUI, Merit, StrConst.DailyRSChallengeCount + "23", 3)]
    [InlineData(UIEnum.PvpMainUI, BobbinPieces, StrConst.PvpDailyGetRewardCount, PvpMatchControl.BoxesOfDay)]
    [InlineData(UIEnum.LuckyDrawUI, Letters, StrConst.LuckyDraw_DailyCostCount, 3)]
    [InlineData(UIEnum.DiamondShopUI, Diamonds, StrConst.FreeDiamondLastNum, 0)]
    [InlineData(UIEnum.EnergyObtainUI, Energy, StrConst.DailyEnergyObtainCount, 0)]
    [InlineData(UIEnum.FuelObtain, Fuel, StrConst.DailyFuelObtainCount, 0)]
    public void AnExhaustedDailySourceReopensTheNextDay(UIEnum place, int item, string counter, int last)
    {
        Expect(SourceState.Open, place, item);
        Today.SetData(counter, last);
        Expect(SourceState.UsedUpToday, place, item);
        player.Return(TimeSpan.FromDays(1));
        Expect(SourceState.Open, place, item);
    }

    private static bool SellsLetters()
        => ExploreSystemControl.Instance.GetExploreShopID(ExploreSystemControl.ShopSlotCount)
            .Exists(static id => ExploreShopDictionary.GetParam(id)!.sTRItemID == Letters);

    private static void Expect(SourceState state, UIEnum place, int item) => Assert.Equal((place, item, state), (place, item, ItemSources.Ask(place, item)));

    // The items that each place has according to the tables; for boxes and calls, according to the lists that players can read.
    private static IEnumerable<int> StockOf(UIEnum place) => place switch
    {
        UIEnum.SelectMissionUI => In(Missions.Select(static mission => mission.resources)),
        UIEnum.PassRewards => In(Missions.Select(static mission => mission.missionReward)),
        UIEnum.HangupUI => In(Missions.Select(static mission => $"{mission.idleFixedReward};{mission.idleRandomReward}")),
        UIEnum.BossMainUI => In(BossInfoDictionary.GetParamList()
            .SelectMany(static boss => boss.RewardPreview)
            .Concat(BossFirstKillDictionary.GetParamList().Select(static win => win.rewardLst[0]))),
        UIEnum.ResourceChallengeUI => In(ResourceChallengeDictionary.GetParamList().Select(static run => run.Rewards)),
        UIEnum.NewInfinityUI => NewInfinityConfigDictionary.GetParamList()
            .SelectMany(static level => level.Rewards.Chunk(2))
            .Select(static reward => reward[0]),
        UIEnum.PvpMainUI => In(In(PvpRankConfigDictionary.GetParamList().Select(static rank => rank.SupplyBox)).Select(TellBox)),
        UIEnum.SupplyBoxUI => In(new[] { SupplyType.Free, SupplyType.Advanced, SupplyType.Ultimate }.Select(static box => TellBox((int)box))),
        UIEnum.PilotDrawUI => In([TellBox(PilotCall)]),
        UIEnum.EquipmentBoxUI => SupplyInfoDictionary.GetParamList()
            .SelectMany(static box => box.exRewardPools.Chunk(2))
            .SelectMany(static reward => Pool(pool => pool == reward[1])),
        UIEnum.CallOfShipMainUI => CallOfShipMissionDictionary.GetParamList().SelectMany(static mission => mission.Rewards.Chunk(2))
            .Concat(CallOfShipActDictionary.GetParamList().SelectMany(static call => call.RewardReview.Chunk(2))).Select(static reward => reward[0]),
        UIEnum.LuckyDrawUI => FortunewheelDictionary.GetParamList().Select(static field => field.RId),
        UIEnum.ShopUI => DailyGoodsDictionary.GetParamList().Select(static goods => goods.sTRItemID),
        UIEnum.CarryStore => ExploreShopDictionary.GetParamList().Select(static goods => goods.sTRItemID),
        UIEnum.ExploreUI => Pool(static pool => pool >= FirstPoolOfVoyages),
        UIEnum.DiamondShopUI => [Diamonds],
        UIEnum.EnergyObtainUI => [Energy],
        UIEnum.FuelObtain => [Fuel],
        _ => [],
    };

    private static IEnumerable<int> In(IEnumerable<string> rewards)
        => rewards.SelectMany(ItemDropHelper.ParseToUserItemDataWithoutSame).Select(static reward => reward.ID);

    private static IEnumerable<int> Pool(Func<int, bool> isMeant)
        => DropPoolDictionary.GetParamList().Where(row => isMeant(row.poolid)).Select(static row => row.itemid);

    private static string TellBox(int id) => BoxRuleDictionary.GetParam(id) is { } box ? $"{box.NormalReward};{box.RareReward}" : "";
}
