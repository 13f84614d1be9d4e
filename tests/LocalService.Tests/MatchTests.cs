/*
 * Checks matchmaking and rooms from the players' side, through sockets. A test gets its own
 * service on a manual clock, logs players in, sends search requests, and moves the clock to the
 * point where a match is found or a room ends. Notices and answers share a connection and are read
 * in the order of arrival, so a test has to take pending notices before it can check an answer.
 * That order also serves as proof: if the expected answer is read next, no notice came before it.
 */
using Google.Protobuf;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Tests;

public sealed class MatchTests : IAsyncLifetime
{
    private const int RankedMode = 1;
    private const int SurvivalMode = 2;

    private readonly ManualClock clock = new();
    private TestService service = null!;

    /// <summary>
    /// xUnit makes a new instance for each test case, so rooms are numbered from 1 again and the
    /// clock starts afresh.
    /// </summary>
    public async ValueTask InitializeAsync() => service = await TestService.Start(settings => settings with { Clock = clock });

    public ValueTask DisposeAsync() => service.DisposeAsync();

    [Fact]
    public async Task TwoMatchedPlayersReceiveEachOthersEvents()
    {
        using var ann = await MatchClient.ConnectAndLogIn(service, "ann");
        using var bob = await MatchClient.ConnectAndLogIn(service, "bob");
        // Ann accepts scores from 900 to 1100 and Bob from 950 to 1150, so each suits the other
        // from the start.
        Assert.Equal(new SC_MATCH_APPLY { Mode = SurvivalMode }, await ann.Ask(CreateSearchRequest(1000, "ann", SurvivalMode)));
        await bob.Ask(CreateSearchRequest(1050, "bob", SurvivalMode));
        Assert.Equal(Errcode.MatchNotAssignedRoom, await ann.SendAndGetError(new CS_MATCH_ROOM_ENTER { RoomId = 1 }));
        clock.Advance(1.6);
        var found = new SC_MATCH_PLAYER_STATE_CHANGE_NTF { State = PLayerStateEnum.OutRoom, RoomId = 1, Mode = SurvivalMode };
        Assert.Equal(found, await ann.ReceiveNotice());
        Assert.Equal(found, await bob.ReceiveNotice());

        // The keys are the entity numbers. They don't follow the order of entering: Bob enters
        // first and is still number 2.
        var players = new Dictionary<int, string> { [1] = CreatePlayerData("ann"), [2] = CreatePlayerData("bob") };
        Assert.Equal(Errcode.MatchRoomNotExistent, await bob.SendAndGetError(new CS_MATCH_ROOM_ENTER { RoomId = 2 }));
        Assert.Equal(new SC_MATCH_ROOM_ENTER { EntityId = 2, PlayerInfoMap = { players } }, await bob.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 1 }));
        Assert.Equal(new SC_MATCH_ROOM_ENTER { EntityId = 1, PlayerInfoMap = { players } }, await ann.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 1 }));
        Assert.IsType<SC_MATCH_ROOM_ALL_PLAYER_READY_NTF>(await ann.ReceiveNotice());
        Assert.IsType<SC_MATCH_ROOM_ALL_PLAYER_READY_NTF>(await bob.ReceiveNotice());

        // Invalid events are left out, and if nothing else is sent, the other player gets no message.
        PlayerClientEventData[] good = [CreateEvent(1, """{"curScore":5}"""), CreateEvent(8, "")];
        // The numbers 0 and 9 are refused, while 1 and 8 pass. Data has to be empty or a JSON
        // object: 5 is valid JSON but no object, { is cut short, and the last text is too long
        // with 268 characters.
        PlayerClientEventData[] bad =
        [
            CreateEvent(0, ""),
            CreateEvent(9, ""),
            CreateEvent(1, "5"),
            CreateEvent(1, "{"),
            CreateEvent(1, $$"""{"value":"{{new string('x', 256)}}"}"""),
        ];
        // Had these been passed on, the notice would be read as the answer to the next request,
        // and its type check would fail.
        Assert.IsType<SC_MATCH_ROOM_CLIENT_NTF>(await ann.Ask(new CS_MATCH_ROOM_CLIENT_NTF { Events = { bad } }));
        Assert.IsType<SC_MATCH_ROOM_CLIENT_NTF>(await ann.Ask(new CS_MATCH_ROOM_CLIENT_NTF { Events = { good, bad } }));
        var told = new SC_ROOM_PLAYER_CLIENT_EVENT_NTF
        {
            EventPacketDatas = { new PlayerClientEventPacketData { EntitiyId = 1, EventDatas = { good } } }, Mode = SurvivalMode,
        };
        Assert.Equal(told, await ann.ReceiveNotice());
        Assert.Equal(told, await bob.ReceiveNotice());

        // One player's finish leaves the other in the room: Bob's heartbeat is still answered, and
        // after his own finish he can search again.
        Assert.Equal(new SC_MATCH_ROOM_FINISH { Mode = SurvivalMode }, await ann.Ask(new CS_MATCH_ROOM_FINISH()));
        Assert.IsType<SC_MATCH_ROOM_HEART_BEAT>(await bob.Ask(new CS_MATCH_ROOM_HEART_BEAT()));
        await bob.Ask(new CS_MATCH_ROOM_FINISH());
        Assert.Equal(new SC_MATCH_APPLY { Mode = RankedMode }, await bob.Ask(CreateSearchRequest(1000, "bob")));
    }

    /// <param name="heard">How many of the events that were sent in five seconds reach the other player.</param>
    [Theory]
    [InlineData(3, 1, 15)]
    [InlineData(50, 1, 120)]
    [InlineData(2, 5000, 120)]
    public async Task EventsFromAPlayerAreRateLimited(int packetsInSecond, int eventsInPacket, int heard)
    {
        using var ann = await MatchClient.ConnectAndLogIn(service, "ann");
        await ann.Ask(CreateSearchRequest(1000, "ann", robots: 1));
        clock.Advance(7.1);
        await ann.ReceiveNotice();
        await ann.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 1 });
        await ann.ReceiveNotice();
        var told = new CS_MATCH_ROOM_CLIENT_NTF { Events = { Enumerable.Repeat(CreateEvent(5, ""), eventsInPacket) } };
        var count = 0;
        // Five seconds of sending: 3 packets a second give 15 events, which all pass; 50 give 250
        // events, and 2 with 5000 each give 50,000, and of both just 120 pass.
        for (var i = 0; i < 5 * packetsInSecond; i++)
        {
            await ann.Ask(told);
            // Events that are passed on come before the answer to this request.
            if (await ann.Ask(new CS_MATCH_ROOM_HEART_BEAT()) is SC_ROOM_PLAYER_CLIENT_EVENT_NTF passedOn)
            {
                count += passedOn.EventPacketDatas.Single().EventDatas.Count;
                // The notice took the place of the heartbeat's answer, so that answer is still to
                // come. Reading it here keeps requests and answers in step.
                await ann.ReceiveNotice();
            }

            if ((i + 1) % packetsInSecond == 0)
                clock.Advance(1);
        }

        Assert.Equal(heard, count);
    }

    [Fact]
    public async Task RequestsThatDoNotFitTheMatchStateAreRefused()
    {
        using var ann = await MatchClient.ConnectAndLogIn(service, "ann");
        (IMessage Request, Errcode Idle, Errcode Matching)[] cases =
        [
            (new CS_MATCH_CANCEL(), Errcode.MatchPlayerStateErr, Errcode.MatchOk),
            (new CS_MATCH_ROOM_CLIENT_NTF { Events = { CreateEvent(5, "") } }, Errcode.MatchPlayerStateErr, Errcode.MatchPlayerStateErr),
            (new CS_MATCH_ROOM_HEART_BEAT(), Errcode.MatchPlayerStateErr, Errcode.MatchPlayerStateErr),
            (new CS_MATCH_ROOM_ENTER(), Errcode.MatchNotAssignedRoom, Errcode.MatchNotAssignedRoom),
            (CreateSearchRequest(0, "ann", mode: 3), Errcode.MatchRequestErr, Errcode.MatchPlayerStateNotIdle),
            (CreateSearchRequest(0, new string('x', 4096)), Errcode.MatchPlayerDataErr, Errcode.MatchPlayerStateNotIdle),
            (new CS_MATCH_ROOM_FINISH(), Errcode.MatchOk, Errcode.MatchOk),
        ];
        // A refused request must leave the player idle, or the search after it wouldn't give
        // MatchOk. During a search the state is checked before the contents, so mode 3 and the
        // overlong name no longer give their own errors. The finish makes the player idle for the
        // next case, even if the request has already ended the search.
        foreach (var (request, whenIdle, whenMatching) in cases)
        {
            Assert.Equal(whenIdle, await ann.SendAndGetError(request));
            Assert.Equal(Errcode.MatchOk, await ann.SendAndGetError(CreateSearchRequest(1000, "ann")));
            Assert.Equal(whenMatching, await ann.SendAndGetError(request));
            await ann.Ask(new CS_MATCH_ROOM_FINISH());
        }

        // A valid token isn't enough: this connection hasn't sent the match login.
        using var stranger = await MatchClient.Connect(service, ann.Token, ann.PlayerId);
        Assert.Equal(Errcode.MatchNotLogin, await stranger.SendAndGetError(new CS_MATCH_CANCEL()));
    }

    /// <param name="other">The other player's score; 0 for no other player, -1 for one who is only logged in, -2 for one who is in a match.</param>
    [Theory]
    [InlineData(0, 0, 3.9, 7.1, true)]
    [InlineData(0, -1, 19.9, 20.1, true)]
    [InlineData(1, -1, 11.9, 12.1, true)]
    [InlineData(1, -2, 3.9, 7.1, true)]
    [InlineData(0, 1150, 4.9, 5.1, false)]
    [InlineData(0, 5000, 19.9, 20.1, false)]
    [InlineData(1, 5000, 3.9, 7.1, false)]
    public async Task MatchmakingFallsBackToAnyOpponentOrARobot(int robots, int other, double soonest, double latest, bool isRobot)
    {
        // A free player who is merely logged in delays the robot, from at most 7.1 seconds to
        // about 12 with robots allowed and about 20 without, which is TimeMaxWait. A player in a
        // match doesn't count.
        using var bob = other == 0 ? null : await MatchClient.ConnectAndLogIn(service, "bob");
        if (other == -2)
        {
            await bob!.Ask(CreateSearchRequest(1000, "bob", robots: 1));
            clock.Advance(7.1);
            await bob.ReceiveNotice();
        }

        using var ann = await MatchClient.ConnectAndLogIn(service, "ann");
        await ann.Ask(CreateSearchRequest(1000, "ann", robots: robots));
        if (other > 0)
        {
            // With 1150, Bob is outside Ann's first range of 900 to 1100, and Ann outside his of
            // 1050 to 1250. After 5000 milliseconds the wider ranges, 800 to 1200 and 950 to 1350,
            // let them meet.
            var wish = CreateSearchRequest(other, "bob");
            // A player who names no bounds for the opponent's score suits nobody, and is found only by a player who has waited long enough to take anybody.
            if (other == 5000)
                wish.MatchBoundaryMap.Clear();
            await bob!.Ask(wish);
        }

        clock.Advance(soonest);
        // Any earlier message would come before this answer, so there was none.
        Assert.Equal(Errcode.MatchPlayerStateNotIdle, await ann.SendAndGetError(CreateSearchRequest(1000, "ann")));
        clock.Advance(latest - soonest);
        var found = Assert.IsType<SC_MATCH_PLAYER_STATE_CHANGE_NTF>(await ann.ReceiveNotice());
        Assert.Equal(PLayerStateEnum.OutRoom, found.State);
        var entered = Assert.IsType<SC_MATCH_ROOM_ENTER>(await ann.Ask(new CS_MATCH_ROOM_ENTER { RoomId = found.RoomId }));
        Assert.Equal(isRobot ? (1, 1) : (0, 2), (entered.RobotNum, entered.PlayerInfoMap.Count));
        if (isRobot)
            Assert.IsType<SC_MATCH_ROOM_ALL_PLAYER_READY_NTF>(await ann.ReceiveNotice());
    }

    [Fact]
    public async Task ADisconnectedPlayersPlaceInARoomIsKeptForAWhile()
    {
        using var ann = await MatchClient.ConnectAndLogIn(service, "ann");
        await ann.Ask(CreateSearchRequest(1000, "ann", robots: 1));
        var line = ann;
        // The first case drops the connection during a search, which is gone after 1 second. The
        // second enters a room and finds the place kept after 19 seconds. The third is still in
        // that room, so it sets up nothing, and finds the place lost after 21.
        foreach (var (away, state) in new[] { (1, PLayerStateEnum.Idle), (19, PLayerStateEnum.InRoom), (21, PLayerStateEnum.Idle) })
        {
            if (state == PLayerStateEnum.InRoom)
            {
                await line.Ask(CreateSearchRequest(1000, "ann", robots: 1));
                clock.Advance(7.1);
                await line.ReceiveNotice();
                await line.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 1 });
                await line.ReceiveNotice();
            }

            // The service notices the closed connection a moment later, and notes the time.
            var heard = clock.WaitForNextReading();
            line.Dispose();
            // Without this wait the clock could move before the service notes the time of leaving,
            // and the absence would count as shorter than it was.
            await heard;
            clock.Advance(away);
            line = await MatchClient.Connect(service, ann.Token, ann.PlayerId);
            Assert.Equal(state, Assert.IsType<SC_MATCH_PLAYER_LOGIN>(await line.LogIn()).State);
        }

        // A player who sends nothing for half a minute counts as gone, even if messages still reach that player.
        await line.Ask(CreateSearchRequest(1000, "ann", robots: 1));
        clock.Advance(7.1);
        await line.ReceiveNotice();
        await line.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 2 });
        await line.ReceiveNotice();
        // The heartbeat after 29 seconds starts the half minute anew; then 30.1 seconds of silence
        // exceed it.
        clock.Advance(29);
        await line.Ask(new CS_MATCH_ROOM_HEART_BEAT());
        clock.Advance(30.1);
        Assert.Equal(new SC_MATCH_PLAYER_STATE_CHANGE_NTF { Mode = RankedMode }, await line.ReceiveNotice());
        line.Dispose();
    }

    [Fact]
    public async Task ARoomThatIsNotReadyInTimeEnds()
    {
        using var ann = await MatchClient.ConnectAndLogIn(service, "ann");
        using var bob = await MatchClient.ConnectAndLogIn(service, "bob");
        await ann.Ask(CreateSearchRequest(1000, "ann"));
        await bob.Ask(CreateSearchRequest(1000, "bob"));
        clock.Advance(1.6);
        await ann.ReceiveNotice();
        await ann.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 1 });
        clock.Advance(15);
        // The heartbeat keeps Ann from counting as silent, so what ends the room after 30 seconds
        // is that Bob hasn't entered.
        await ann.Ask(new CS_MATCH_ROOM_HEART_BEAT());
        clock.Advance(15);
        Assert.Equal(new SC_MATCH_PLAYER_STATE_CHANGE_NTF { Mode = RankedMode }, await ann.ReceiveNotice());
    }

    /// <summary>
    /// The keys of the boundary map are waiting times in milliseconds: for score 1000, opponents
    /// from 900 to 1100 suit at once, and from 800 to 1200 after 5 seconds. After TimeMaxWait, 20
    /// seconds, anybody will do.
    /// </summary>
    private static CS_MATCH_APPLY CreateSearchRequest(long score, string name, int mode = RankedMode, int robots = 0) => new()
    {
        Mode = mode, RoomSize = 2, RobotNum = robots, MatchScore = score, TimeMaxWait = 20_000, PlayerData = CreatePlayerData(name),
        MatchBoundaryMap =
        {
            [0] = new PlayerMatchBoundary { MatchScoreMin = score - 100, MatchScoreMax = score + 100 },
            [5000] = new PlayerMatchBoundary { MatchScoreMin = score - 200, MatchScoreMax = score + 200 },
        },
    };

    /// <summary>
    /// The name goes into the JSON unescaped, so it must hold no quotes or backslashes.
    /// </summary>
    private static string CreatePlayerData(string name) => $$"""{"nickName":"{{name}}"}""";

    private static PlayerClientEventData CreateEvent(int id, string data) => new() { Id = id, Data = data };
}
