/*
 * Plays whole battles in modes outside the campaign and checks who wins, how long it takes and
 * that no errors were logged. Most battles run through BotBattle, whose PlayFrame gets a callback
 * that advances the game by one frame with the pilot's input and returns false at the end. The
 * seed is fixed at 1. The maze test steers with its own pointer events instead, and the music test
 * sends the wave message itself.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests the first level of each mode outside the campaign, and late levels of the longest mode. A bot flies them.</summary>
public sealed class ModeBattleTests : IDisposable
{
    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The two numbers after the stage are the shortest and longest accepted duration in seconds,
    /// both inclusive.
    /// </summary>
    [Theory]
    [InlineData(100001, 65, 85)]
    [InlineData(120001, 65, 85)]
    [InlineData(200001, 60, 180)]
    [InlineData(160002, 60, 90)]
    [InlineData(160009, 60, 90)]
    [InlineData(200025, 60, 180)]
    [InlineData(190001, 60, 180)]
    [InlineData(190020, 60, 210)]
    [InlineData(190030, 60, 210)]
    [InlineData(190040, 60, 210)]
    [InlineData(190050, 60, 210)]
    [InlineData(190060, 60, 210)]
    [InlineData(210001, 80, 100)]
    [InlineData(220001, 70, 90)]
    [InlineData(230001, 10, 60)]
    public void ABotWinsEachModeInTheExpectedTime(int stage, int least, int most)
    {
        var report = PlayBattleAndReturnHome(stage);
        Assert.True(report.IsWon && report.DurationSeconds >= least && report.DurationSeconds <= most, $"{report}");
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AVoyagesBattleIsLostWithoutDodging()
    {
        const int NewHands = 160005;
        // The same stage and seed are played twice, so the pilot is what differs between the two
        // reports.
        var (bot, chasing) = (PlayBattleAndReturnHome(NewHands), PlayBattleAndReturnHome(NewHands, static eyes => new ChasingPilot(eyes)));
        Assert.True(bot.IsWon && !chasing.IsWon, $"{bot}\n{chasing}");
        Assert.InRange(bot.AverageDangerCount, 25, 35);
    }

    [Fact]
    public void TheLaddersBossesHaveTheirMusic()
    {
        BattleStarter.Enter(MissionDictionary.GetParam(190001)!);
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // Sending the message directly saves playing through the waves that come before the boss.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, 4, 5, 0);
        player.Game.RunUntil(static () => GameRun.IsSoundPlaying("Bosses"));
    }

    [Fact]
    public void UnknownEnemiesInTheTablesDoNotStopABattle()
    {
        EnemyTeamDictionary.GetParamList().ForEach(static team => team.enemyIDs = [4711]);
        // Waves with an even id get nothing but the unknown enemy, while odd ones keep their own,
        // so the battle meets both kinds.
        InfinityWaveDictionary.GetParamList().ForEach(static wave => wave.enemyRate = wave.id % 2 == 0 ? [4711] : wave.enemyRate);
        var battle = new BotBattle(MissionDictionary.GetParam(190001)!, seed: 1);
        while (battle.PlayFrame(input => player.Game.RunFrames(1, input))) { }
        Assert.True(battle.Report.IsWon);
    }

    [Fact]
    public void AMazeIsWonByPassingAllItsBoards()
    {
        const int Stage = 230001;
        var (boards, isWon) = (new List<string>(), false);
        ResourceChallengeControl.I.CurChallenge = ResourceChallengeControl.I.GetRCByStageId(Stage);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Pass, _ => isWon = true);
        HomeControl.I.EnterBattle(Stage, [], BattleMode.RS_Maze);
        // The condition itself plays the maze: it is evaluated repeatedly, runs frames of its own
        // while a board is active, and ends the loop once the pass message has set isWon.
        player.Game.RunUntil(() =>
        {
            if (StageDataManager.PlayerTrans.IsAlive() && StageDataManager.PlayerTrans.GetComponent<ShipControl_Maze>() is { MazeStart: true })
            {
                boards.Add(Stage_EnemyControl.GetAllEnemyTeamControl()[^1].Name);
                // The ship can't fly through walls.
                player.Game.RunFrames(60, new InputEvent(InputKind.PointerDown, new Vector2(540, 1500)));
                player.Game.RunFrames(60, new InputEvent(InputKind.PointerMove, new Vector2(540, 100)));
                player.Game.RunFrames(1, new InputEvent(InputKind.PointerUp));
                // The drag went up the whole screen for 60 frames, yet the ship must still be at
                // 60 or below.
                Assert.InRange(StageDataManager.GetPlayerPos().Y, -62, 60);
                // Puts the ship at 95, past the limit just checked, so that the board counts as
                // passed.
                StageDataManager.PlayerTrans.Position = new Vector3(0, 95, 0);
                player.Game.RunFrames(2);
            }

            return isWon;
        });
        // A board can be recorded more than once while it is active, so different names are
        // counted.
        Assert.Equal(3, boards.Distinct().Count());
        Assert.Empty(player.Game.Errors);
    }

    private BattleReport PlayBattleAndReturnHome(int stage, Func<DelayedVision, Pilot>? choose = null)
    {
        var battle = new BotBattle(MissionDictionary.GetParam(stage)!, seed: 1, choose);
        while (battle.PlayFrame(input => player.Game.RunFrames(1, input))) { }
        battle.ReturnHome(input => player.Game.RunFrames(1, input));
        return battle.Report;
    }
}
