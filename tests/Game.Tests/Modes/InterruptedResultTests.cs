/*
 * Ends battles at awkward moments and checks that rewards and progress survive in the save file or
 * in the temporary packages. Battles are either shortened and fought by ShortenAndEnterBattle and
 * FightToTheEnd, or ended at once with a message by EnterAndEndBattle. The tests then compare the
 * state in memory, the file and the state after a restart. LootedGold and DescribePlayer read the
 * live managers, so a value needed for a later comparison has to be stored before the game runs
 * on.
 */
using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests that nothing is lost if the program ends after a battle's last enemy has fallen, but before the player is home.</summary>
public sealed class InterruptedResultTests : IDisposable
{
    private const int MissionId = 1001;
    private const int EventBattleId = 160002;
    private const int MazeId = 230001;
    private const int GoldRunId = 210001;

    // Values about leaderboards, adverts and time are left out, because none of them is won in a battle.
    private static readonly string[] UncomparedCounters = [StrConst.TotalPlayerRank, "Insert_Pass", "OnlineTime"];

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Compares two endings of the same battle. The first goes on normally to the home screen. For
    /// the second, the file as it was just after the win is put back and the game started from it.
    /// Both must give the same player.
    /// </summary>
    [Theory]
    [InlineData(MissionId)]
    [InlineData(100001)]
    [InlineData(200001)]
    [InlineData(EventBattleId)]
    [InlineData(170001)]
    [InlineData(190001)]
    [InlineData(GoldRunId)]
    [InlineData(220001)]
    [InlineData(MazeId)]
    [InlineData(301)]
    [InlineData(302)]
    public void AWinIsSavedBeforeTheResultIsShown(int stage)
    {
        var before = DescribePlayer();
        ShortenAndEnterBattle(stage);
        FightToTheEnd(stage);
        // From here on, nothing more is saved until the result is shown.
        player.Game.RunFrames(5);
        var saved = FileCryptoHelper.ReadLocalDataFile(nameof(CloudSaveManager), isOfUser: true);
        player.Game.RunFrames(60 * 8);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        player.Game.RunUntilHome();
        player.CloseAndRestart();
        var expected = DescribePlayer();
        // Without this check, a battle that brought nothing would pass the test, because both
        // endings would then equal the start.
        Assert.NotEqual(before, expected);

        // The file is replaced only after the normal ending has been described. The restart counts
        // as a kill, because a normal close could save the present progress over the file that was
        // just put back.
        FileCryptoHelper.SaveLocalDataFile(nameof(CloudSaveManager), saved, isOfUser: true);
        player.CloseAndRestart(isKilled: true);
        Assert.Equal(expected, DescribePlayer());
    }

    [Fact]
    public void GoldCollectedAfterTheLastEnemyIsAddedToTheResult()
    {
        ShortenAndEnterBattle(GoldRunId);
        FightToTheEnd(GoldRunId);
        // Keeps the amount at the moment of the win. LootedGold is summed anew at each read, so it
        // will have changed by the last check.
        var certain = LootedGold;
        StageConstData.BattleGoldNum += 100;
        player.Game.RunFrames(60 * 8);
        Assert.True(certain > 0);
        Assert.Equal(ChallengeLoot.CalculateRewards(ResourceChallengeControl.I.CurChallenge, StageConstData.BattleGoldNum, step: 100).Single().Num, LootedGold);
        Assert.True(LootedGold > certain);
    }

