using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class GrowthTests : IDisposable
{
    private const int MissionsOfDay = 3;
    private const int EightHours = 480;

    private readonly GameRun run = GameRun.WithContent();

    public GrowthTests()
    {
        run.Configure();
        ConfigMgr.Instance.Initialize();
        Load<ChapterDictionary, Chapter>();
        Load<MissionDictionary, Mission>();
        Load<JumpUICheckDictionary, JumpUICheck>();
        Load<STRItemDictionary, STRItem>();
        Load<ShipShowDataDictionary, ShipShowData>();
        Load<ShipUpLevelConfigDictionary, ShipUpLevelConfig>();
        Load<PlayerShipDictionary, PlayerShip>();
        Load<PlayerRankUpDictionary, PlayerRankUp>();
        Load<WingmanDictionary, Wingman>();
        Load<WingmanPropertiesDictionary, WingmanProperties>();
        Load<WingmanStarProDictionary, WingmanStarPro>();
        Load<WingmanRankUpDictionary, WingmanRankUp>();
        Load<PilotShowConfigDictionary, PilotShowConfig>();
        Load<PilotLevelConfigDictionary, PilotLevelConfig>();
        Load<PilotStarConfigDictionary, PilotStarConfig>();
        Load<PilotGroupRankDictionary, PilotGroupRank>();
        Load<SlotInfoDictionary, SlotInfo>();
        Load<SlotUnockDictionary, SlotUnock>();
        Load<militaryDictionary, military>();
        Load<EquipmentDictionary, Equipment>();
        Load<EquipmentUpInfoDictionary, EquipmentUpInfo>();
        Load<EquipSuitDictionary, EquipSuit>();
        Load<SuitPropDictionary, SuitProp>();
        Load<ResourceChallengeDictionary, ResourceChallenge>();
        Load<BossInfoDictionary, BossInfo>();
        Load<BossFirstKillDictionary, BossFirstKill>();
        Load<InfinityStageDictionary, InfinityStage>();
        Load<InfinityWaveDictionary, InfinityWave>();
        Load<DropPoolDictionary, DropPool>();
        Load<DailyGoodsDictionary, DailyGoods>();
        Load<SupplyInfoDictionary, SupplyInfo>();
        Load<SupplyInfoExDictionary, SupplyInfoEx>();
        Load<UniversalDrawConfigDictionary, UniversalDrawConfig>();
        Load<FortunewheelDictionary, Fortunewheel>();
        Load<FortuneWheelTopDictionary, FortuneWheelTop>();
        Load<DailyPackDictionary, DailyPack>();
        Load<PackStepRwdDictionary, PackStepRwd>();
        Load<LTRewardDetailDictionary, LTRewardDetail>();
        Load<PiecePackConfigDictionary, PiecePackConfig>();
        Load<PilotShopConfigDictionary, PilotShopConfig>();
        Load<PvpRankConfigDictionary, PvpRankConfig>();
        Load<ExChapterDictionary, ExChapter>();
        Load<ExEventDictionary, ExEvent>();
        Load<EventOptionDictionary, EventOption>();
        Load<ExploreCDRewardDictionary, ExploreCDReward>();
        Load<ExploreBoxDictionary, ExploreBox>();
        Load<ExploreShopDictionary, ExploreShop>();
        Load<LoginRewardDictionary, LoginReward>();
        Load<SevenSignScoreDictionary, SevenSignScore>();
        Load<ActivityWheelDictionary, ActivityWheel>();
        Load<GameHistoryDictionary, GameHistory>();
        Load<MedalRewardDictionary, MedalReward>();
        Load<PassFundDictionary, PassFund>();
        Load<CallOfShipMissionDictionary, CallOfShipMission>();
        Load<CallOfShipActShopDictionary, CallOfShipActShop>();
        Load<UpstarActMissionDictionary, UpstarActMission>();
        Load<ActPieceMissionDictionary, ActPieceMission>();
        Load<NewInfinityConfigDictionary, NewInfinityConfig>();
    }

    /// <summary>Later tracks of a chapter are as hard as the first missions of the next, and are played between them.</summary>
    private static IEnumerable<(Chapter Chapter, Mission Mission)> Campaign => ChapterDictionary.GetParamList().SelectMany(MissionsOf).OrderBy(static entry => entry.Mission.Recpower);

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(false, false, 2)]
    [InlineData(true, false, 2.4)]
    [InlineData(true, true, 2.4)]
    public void WhoPlaysOnKeepsUp(bool takesAllThatIsFree, bool spendsDiamonds, double most)
    {
        var player = new CampaignPlayer();
        foreach (var (chapter, mission) in Campaign)
        {
            player.HighestLevel = Math.Max(player.HighestLevel, chapter.MaxLevel);
            var power = player.Power;
            AssertKeepsUp(power, mission, most);
            player.Win(mission);
            // These bring a ship, which is worth two steps at most to whoever has saved nothing for it.
            if (mission.id % 100 == 10 && !takesAllThatIsFree)
                Assert.InRange(player.Power / power, 1, 1.08 * 1.08);
            player.Rest(mission, EightHours);
            player.PlayChallenges(EightHours);
            if (!takesAllThatIsFree)
                continue;
            player.TakeFromShop(EightHours);
            player.WinMatches(EightHours);
            player.Explore(EightHours);
            player.TakeAllThatIsFree(EightHours);
            player.Sweep(mission);
            if (spendsDiamonds)
                player.SpendDiamonds(EightHours);
        }
    }

    [Fact]
    public void AMonthInTheShopMakesNobodyMuchStronger()
    {
        const int MissionsOfMonth = 90;
        const int Diamonds = 1002;
        CampaignPlayer without = new(), free = new(), forDiamonds = new();
        var won = new HashSet<int>();
        var (diamonds, forStars) = (0.0, 0.0);
        foreach (var (chapter, mission) in Campaign.Take(MissionsOfMonth))
        {
            won.Add(mission.id);
            foreach (var player in new[] { without, free, forDiamonds })
            {
                player.HighestLevel = Math.Max(player.HighestLevel, chapter.MaxLevel);
                player.Win(mission);
                player.Rest(mission, EightHours);
                player.PlayChallenges(EightHours);
                if (player != without)
                    player.TakeFromShop(EightHours);
                if (player == forDiamonds)
                    player.SpendDiamonds(EightHours);
            }

            // A star that comes earlier counts for some days.
            Assert.InRange(free.Power / without.Power, 0.95, 1.2);
            Assert.InRange(forDiamonds.Power / without.Power, 0.95, 1.25);
            var loot = ShopDay.Loot(won).ToList();
            diamonds += loot.Where(static found => found.Item == Diamonds).Sum(static found => found.Count) / MissionsOfDay;
            forStars += loot.Where(static found => CampaignPlayer.IsForStars(found.Item)).Sum(static found => found.Count) / MissionsOfDay;
        }

        Assert.InRange(diamonds, 1500, 2100);
        Assert.InRange(forStars, 400, 600);
    }

    [Fact]
    public void TwoMonthsDoNotOutgrowTheLadder()
    {
        const int Days = 60;
        var player = new CampaignPlayer();
        var campaign = Campaign.ToList();
        for (var third = 0; third < Days * MissionsOfDay; third++)
        {
            var (chapter, mission) = campaign[Math.Min(third, campaign.Count - 1)];
            player.HighestLevel = Math.Max(player.HighestLevel, chapter.MaxLevel);
            if (third < campaign.Count)
                player.Win(mission);
            player.Rest(mission, EightHours);
            player.PlayChallenges(EightHours);
            player.TakeFromShop(EightHours);
            player.WinMatches(EightHours);
            player.Explore(EightHours);
            player.TakeAllThatIsFree(EightHours);
            player.Sweep(mission);
        }

        var power = player.Power;
        Assert.Contains(NewInfinityConfigDictionary.GetParamList(), level => level.Power <= power && level.Power > power * 0.9);
        Assert.Contains(NewInfinityConfigDictionary.GetParamList(), level => level.Power > power);
    }

    [Fact]
    public void AllThatAChapterGivesIsNotTwiceWhatItsEndAsksFor()
    {
        var player = new CampaignPlayer();
        foreach (var chapter in ChapterDictionary.GetParamList())
        {
            player.HighestLevel = chapter.MaxLevel;
            var missions = MissionsOf(chapter).Select(static entry => entry.Mission).ToList();
            missions.ForEach(mission =>
            {
                player.Win(mission, times: 1e9);
                player.Rest(mission, 1_000_000_000);
            });
            AssertKeepsUp(player.Power, missions[^1], most: 2);
        }
    }

    [Fact]
    public void ARunForGoldPaysWhatTwoMissionsDo()
    {
        const int RunForGold = 21;
        foreach (var level in ResourceChallengeDictionary.GetParamList().Where(static level => level.modelId == RunForGold))
        {
            // Nothing but gold may be there: all of it is rounded up to hundreds.
            var gold = Assert.Single(ChallengeLoot.Count(level, ChallengeDay.CoinsOfAGoodPilot, step: 100));
            var ofMission = ItemDropHelper.Parse(MissionDictionary.GetParam(level.LockID)!.resources).Single(drop => drop.ItemID == gold.ID).ItemNum;
            Assert.InRange((double)gold.Num / ofMission, 1.7, 2.3);
        }
    }

    private static void AssertKeepsUp(double power, Mission mission, double most)
        => Assert.True(power >= mission.Recpower && power <= most * mission.Recpower, $"{mission.id} asks for {mission.Recpower}, and the player has {power:0}.");

    private static IEnumerable<(Chapter Chapter, Mission Mission)> MissionsOf(Chapter chapter)
        => from track in new[] { 0, 100, 200 }
           from id in chapter.Missions
           select (chapter, MissionDictionary.GetParam(id + track)!);

    private static void Load<TLoader, TRow>()
        where TLoader : TableDictionary<TLoader, TRow>, new()
        where TRow : ConfigRow, new()
        => Array.ForEach(Read($"data/l_config1/{typeof(TRow).Name}.txt", typeof(TRow).Name).Split("\r\n", StringSplitOptions.RemoveEmptyEntries), DicSingleton<TLoader>.Instance.TempInit);

    private static string Read(string bundle, string name) => Bundle.Open($"{bundle}.strova3d".ToLowerInvariant())!.Load<TextAsset>(name)!.Text;
}
