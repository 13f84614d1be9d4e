/*
 * Checks the messages of a match without a service: the tests hand answers and events straight to
 * the shared PvpMatchControl, as if they had come over the network, and then read its state.
 * EnterRoom, StartMatchAgainstBosses and ReceiveOpponentEvent build these messages. What the
 * opponent tells goes in as JSON text, so that broken or impossible text can be tried too. The
 * order matters: the player's own data is set before the room is entered, because its waves take
 * the place of rejected ones.
 */
using Proj_pavik;
using Proj_pavik.PbClientMsg;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

/// <summary>Tests the messages of matches: what the game asks the service for, and how it treats everything that the opponent's game may report.</summary>
public sealed class MatchExchangeTests : IDisposable
{
    /// <summary>
    /// Both IDs are keys of PlayerInfoMap. The room message names its receiver with EntityId, so
    /// the entry with the other key belongs to the opponent.
    /// </summary>
    private const int MyEntityId = 1;
    private const int OpponentEntityId = 2;

    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so each row of a theory gets
    /// its own run, which Dispose ends.
    /// </summary>
    private readonly PlayerRun player = new();

    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The first bounds are usually 100 below and above the score. After a win (1) they move up by
    /// 25, as from 1050 to 975 and 1175; after a defeat (2) they move down by 25, as from 1300 to
    /// 1175 and 1375. The lower one stops at 0, as the score 50 shows. In ranked mode 1300 points
    /// get a robot only after defeats in a row, but the lower scores here get one without.
    /// </summary>
    [Theory]
    // Mode, score, defeats in a row and the last result; then how many robots are allowed, and the first bounds for the opponent's score.
    [InlineData(RankedMode, 900, 0, 0, 1, 800, 1000)]
    [InlineData(SurvivalMode, 900, 0, 0, 0, 800, 1000)]
    [InlineData(RankedMode, 1050, 0, 1, 1, 975, 1175)]
    [InlineData(RankedMode, 1300, 0, 2, 0, 1175, 1375)]
    [InlineData(RankedMode, 1300, 2, 0, 1, 1200, 1400)]
    [InlineData(RankedMode, 50, 0, 0, 1, 0, 150)]
    public void AMatchSearchAllowsARobotOrWidensWithTime(int mode, int score, int defeats, int lastResult, int robots, int least, int most)
    {
        var isRanked = mode == RankedMode;
        PlayDataControl.I.SetData(isRanked ? "PvpRankScore" : "SurPvpScore", score);
        PlayDataControl.I.SetData(isRanked ? "PvpContinuousFailCount" : "SurPvpContinuousFailCount", defeats);
        PlayDataControl.I.SetData(isRanked ? "PvpLastGmaeIsWin" : "SurPvpLastGmaeIsWin", lastResult);
        var wish = CreateSearchRequest(mode, new PvpPlayerData());
        Assert.Equal((mode, 2, robots, score), (wish.Mode, wish.RoomSize, wish.RobotNum, (int)wish.MatchScore));
        Assert.Equal(new PlayerMatchBoundary { MatchScoreMin = least, MatchScoreMax = most }, wish.MatchBoundaryMap[0]);
        // With a robot, a single step at 0 is enough. Without one, three later steps follow. The
        // keys are sorted because a map promises no order.
        Assert.Equal(robots == 1 ? [0] : [0, 5000, 10_000, 15_000], wish.MatchBoundaryMap.Keys.Order());
    }