    [Theory]
    [InlineData(MissionId)]
    [InlineData(200001)]
    [InlineData(190001)]
    [InlineData(GoldRunId)]
    [InlineData(EventBattleId)]
    public void GoldBonusesApplyInEveryBattleMode(int stage)
    {
        const int GoldCard = 10, Sprat = 30010;
        ShortenAndEnterBattle(stage);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Pass);
        var plain = LootedGold;
        PlayerPropertiesManager.Instance.GetAll(false).Add(EquipmentEnum.GoldAddPlus, 100);
        StageDataManager.RuntimePlayer!.AddBuff(BattleBuffDictionary.GetParam(GoldCard)!.BuffID);
        StageDataManager.RuntimePlayer.AddBuff(EquipmentBuffDictionary.GetParam(WingmanStarProDictionary.GetParam(Sprat)!.Buff2ID)!.buffEffects[0]);
        // The result is counted again, now with these bonuses.
        player.Game.RunFrames(60 * 3);
        // Together the three bonuses give 45 percent more, rounded down by the integer division:
        // 500 would become 725, and 333 would become 482. The first value guards against a plain
        // amount of 0, for which any bonus would seem right.
        Assert.Equal((true, plain * 145 / 100), (plain > 0, LootedGold));
    }

    [Theory]
    [InlineData(MissionId, false)]
    [InlineData(100001, true)]
    [InlineData(200001, true)]
    [InlineData(170001, true)]
    [InlineData(190001, true)]
    [InlineData(210001, true)]
    [InlineData(220001, true)]
    [InlineData(230001, true)]
    public void BattleRewardsAreSavedBeforeThePlayerTakesThem(int stage, bool isWon)
    {
        EnterAndEndBattle(stage, isWon);
        var saved = CloudSaveManager.CloudData_Save.Create(FileCryptoHelper.ReadLocalDataFile(nameof(CloudSaveManager), isOfUser: true))!;
        // The result has not been taken yet. The counters and the packages on disk must already
        // equal those in memory, for the lost battle as well as for the won ones.
        Assert.Equal(ReadCounters(PlayDataManager.Instance.OnSave()), ReadCounters(saved.playData!));
        Assert.Equal(
            TempDataManager.Instance.GetMyTempPackages().Select(static package => (package.mItemID, package.mItemNum)),
            saved.tempData!.userTempPackageList!.Select(static package => (package.mItemID, package.mItemNum)));

        // These two values go on changing after the save: time passes, and enemies still fall.
        static IEnumerable<(string, int)> ReadCounters(PlayData_Save progress)
            => progress.stringIntKVList!.Where(static entry => entry.n is not ("OnlineTime" or "B_KillEnemyCount")).Select(static entry => (entry.n, entry.v));
    }

    [Fact]
    public void TheNextStartPaysUnclaimedBattleRewards()
    {
        EnterAndEndBattle(MissionId, isWon: true);
        var loot = LootedGold;
        // The loot is still in the temporary packages and not part of this number. The next start
        // has to add it once and then remove the gold packages, or a further start could pay it
        // again.
        var gold = UserItemControl.I.GetItemNum(Gold);
        player.RestartAndRunUntil(static () => HomeArrival.IsHomeReady);
        Assert.True(loot > 0);
        Assert.Equal((gold + loot, MissionFinishState.Pass), (UserItemControl.I.GetItemNum(Gold), PlayDataManager.Instance.GetMissionFinishState(MissionId)));
        Assert.DoesNotContain(TempDataManager.Instance.GetMyTempPackages(), static package => package.mItemID == Gold);
    }

    /// <summary>
    /// Gold can lie in several packages, so they are summed. Without any, the result is 0.
    /// </summary>
    private static int LootedGold
        => TempDataManager.Instance.GetMyTempPackages().Where(static package => package.mItemID == Gold).Sum(static package => package.mItemNum);

    /// <summary>Everything that the player has and has done, each as a line.</summary>
    private static string[] DescribePlayer()
    {
        stringIntKV[] counters =
        [
            .. PlayDataManager.Instance.OnSave().stringIntKVList!,
            .. DailyDataManager.Instance.OnSave().stringIntKVList!,
            .. SetDataManager.Instance.OnSave().stringIntKVList!
        ];
        // The lines are sorted, so two descriptions are equal whenever their contents are,
        // whatever order the managers list their counters in.
        return [.. PlayerTotals.CountAll().Select(static total => $"{total.Key} {total.Value}")
            .Concat(counters.Where(static counter => !UncomparedCounters.Contains(counter.n)).Select(static counter => $"{counter.n} {counter.v}")).Order()];
    }

    /// <summary>
    /// Changes the rows of the loaded tables themselves, so it has to run before the battle is
    /// entered and reads them.
    /// </summary>
    private void ShortenAndEnterBattle(int stage)
    {
        // One wave is enough for these tests, and a maze needs none.
        StageDictionary.GetParamList().ForEach(row => row.waveCount = stage == MazeId ? 0 : 1);
        InfinityStageDictionary.GetParamList().ForEach(static row => row.waveCount = 1);
        // The only wave left is the first one, so it gets the boxes of the first wave that drops
        // any. Otherwise a shortened infinity run could bring no boxes.
        InfinityWaveDictionary.GetParamList()[0].overDrop = InfinityWaveDictionary.GetParamList().First(static wave => wave.overDrop.Length > 0).overDrop;
        if (stage == EventBattleId)
            HomeControl.I.EnterBattle(stage, [], BattleMode.EventBattle, UIEnum.ExploreUI, ["", "", "0", "1", $"{Gold}", "500"]);
        else
            BattleStarter.Enter(MissionDictionary.GetParam(stage)!);
        // Accepts any status from StartBattle on. A battle with one wave or none may already be
        // further, and waiting for exactly StartBattle could miss it.
        player.Game.RunUntil(static () => GlobalConstData.PassBattleStatus(BattleEnum.StartBattle));
    }

    /// <summary>
    /// Ends only at GameClear, so the battle must have been entered and shortened before. For
    /// player matches and two of the challenges, DeadTime is also cut to 0.1, so that they do not
    /// depend on fallen enemies alone.
    /// </summary>
    private void FightToTheEnd(int stage)
    {
        if (StageConstData.IsPvpMatch || stage is GoldRunId or 220001)
            StageConstData.DeadTime = 0.1f;
        (PvpMatchControl.I.CurScore, PvpMatchControl.I.EnemyScore) = (700, 500);
        var offers = new OfferDismisser();
        while (!GlobalConstData.CompairBattleStatus(BattleEnum.GameClear))
        {
            player.Game.RunFrames(1, offers.GetNextInput());
            foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
                enemy.runTimeShip!.OnKillSelf();
        }

        // The win is counted in the frame after the last enemy has fallen.
        player.Game.RunFrames(1);
    }

    /// <summary>
    /// Sends the message for a win or a defeat instead of fighting. The 300 frames after it are
    /// five seconds, in which offers are answered and the result can appear. The rewards are not
    /// taken.
    /// </summary>
    private void EnterAndEndBattle(int stage, bool isWon)
    {
        BattleStarter.Enter(MissionDictionary.GetParam(stage)!);
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        MsgDispatcher.SendMessage(isWon ? MyGlobalEventType.OnModel_Pass : MyGlobalEventType.OnModel_Fail);
        // In some modes, an offer of the battle has to be answered before the result is shown.
        var offers = new OfferDismisser();
        for (var frame = 0; frame < 300; frame++)
            player.Game.RunFrames(1, offers.GetNextInput());
    }
}
