using Proj_pavik;
using Proj_pavik.PbClientMsg;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Game.Tests;

/// <summary>Tests the messages of matches: what the game asks the service for, and how it treats everything that the opponent's game may report.</summary>
public sealed class MatchExchangeTests : IDisposable
{
    private const int Me = 1;
    private const int Other = 2;

    private readonly PlayerRun player = new();

    private static PvpMatchControl Match => PvpMatchControl.I;

    public void Dispose() => player.Dispose();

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
        Assert.Equal(robots == 1 ? [0] : [0, 5000, 10_000, 15_000], wish.MatchBoundaryMap.Keys.Order());
    }

    [Fact]
    public void InvalidOpponentDataIsCorrectedOrRejected()
    {
        Match.MyPlayerData = new PvpPlayerData { wavesInfo = ChallengeControl.I.PVPModelWaves(100, 20) };
        Enter("""{"nickName":"Tilda","avatar":-7,"rankScore":-5,"BaseAtk":2147483647,"shipIds":[0,-5],"wavesInfo":["1001_0","../../x"]}""");
        var other = Match.EnemyPlayerData!;
        Assert.Equal(("Tilda", 1, 0, 100_000_000), (other.nickName, other.avatar, other.rankScore, other.BaseAtk));
        Assert.Empty(other.shipIds);
        Assert.All(Enumerable.Range(0, 20), static wave => Assert.NotNull(Match.GetChildWaveByIndex(wave)));
        Assert.Null(Match.GetChildWaveByIndex(20));

        Enter("""{"BaseAtk":-1}""");
        Assert.Equal(ConfigMgr.Instance.constSettingConfig.BaseAtk, Match.EnemyPlayerData!.BaseAtk);

        // If nothing is known of the other player, there is no match.
        Enter("""{"nickName":5}""");
        Assert.Null(Match.EnemyPlayerData);
        Match.RoomEnterRspMsg(new SC_MATCH_ROOM_ENTER { EntityId = Me, PlayerInfoMap = { [Me] = "{}" } });
        Assert.Null(Match.EnemyPlayerData);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ReportsOfTheOpponentCountUntilARobotTakesOver()
    {
        BeginAgainstBosses();
        (int Id, string Data)[] told =
        [
            (3, """{"waveIndex":1}"""), (3, """{"waveIndex":2000}"""), (2, """{"fireLv":4}"""), (2, """{"fireLv":-1}"""), (1, "[]"), (1, "{"), (99, ""),
            (1, """{"curScore":80,"curHpPer":"high"}"""), (1, """{"curScore":80,"curHpPer":1e30}"""),
        ];
        foreach (var (id, data) in told)
            Hear(id, data);
        Assert.Equal((80, 1, 4, false), (Match.EnemyScore, Match.EnemyWave, Match.EnemyFireLv, Match.EnemyDie));

        Match.SwitchEnemyToRobot();
        Hear(4, """{"curScore":5}""");
        Assert.False(Match.EnemyDie);
        Assert.Empty(player.Game.Errors);
    }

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
        BeginAgainstBosses();
        player.Game.Frame(60 * seconds);
        Hear(1, $$"""{"curScore":{{toldScore}},"curHpPer":100}""");
        Hear(3, $$"""{"waveIndex":{{toldWave}}}""");
        Hear(5, "");
        Assert.Equal((score, wave, isDone), (Match.EnemyScore, Match.EnemyWave, Match.WaveEndEnemy));
    }

    [Fact]
    public void WavesThatAMatchCannotHaveAreRejected()
    {
        var drawn = Enumerable.Range(0, 300).Select(static _ => ChallengeControl.I.PVPModelWaves(100, 20)).ToArray();
        Match.MyPlayerData = new PvpPlayerData { wavesInfo = drawn[0] };
        foreach (var waves in drawn)
            Assert.Equal(waves, Tell(waves));
        var shortest = Enumerable.Range(0, 20).Select(place => drawn.Select(waves => waves[place]).MinBy(FindSeconds)!);
        foreach (var waves in (IEnumerable<string>[])[Enumerable.Repeat("1005_5", 20), shortest, drawn[1].Append("1001_1"), []])
            Assert.Equal(drawn[0], Tell(waves));

        static IEnumerable<string> Tell(IEnumerable<string> waves)
        {
            Enter($$"""{"wavesInfo":["{{string.Join("\",\"", waves)}}"]}""");
            return Match.EnemyPlayerData!.wavesInfo;
        }

        static float FindSeconds(string wave)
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
        Match.BattleState = leavesBefore ? PvpBattleState.unKnown : PvpBattleState.Gameing;
        MsgDispatcher.SendMessage(Ferrox.GlobalEventType.GamePause, true);
        (Match.BattleState, Match.CurScore) = (PvpBattleState.Gameing, 500);
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddSeconds(seconds);
        MsgDispatcher.SendMessage(Ferrox.GlobalEventType.GamePause, false);
        Assert.Equal(score, Match.CurScore);
    }

    [Theory]
    [InlineData(PvpBattleState.unKnown, 7, PLayerStateEnum.InRoom)]
    [InlineData(PvpBattleState.Gameing, 7, PLayerStateEnum.InRoom)]
    [InlineData(PvpBattleState.Gameing, 8, PLayerStateEnum.Idle)]
    [InlineData(PvpBattleState.Settling, 7, PLayerStateEnum.Idle)]
    public void AReconnectedPlayerReturnsOnlyToTheSameMatch(PvpBattleState battle, int room, PLayerStateEnum state)
    {
        Match.PlayerStateChangeBroMsg(new SC_MATCH_PLAYER_STATE_CHANGE_NTF { State = PLayerStateEnum.InRoom, RoomId = 7, Mode = RankedMode });
        Match.BattleState = battle;
        Match.LoginRspMsg(new SC_MATCH_PLAYER_LOGIN { State = PLayerStateEnum.InRoom, RoomId = room });
        Assert.Equal(state, Match.State);
    }

    private static void Enter(string told)
    {
        Match.ResetMatchState();
        Match.RoomEnterRspMsg(new SC_MATCH_ROOM_ENTER { EntityId = Me, PlayerInfoMap = { [Me] = "{}", [Other] = told } });
    }

    // Twenty waves with the same boss, which comes alone.
    private static void BeginAgainstBosses()
    {
        Match.MyPlayerData = new PvpPlayerData { wavesInfo = [.. Enumerable.Repeat("1005_5", 20)] };
        Enter("{}");
        Match.RoomAllPlayerReadyBroMsg(new SC_MATCH_ROOM_ALL_PLAYER_READY_NTF());
        Match.BattleState = PvpBattleState.Gameing;
    }

    private static void Hear(int id, string data) => Match.RoomPlayerClientEventBroMsg(new SC_ROOM_PLAYER_CLIENT_EVENT_NTF
    {
        EventPacketDatas = { new PlayerClientEventPacketData { EntitiyId = Other, EventDatas = { new PlayerClientEventData { Id = id, Data = data } } } },
    });
}
