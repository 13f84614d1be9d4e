/*
 * Checks the preselected level of resource runs, bosses and tides against the tables of the game.
 * The tests create progress by marking missions as passed or by raising the player's power, then
 * read the choice from the control or from the open window. Choices are remembered between calls,
 * so the steps within a test build on one another and their order matters.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests which level the windows of the other battle modes offer first: the one that is worth most now.</summary>
public sealed class OfferedLevelTests : IDisposable
{
    private const int GoldMode = (int)BattleMode.RS_Gold;

    /// <summary>
    /// Half an hour before midnight UTC, so that adding one hour moves the running game into the
    /// next day.
    /// </summary>
    private static readonly DateTime Evening = new(2026, 3, 4, 23, 30, 0, DateTimeKind.Utc);

    private readonly PlayerRun player = new(Evening);

    private static ChallengeControl ChallengeControl => ChallengeControl.I;

    private static ResourceChallengeControl ResourceChallengeControl => ResourceChallengeControl.I;

    /// <summary>
    /// The boss comes from the control, but the degree from the saved play data, so both must be
    /// kept in step.
    /// </summary>
    private static (int Boss, int Degree) OfferedBoss => (ChallengeControl.GetCurBossID(), PlayDataControl.I.GetData(StrConst.LastBossDegree));

    public void Dispose() => player.Dispose();

    [Fact]
    public void ARunOffersTheHighestLevelAfterAWinOrOnANewDay()
    {
        WinMissionsUpTo(2004);
        Assert.Equal(1, ResourceChallengeControl.GetLastSelectDegree(GoldMode));
        // After a run that was lost or left, the same level is offered again.
        SimulateRunStart(level: 2);
        Assert.Equal(2, ResourceChallengeControl.GetLastSelectDegree(GoldMode));
        // A win moves the offer on from level 2 to 3.
        ResourceChallengeControl.PassChallenge();
        Assert.Equal(3, ResourceChallengeControl.GetLastSelectDegree(GoldMode));
        SimulateRunStart(level: 1);
        // The new wins open higher levels, but the offer stays at level 1 until the day changes.
        WinMissionsUpTo(2010);

        var window = ShowWindow<ResourceChallengeUI>();
        var run = window.gameObject.GetComponentsInChildren<RSItem>()[0];
        Assert.Equal("Level 1", run.Txt_Level.Content);
        player.Game.Tap(run.Btn_NextLevel.SceneObject);
        // Waking the window again must keep the level just chosen by hand.
        window.OnWakeup();
        Assert.Equal("Level 2", run.Txt_Level.Content);
        Runtime.Current.Device.UtcNow = Evening.AddHours(1);
        // Setting the device's clock is not enough: the countdowns are refreshed too, and the
        // frames after it give the open window time to react.
        CountdownControl.I.RefreshTimeScale();
        player.Game.RunFrames(130);
        Assert.Equal(("Level 5", ButtonLook.Go), (run.Txt_Level.Content, run.btn_challenge.Look));

        // After a month away, the highest levels are offered as well, although the player has won nothing since.
        SimulateRunStart(level: 1);
        // The restart also shows that the new offer does not depend on a window being open when
        // the day changes.
        player.CloseAndRestart(TimeSpan.FromDays(30));
        Assert.Equal(
            [5, 5, 5],
            new[] { BattleMode.RS_Gold, BattleMode.RS_Equip, BattleMode.RS_Maze }
                .Select(static mode => ResourceChallengeControl.GetLastSelectDegree((int)mode)));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AfterABossWinTheEasiestUnbeatenBossIsOffered()
    {
        BossInfo[] bosses = [.. BossInfoDictionary.GetParamList().OrderBy(static boss => boss.missionID).Take(3)];
        // The bosses are sorted by mission, so passing everything up to the last one's mission
        // opens all three.
        WinMissionsUpTo(bosses[^1].missionID);
        var open = Array.ConvertAll(bosses, static boss => boss.id);
        Assert.Equal((open[0], 0), OfferedBoss);
        // The player has chosen this boss by hand and lost, so it is offered again.
        SelectBoss(open[1], 0);
        ChallengeControl.SaveBossData();
        Assert.Equal((open[1], 0), OfferedBoss);

        var offered = new List<(int, int)>();
        for (var wins = 0; wins < 10; wins++)
        {
            var (boss, degree) = OfferedBoss;
            SelectBoss(boss, degree);
            ChallengeControl.WinBoss();
            // Winning changes the next offer but not the current selection, which still names the
            // boss just beaten.
            Assert.Equal((boss, degree), (ChallengeControl.CurBossInfo!.id, ChallengeControl.CurSelectDegree));
            offered.Add(OfferedBoss);
        }

        // The first win is over the second boss, chosen by hand, so the first and third follow at
        // degree 0. Degrees 1 and 2 then go through all three in order. The ninth win leaves none
        // unbeaten, and the last boss at degree 2 stays on offer.
        Assert.Equal(
            [(open[0], 0), (open[2], 0), (open[0], 1), (open[1], 1), (open[2], 1), (open[0], 2), (open[1], 2), (open[2], 2), (open[2], 2), (open[2], 2)],
            offered);

        static void SelectBoss(int boss, int degree)
            => (ChallengeControl.CurBossInfo, ChallengeControl.CurSelectDegree) = (BossInfoDictionary.GetParam(boss), degree);
    }

    [Fact]
    public void TidesOfferTheHardestDifficultyWithinThePlayersPower()
    {
        WinMissionsUpTo(2002);
        RaisePowerForDifficulty(3);
        var window = ShowWindow<InfinityModelUI>();
        Assert.Equal((3, 3), (ChallengeControl.InfintyCurSelected, GetSelectedDifficulty(window)));
        // More power alone must raise the offer from 3 to 4 when the window wakes.
        RaisePowerForDifficulty(4);
        window.OnWakeup();
        Assert.Equal((4, 4), (ChallengeControl.InfintyCurSelected, GetSelectedDifficulty(window)));

        // The player has chosen this difficulty by hand and lost, so it is offered again.
        ChallengeControl.InfintyCurSelected = 2;
        ChallengeControl.SetInfinityLastDif(2);
        window.OnWakeup();
        Assert.Equal((2, 2), (ChallengeControl.InfintyCurSelected, GetSelectedDifficulty(window)));
        ChallengeControl.SetInfinityLastDif(5);
        // Setting 0 clears the selection, so reading it falls back to the last difficulty saved,
        // 5.
        ChallengeControl.InfintyCurSelected = 0;
        Assert.Equal(5, ChallengeControl.InfintyCurSelected);

        static void RaisePowerForDifficulty(int difficulty) => PowerBoost.RaisePowerTo(InfinityStageDictionary.GetParam(difficulty)!.playerRank);

        // Cells count from 0 and difficulties from 1. Single throws unless exactly one cell is
        // marked, so a double selection fails as well.
        static int GetSelectedDifficulty(InfinityModelUI window)
            => window.Cells<InfinityDifItem>("SV_Diff").Index().Single(static cell => cell.Item.Get("Img_Select").ActiveSelf).Index + 1;
    }

    private static void WinMissionsUpTo(int last)
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(mission => mission.M == 1 && mission.id <= last))
            PlayDataManager.Instance.SetMissionPass(mission);
    }

    private static void SimulateRunStart(int level)
    {
        // SetLastSelectDegree takes no level, so CurChallenge has to be set before it.
        ResourceChallengeControl.CurChallenge = ResourceChallengeControl.GetRCByModelIdAndLevel(GoldMode, level);
        ResourceChallengeControl.SetLastSelectDegree();
    }

    private T ShowWindow<T>() where T : BaseUI, new()
    {
        FerroxEntry.GetModule<UIModule>().Show<T>();
        // The window is not there at once after Show, so frames run until it is found, and 30 more
        // let it settle.
        player.Game.RunUntil(static () => WindowActions.FindWindow<T>() is not null);
        player.Game.RunFrames(30);
        return WindowActions.FindWindow<T>()!;
    }
}
