using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class GrowthTests : IDisposable
{
    private const int MissionsPerDay = 3;
    private const int EightHoursInMinutes = 480;

    private readonly PlayerRun run = new(new DateTime(2026, 3, 2, 7, 0, 0, DateTimeKind.Utc));

    /// <summary>All missions in the order in which they are played. The later tracks of a chapter are as hard as the first missions of the next one.</summary>
    private static IEnumerable<(Chapter Chapter, Mission Mission)> CampaignMissions
        => ChapterDictionary.GetParamList().SelectMany(GetMissions).OrderBy(static entry => entry.Mission.Recpower);

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(false, false, 2)]
    [InlineData(true, false, 2.4)]
    [InlineData(true, true, 2.4)]
    public void ThePlayersPowerKeepsUpWithTheCampaign(bool takesAllThatIsFree, bool spendsDiamonds, double most)
    {
        var player = new CampaignPlayer();
        foreach (var (chapter, mission) in CampaignMissions)
        {
            player.MaxShipLevel = Math.Max(player.MaxShipLevel, chapter.MaxLevel);
            var power = player.Power;
            AssertPowerFitsMission(power, mission, most);
            player.WinMission(mission);
            // The last mission of each track brings a ship. A player who has saved no items for it may gain 17 % of power at most, which is two times 8 %.
            if (mission.id % 100 == 10 && !takesAllThatIsFree)
                Assert.InRange(player.Power / power, 1, 1.08 * 1.08);
            player.CollectRestRewards(mission, EightHoursInMinutes);
            player.PlayChallenges(EightHoursInMinutes);
            if (!takesAllThatIsFree)
                continue;
            player.TakeFromShop(EightHoursInMinutes);
            player.WinMatches(EightHoursInMinutes);
            player.Explore(EightHoursInMinutes);
            player.TakeOtherFreeRewards(EightHoursInMinutes);
            player.SweepMission(mission);
            if (spendsDiamonds)
                player.ReceiveAndSpendDiamonds(EightHoursInMinutes);
        }
    }

    [Fact]
    public void AMonthInTheShopMakesNobodyMuchStronger()
    {
        const int MissionsOfMonth = 90;
        CampaignPlayer without = new(), free = new(), forDiamonds = new();
        var won = new HashSet<int>();
        var (diamonds, forStars) = (0.0, 0.0);
        foreach (var (chapter, mission) in CampaignMissions.Take(MissionsOfMonth))
        {
            won.Add(mission.id);
            foreach (var player in new[] { without, free, forDiamonds })
            {
                player.MaxShipLevel = Math.Max(player.MaxShipLevel, chapter.MaxLevel);
                player.WinMission(mission);
                player.CollectRestRewards(mission, EightHoursInMinutes);
                player.PlayChallenges(EightHoursInMinutes);
                if (player != without)
                    player.TakeFromShop(EightHoursInMinutes);
                if (player == forDiamonds)
                    player.ReceiveAndSpendDiamonds(EightHoursInMinutes);
            }

            // The limits leave room for a player who gets a star a few days earlier and is stronger during these days.
            Assert.InRange(free.Power / without.Power, 0.95, 1.2);
            Assert.InRange(forDiamonds.Power / without.Power, 0.95, 1.25);
            var loot = ShopRewards.GetDailyItems(won).ToList();
            diamonds += loot.Where(static found => found.Item == Diamonds).Sum(static found => found.Count) / MissionsPerDay;
            forStars += loot.Where(static found => CampaignPlayer.IsStarUpgradeItem(found.Item)).Sum(static found => found.Count) / MissionsPerDay;
        }

        Assert.InRange(diamonds, 1500, 2100);
        Assert.InRange(forStars, 400, 600);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EachOfSixtyDaysBringsMorePower(bool takesAllThatIsFree)
    {
        const int Days = 60;
        DataManagerPool.SetDisableGlobalSave(true);
        LongTermPlayer player = takesAllThatIsFree ? new ThoroughPlayer() : new EveningPlayer();
        var days = player.PlayDays(Days).ToList();
        var faults = days.SelectMany(static day => day.FindBalanceProblems()).ToList();
        faults.AddRange(days.Zip(days.Skip(1))
            .Where(static pair => pair.Second.Power < pair.First.Power * 1.005)
            .Select(static pair => $"Day {pair.Second.Day} takes the power from {pair.First.Power} to {pair.Second.Power} only."));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Empty(run.Game.Errors);
    }

    [Fact]
    public void FarmingAChapterAtMostDoublesTheRequiredPower()
    {
        var player = new CampaignPlayer();
        var chapters = ChapterDictionary.GetParamList();
        foreach (var chapter in chapters)
        {
            player.MaxShipLevel = chapter.MaxLevel;
            var missions = GetMissions(chapter).Select(static entry => entry.Mission).ToList();
            missions.ForEach(mission =>
            {
                player.WinMission(mission, times: 1e9);
                player.CollectRestRewards(mission, 1_000_000_000);
            });
            // In the last chapter, the player may get far stronger than its missions ask for, because the ladder asks for more.
            AssertPowerFitsMission(player.Power, missions[^1], most: chapter == chapters[^1] ? double.PositiveInfinity : 2);
        }
    }

    [Fact]
    public void AGoldRunPaysAboutAsMuchAsAMission()
    {
        const int RunForGold = 21;
        foreach (var level in ResourceChallengeDictionary.GetParamList().Where(static level => level.modelId == RunForGold))
        {
            // The run may pay nothing but gold, because everything that it pays is rounded up to hundreds.
            var gold = Assert.Single(ChallengeLoot.CalculateRewards(level, ChallengeRewards.CoinsCollectedByGoodPilot, step: 100));
            var ofMission = ItemDropHelper.Parse(MissionDictionary.GetParam(level.LockID)!.resources).Single(drop => drop.ItemID == gold.ID).ItemNum;
            // Each coin is worth one gold at least, so the first levels pay more than they should.
            Assert.InRange((double)gold.Num / ofMission, 0.85, level.Level < 3 ? 1.7 : 1.15);
        }
    }

    private static void AssertPowerFitsMission(double power, Mission mission, double most)
        => Assert.True(
            power >= mission.Recpower && power <= most * mission.Recpower,
            $"{mission.id} asks for {mission.Recpower}, and the player has {power:0}.");

    private static IEnumerable<(Chapter Chapter, Mission Mission)> GetMissions(Chapter chapter)
        => from track in new[] { 0, 100, 200 }
           from id in chapter.Missions
           select (chapter, MissionDictionary.GetParam(id + track)!);
}
