using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests which level the windows of the other battle modes offer first: the one that is worth most now.</summary>
public sealed class OfferedLevelTests : IDisposable
{
    private const int Gold = (int)BattleMode.RS_Gold;

    private static readonly DateTime Evening = new(2026, 3, 4, 23, 30, 0, DateTimeKind.Utc);

    private readonly PlayerRun player = new(Evening);

    private static ChallengeControl Challenge => ChallengeControl.I;

    private static ResourceChallengeControl Runs => ResourceChallengeControl.I;

    private static (int Boss, int Degree) OfferedBoss => (Challenge.GetCurBossID(), PlayDataControl.I.GetData(StrConst.LastBossDegree));

    public void Dispose() => player.Dispose();

    [Fact]
    public void ARunOffersTheHighestLevelAfterAWinOrOnANewDay()
    {
        WinMissions(2004);
        Assert.Equal(1, Runs.GetLastSelectDegree(Gold));
        // After a run that was lost or left, the same level is offered again.
        Fly(level: 2);
        Assert.Equal(2, Runs.GetLastSelectDegree(Gold));
        Runs.PassChallenge();
        Assert.Equal(3, Runs.GetLastSelectDegree(Gold));
        Fly(level: 1);
        WinMissions(2010);

        var window = Show<ResourceChallengeUI>();
        var run = window.gameObject.GetComponentsInChildren<RSItem>()[0];
        Assert.Equal("Level 1", run.Txt_Level.Content);
        player.Game.Tap(run.Btn_NextLevel.SceneObject);
        window.OnWakeup();
        Assert.Equal("Level 2", run.Txt_Level.Content);
        Runtime.Current.Device.UtcNow = Evening.AddHours(1);
        CountdownControl.I.RefreshTimeScale();
        player.Game.Frame(130);
        Assert.Equal(("Level 5", ButtonLook.Go), (run.Txt_Level.Content, run.btn_challenge.Look));

        // After a month away, the highest levels are offered as well, although the player has won nothing since.
        Fly(level: 1);
        player.Return(TimeSpan.FromDays(30));
        Assert.Equal(
            [5, 5, 5],
            new[] { BattleMode.RS_Gold, BattleMode.RS_Equip, BattleMode.RS_Maze }.Select(static mode => Runs.GetLastSelectDegree((int)mode)));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AfterABossWinTheEasiestUnbeatenBossIsOffered()
    {
        BossInfo[] bosses = [.. BossInfoDictionary.GetParamList().OrderBy(static boss => boss.missionID).Take(3)];
        WinMissions(bosses[^1].missionID);
        var open = Array.ConvertAll(bosses, static boss => boss.id);
        Assert.Equal((open[0], 0), OfferedBoss);
        // The player has chosen this boss by hand and lost, so it is offered again.
        Choose(open[1], 0);
        Challenge.SaveBossData();
        Assert.Equal((open[1], 0), OfferedBoss);

        var offered = new List<(int, int)>();
        for (var wins = 0; wins < 10; wins++)
        {
            var (boss, degree) = OfferedBoss;
            Choose(boss, degree);
            Challenge.WinBoss();
            Assert.Equal((boss, degree), (Challenge.CurBossInfo!.id, Challenge.CurSelectDegree));
            offered.Add(OfferedBoss);
        }

        Assert.Equal(
            [(open[0], 0), (open[2], 0), (open[0], 1), (open[1], 1), (open[2], 1), (open[0], 2), (open[1], 2), (open[2], 2), (open[2], 2), (open[2], 2)],
            offered);

        static void Choose(int boss, int degree) => (Challenge.CurBossInfo, Challenge.CurSelectDegree) = (BossInfoDictionary.GetParam(boss), degree);
    }

    [Fact]
    public void TidesOfferTheHardestDifficultyWithinThePlayersPower()
    {
        WinMissions(2002);
        Raise(3);
        var window = Show<InfinityModelUI>();
        Assert.Equal((3, 3), (Challenge.InfintyCurSelected, FindLit(window)));
        Raise(4);
        window.OnWakeup();
        Assert.Equal((4, 4), (Challenge.InfintyCurSelected, FindLit(window)));

        // The player has chosen this difficulty by hand and lost, so it is offered again.
        Challenge.InfintyCurSelected = 2;
        Challenge.SetInfinityLastDif(2);
        window.OnWakeup();
        Assert.Equal((2, 2), (Challenge.InfintyCurSelected, FindLit(window)));
        Challenge.SetInfinityLastDif(5);
        Challenge.InfintyCurSelected = 0;
        Assert.Equal(5, Challenge.InfintyCurSelected);

        static void Raise(int difficulty) => PowerBoost.RaisePowerTo(InfinityStageDictionary.GetParam(difficulty)!.playerRank);

        static int FindLit(InfinityModelUI window)
            => window.Cells<InfinityDifItem>("SV_Diff").Index().Single(static cell => cell.Item.Get("Img_Select").ActiveSelf).Index + 1;
    }

    private static void WinMissions(int last)
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(mission => mission.M == 1 && mission.id <= last))
            PlayDataManager.Instance.SetMissionPass(mission);
    }

    private static void Fly(int level)
    {
        Runs.CurChallenge = Runs.GetRCByModelIdAndLevel(Gold, level);
        Runs.SetLastSelectDegree();
    }

    private T Show<T>() where T : BaseUI, new()
    {
        FerroxEntry.GetModule<UIModule>().Show<T>();
        player.Game.FrameUntil(static () => WindowHands.Find<T>() is not null);
        player.Game.Frame(30);
        return WindowHands.Find<T>()!;
    }
}