    [Fact]
    public void InvalidOpponentDataIsCorrectedOrRejected()
    {
        // The own waves must be there before the room is entered: the two false ones below are
        // rejected, and yet all twenty places must have a wave afterwards.
        PvpMatchControl.MyPlayerData = new PvpPlayerData { wavesInfo = ChallengeControl.I.PVPModelWaves(100, 20) };
        EnterRoom("""{"nickName":"Tilda","avatar":-7,"rankScore":-5,"BaseAtk":2147483647,"shipIds":[0,-5],"wavesInfo":["1001_0","../../x"]}""");
        var other = PvpMatchControl.EnemyPlayerData!;
        // The name is kept while the numbers are moved into their range: avatar -7 becomes 1, rank
        // score -5 becomes 0, and the attack is cut to 100,000,000.
        Assert.Equal(("Tilda", 1, 0, 100_000_000), (other.nickName, other.avatar, other.rankScore, other.BaseAtk));
        Assert.Empty(other.shipIds);
        Assert.All(Enumerable.Range(0, 20), static wave => Assert.NotNull(PvpMatchControl.GetChildWaveByIndex(wave)));
        Assert.Null(PvpMatchControl.GetChildWaveByIndex(20));

        // An attack that is too low isn't raised to a lower bound, but replaced by the configured
        // basic attack.
        EnterRoom("""{"BaseAtk":-1}""");
        Assert.Equal(ConfigMgr.Instance.constSettingConfig.BaseAtk, PvpMatchControl.EnemyPlayerData!.BaseAtk);

        // If nothing is known of the other player, there is no match.
        EnterRoom("""{"nickName":5}""");
        Assert.Null(PvpMatchControl.EnemyPlayerData);
        PvpMatchControl.RoomEnterRspMsg(new SC_MATCH_ROOM_ENTER { EntityId = MyEntityId, PlayerInfoMap = { [MyEntityId] = "{}" } });
        Assert.Null(PvpMatchControl.EnemyPlayerData);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ReportsOfTheOpponentCountUntilARobotTakesOver()
    {
        // Gives the match a known limit for the score, so that the 80 points below are possible
        // from the start.
        StartMatchAgainstBosses();
        (int Id, string Data)[] told =
        [
            (3, """{"waveIndex":1}"""), (3, """{"waveIndex":2000}"""), (2, """{"fireLv":4}"""), (2, """{"fireLv":-1}"""), (1, "[]"), (1, "{"), (99, ""),
            (1, """{"curScore":80,"curHpPer":"high"}"""), (1, """{"curScore":80,"curHpPer":1e30}"""),
        ];
        foreach (var (id, data) in told)
            ReceiveOpponentEvent(id, data);
        // Wave 2000 and fire level -1 leave the earlier 1 and 4 in place, and broken JSON or the
        // unknown ID 99 changes nothing. The 80 points count although both reports that bring them
        // have a useless health value.
        Assert.Equal((80, 1, 4, false), (PvpMatchControl.EnemyScore, PvpMatchControl.EnemyWave, PvpMatchControl.EnemyFireLv, PvpMatchControl.EnemyDie));

        // From here on a robot plays for the opponent, so a late report of the real one must not
        // change the state any more.
        PvpMatchControl.SwitchEnemyToRobot();
        ReceiveOpponentEvent(4, """{"curScore":5}""");
        Assert.False(PvpMatchControl.EnemyDie);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// One wave can begin at once and another every two seconds: after 5 seconds 5 / 2 + 1 = 3
    /// waves are possible. The expected scores fit 7500 for the first wave and 1250 more for each
    /// further one, so three waves give 7500 + 8750 + 10,000 = 26,250, and twenty give 387,500. The
    /// end counts only when twenty waves can be over, after 40 seconds, hence the rows with 39 and
    /// 41.
    /// </summary>
    [Theory]
    // The game lowers reports that can't be true. A wave takes at least two seconds, and brings at most 1.5 times the score of its boss, which is 5000
    // or more, and a bonus of 500 or more.
    [InlineData(0, 99_999_999, 20, 7500, 1, false)]
    [InlineData(5, 99_999_999, 20, 26_250, 3, false)]
    [InlineData(5, 9000, 3, 9000, 3, false)]
    [InlineData(39, 99_999_999, 20, 387_500, 20, false)]
    [InlineData(41, 1500, 15, 1500, 15, true)]
    public void TheOpponentsReportsAreLimitedToPossibleValues(int seconds, int toldScore, int toldWave, int score, int wave, bool isDone)
    {
        StartMatchAgainstBosses();
        // Sixty frames make one second of the match, and this time decides which reports are
        // possible.
        player.Game.RunFrames(60 * seconds);
        ReceiveOpponentEvent(1, $$"""{"curScore":{{toldScore}},"curHpPer":100}""");
        ReceiveOpponentEvent(3, $$"""{"waveIndex":{{toldWave}}}""");
        ReceiveOpponentEvent(5, "");
        Assert.Equal((score, wave, isDone), (PvpMatchControl.EnemyScore, PvpMatchControl.EnemyWave, PvpMatchControl.WaveEndEnemy));
    }

    [Fact]
    public void WavesThatAMatchCannotHaveAreRejected()
    {
        // Waves are drawn by chance, so many draws are needed to show that real ones aren't
        // rejected by mistake.
        var drawn = Enumerable.Range(0, 300).Select(static _ => ChallengeControl.I.PVPModelWaves(100, 20)).ToArray();
        PvpMatchControl.MyPlayerData = new PvpPlayerData { wavesInfo = drawn[0] };
        foreach (var waves in drawn)
            Assert.Equal(waves, GetAcceptedWaves(waves));
        // Takes for each place the shortest wave of all draws. Each one is possible there by
        // itself, but a match made only of them is not.
        var shortest = Enumerable.Range(0, 20).Select(place => drawn.Select(waves => waves[place]).MinBy(GetMinDurationSeconds)!);
        // Rejected lists are recognized by the player's own waves, drawn[0], which take their
        // place. The third list is a real one with a 21st wave. The empty one arrives as a list
        // with one empty string, because GetAcceptedWaves puts quotes around the joined text.
        foreach (var waves in (IEnumerable<string>[])[Enumerable.Repeat("1005_5", 20), shortest, drawn[1].Append("1001_1"), []])
            Assert.Equal(drawn[0], GetAcceptedWaves(waves));

        static IEnumerable<string> GetAcceptedWaves(IEnumerable<string> waves)
        {
            EnterRoom($$"""{"wavesInfo":["{{string.Join("\",\"", waves)}}"]}""");
            return PvpMatchControl.EnemyPlayerData!.wavesInfo;
        }

        // A wave is written as stage and place: "1005_5" means the team at index 5 of stage 1005.
        static float GetMinDurationSeconds(string wave)
            => wave.Split('_') is [var stage, var place]
                ? StageDictionary.GetParam(Utils_Mathf.StrToInt(stage))!.enemyTeamIDs[Utils_Mathf.StrToInt(place)].MinDurationSeconds
                : 0;
    }

    [Theory]
    [InlineData(9, false, 500)]
    [InlineData(10, false, -1)]
    [InlineData(10, true, 500)]
    public void LeavingARunningMatchForTenSecondsEndsTheMatch(int seconds, bool leavesBefore, int score)
    {
        // The state at the moment of the pause decides, not the one at the return: a player who
        // left before the battle keeps the 500 points even after ten seconds.
        PvpMatchControl.BattleState = leavesBefore ? PvpBattleState.unKnown : PvpBattleState.Gameing;
        MsgDispatcher.SendMessage(Ferrox.GlobalEventType.GamePause, true);
        (PvpMatchControl.BattleState, PvpMatchControl.CurScore) = (PvpBattleState.Gameing, 500);
        // Only the device's clock moves on and no frame runs, just as when the system halts a game
        // in the background.
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddSeconds(seconds);
        MsgDispatcher.SendMessage(Ferrox.GlobalEventType.GamePause, false);
        Assert.Equal(score, PvpMatchControl.CurScore);
    }

    [Theory]
    [InlineData(PvpBattleState.unKnown, 7, PLayerStateEnum.InRoom)]
    [InlineData(PvpBattleState.Gameing, 7, PLayerStateEnum.InRoom)]
    [InlineData(PvpBattleState.Gameing, 8, PLayerStateEnum.Idle)]
    [InlineData(PvpBattleState.Settling, 7, PLayerStateEnum.Idle)]
    public void AReconnectedPlayerReturnsOnlyToTheSameMatch(PvpBattleState battle, int room, PLayerStateEnum state)
    {
        // Puts the player into room 7 first, since the login answer is compared with this room.
        // Another room, or a match that is already being settled, leads to Idle.
        PvpMatchControl.PlayerStateChangeBroMsg(new SC_MATCH_PLAYER_STATE_CHANGE_NTF { State = PLayerStateEnum.InRoom, RoomId = 7, Mode = RankedMode });
        PvpMatchControl.BattleState = battle;
        PvpMatchControl.LoginRspMsg(new SC_MATCH_PLAYER_LOGIN { State = PLayerStateEnum.InRoom, RoomId = room });
        Assert.Equal(state, PvpMatchControl.State);
    }

    private static void EnterRoom(string told)
    {
        // Clears what an earlier call left behind, since some tests enter a room many times.
        PvpMatchControl.ResetMatchState();
        PvpMatchControl.RoomEnterRspMsg(new SC_MATCH_ROOM_ENTER { EntityId = MyEntityId, PlayerInfoMap = { [MyEntityId] = "{}", [OpponentEntityId] = told } });
    }

    // Twenty waves with the same boss, which comes alone.
    private static void StartMatchAgainstBosses()
    {
        PvpMatchControl.MyPlayerData = new PvpPlayerData { wavesInfo = [.. Enumerable.Repeat("1005_5", 20)] };
        EnterRoom("{}");
        PvpMatchControl.RoomAllPlayerReadyBroMsg(new SC_MATCH_ROOM_ALL_PLAYER_READY_NTF());
        // Set by hand, because no battle is really loaded here.
        PvpMatchControl.BattleState = PvpBattleState.Gameing;
    }

    /// <summary>
    /// Wraps one event in the packet that the service would send, so the test passes through the
    /// same handler as a real match.
    /// </summary>
    private static void ReceiveOpponentEvent(int id, string data)
    {
        var matchEvent = new PlayerClientEventData { Id = id, Data = data };
        var packet = new PlayerClientEventPacketData { EntitiyId = OpponentEntityId, EventDatas = { matchEvent } };
        PvpMatchControl.RoomPlayerClientEventBroMsg(new SC_ROOM_PLAYER_CLIENT_EVENT_NTF { EventPacketDatas = { packet } });
    }
}
