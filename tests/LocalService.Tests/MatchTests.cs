using Google.Protobuf;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Tests;

public sealed class MatchTests : IAsyncLifetime
{
    private const int Ranked = 1;
    private const int Survival = 2;

    private readonly HandClock clock = new();
    private TestService service = null!;

    public async ValueTask InitializeAsync() => service = await TestService.Start(settings => settings with { Clock = clock });

    public ValueTask DisposeAsync() => service.DisposeAsync();

    [Fact]
    public async Task TwoMatchedPlayersReceiveEachOthersEvents()
    {
        using var ann = await MatchGame.Begin(service, "ann");
        using var bob = await MatchGame.Begin(service, "bob");
        Assert.Equal(new SC_MATCH_APPLY { Mode = Survival }, await ann.Ask(Wish(1000, "ann", Survival)));
        await bob.Ask(Wish(1050, "bob", Survival));
        Assert.Equal(Errcode.MatchNotAssignedRoom, await ann.Refusal(new CS_MATCH_ROOM_ENTER { RoomId = 1 }));
        clock.Advance(1.6);
        var found = new SC_MATCH_PLAYER_STATE_CHANGE_NTF { State = PLayerStateEnum.OutRoom, RoomId = 1, Mode = Survival };
        Assert.Equal(found, await ann.Hear());
        Assert.Equal(found, await bob.Hear());

        var players = new Dictionary<int, string> { [1] = Data("ann"), [2] = Data("bob") };
        Assert.Equal(Errcode.MatchRoomNotExistent, await bob.Refusal(new CS_MATCH_ROOM_ENTER { RoomId = 2 }));
        Assert.Equal(new SC_MATCH_ROOM_ENTER { EntityId = 2, PlayerInfoMap = { players } }, await bob.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 1 }));
        Assert.Equal(new SC_MATCH_ROOM_ENTER { EntityId = 1, PlayerInfoMap = { players } }, await ann.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 1 }));
        Assert.IsType<SC_MATCH_ROOM_ALL_PLAYER_READY_NTF>(await ann.Hear());
        Assert.IsType<SC_MATCH_ROOM_ALL_PLAYER_READY_NTF>(await bob.Hear());

        // Invalid events are left out, and if nothing else is sent, the other player gets no message.
        PlayerClientEventData[] good = [Event(1, """{"curScore":5}"""), Event(8, "")];
        PlayerClientEventData[] bad = [Event(0, ""), Event(9, ""), Event(1, "5"), Event(1, "{"), Event(1, $$"""{"value":"{{new string('x', 256)}}"}""")];
        Assert.IsType<SC_MATCH_ROOM_CLIENT_NTF>(await ann.Ask(new CS_MATCH_ROOM_CLIENT_NTF { Events = { bad } }));
        Assert.IsType<SC_MATCH_ROOM_CLIENT_NTF>(await ann.Ask(new CS_MATCH_ROOM_CLIENT_NTF { Events = { good, bad } }));
        var told = new SC_ROOM_PLAYER_CLIENT_EVENT_NTF
        {
            EventPacketDatas = { new PlayerClientEventPacketData { EntitiyId = 1, EventDatas = { good } } }, Mode = Survival,
        };
        Assert.Equal(told, await ann.Hear());
        Assert.Equal(told, await bob.Hear());

        Assert.Equal(new SC_MATCH_ROOM_FINISH { Mode = Survival }, await ann.Ask(new CS_MATCH_ROOM_FINISH()));
        Assert.IsType<SC_MATCH_ROOM_HEART_BEAT>(await bob.Ask(new CS_MATCH_ROOM_HEART_BEAT()));
        await bob.Ask(new CS_MATCH_ROOM_FINISH());
        Assert.Equal(new SC_MATCH_APPLY { Mode = Ranked }, await bob.Ask(Wish(1000, "bob")));
    }

    /// <param name="heard">How many of the events that were sent in five seconds reach the other player.</param>
    [Theory]
    [InlineData(3, 1, 15)]
    [InlineData(50, 1, 120)]
    [InlineData(2, 5000, 120)]
    public async Task EventsFromAPlayerAreRateLimited(int packetsInSecond, int eventsInPacket, int heard)
    {
        using var ann = await MatchGame.Begin(service, "ann");
        await ann.Ask(Wish(1000, "ann", robots: 1));
        clock.Advance(7.1);
        await ann.Hear();
        await ann.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 1 });
        await ann.Hear();
        var told = new CS_MATCH_ROOM_CLIENT_NTF { Events = { Enumerable.Repeat(Event(5, ""), eventsInPacket) } };
        var count = 0;
        for (var i = 0; i < 5 * packetsInSecond; i++)
        {
            await ann.Ask(told);
            // Events that are passed on come before the answer to this request.
            if (await ann.Ask(new CS_MATCH_ROOM_HEART_BEAT()) is SC_ROOM_PLAYER_CLIENT_EVENT_NTF passedOn)
            {
                count += passedOn.EventPacketDatas.Single().EventDatas.Count;
                await ann.Hear();
            }

            if ((i + 1) % packetsInSecond == 0)
                clock.Advance(1);
        }

        Assert.Equal(heard, count);
    }

    [Fact]
    public async Task RequestsThatDoNotFitTheMatchStateAreRefused()
    {
        using var ann = await MatchGame.Begin(service, "ann");
        (IMessage Request, Errcode Idle, Errcode Matching)[] cases =
        [
            (new CS_MATCH_CANCEL(), Errcode.MatchPlayerStateErr, Errcode.MatchOk),
            (new CS_MATCH_ROOM_CLIENT_NTF { Events = { Event(5, "") } }, Errcode.MatchPlayerStateErr, Errcode.MatchPlayerStateErr),
            (new CS_MATCH_ROOM_HEART_BEAT(), Errcode.MatchPlayerStateErr, Errcode.MatchPlayerStateErr),
            (new CS_MATCH_ROOM_ENTER(), Errcode.MatchNotAssignedRoom, Errcode.MatchNotAssignedRoom),
            (Wish(0, "ann", mode: 3), Errcode.MatchRequestErr, Errcode.MatchPlayerStateNotIdle),
            (Wish(0, new string('x', 4096)), Errcode.MatchPlayerDataErr, Errcode.MatchPlayerStateNotIdle),
            (new CS_MATCH_ROOM_FINISH(), Errcode.MatchOk, Errcode.MatchOk),
        ];
        foreach (var (request, whenIdle, whenMatching) in cases)
        {
            Assert.Equal(whenIdle, await ann.Refusal(request));
            Assert.Equal(Errcode.MatchOk, await ann.Refusal(Wish(1000, "ann")));
            Assert.Equal(whenMatching, await ann.Refusal(request));
            await ann.Ask(new CS_MATCH_ROOM_FINISH());
        }

        using var stranger = await MatchGame.Connect(service, ann.Token, ann.Player);
        Assert.Equal(Errcode.MatchNotLogin, await stranger.Refusal(new CS_MATCH_CANCEL()));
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
        using var bob = other == 0 ? null : await MatchGame.Begin(service, "bob");
        if (other == -2)
        {
            await bob!.Ask(Wish(1000, "bob", robots: 1));
            clock.Advance(7.1);
            await bob.Hear();
        }

        using var ann = await MatchGame.Begin(service, "ann");
        await ann.Ask(Wish(1000, "ann", robots: robots));
        if (other > 0)
        {
            var wish = Wish(other, "bob");
            // A player who names no bounds for the opponent's score suits nobody, and is found only by a player who has waited long enough to take anybody.
            if (other == 5000)
                wish.MatchBoundaryMap.Clear();
            await bob!.Ask(wish);
        }

        clock.Advance(soonest);
        // Any earlier message would come before this answer, so there was none.
        Assert.Equal(Errcode.MatchPlayerStateNotIdle, await ann.Refusal(Wish(1000, "ann")));
        clock.Advance(latest - soonest);
        var found = Assert.IsType<SC_MATCH_PLAYER_STATE_CHANGE_NTF>(await ann.Hear());
        Assert.Equal(PLayerStateEnum.OutRoom, found.State);
        var entered = Assert.IsType<SC_MATCH_ROOM_ENTER>(await ann.Ask(new CS_MATCH_ROOM_ENTER { RoomId = found.RoomId }));
        Assert.Equal(isRobot ? (1, 1) : (0, 2), (entered.RobotNum, entered.PlayerInfoMap.Count));
        if (isRobot)
            Assert.IsType<SC_MATCH_ROOM_ALL_PLAYER_READY_NTF>(await ann.Hear());
    }

    [Fact]
    public async Task ADisconnectedPlayersPlaceInARoomIsKeptForAWhile()
    {
        using var ann = await MatchGame.Begin(service, "ann");
        await ann.Ask(Wish(1000, "ann", robots: 1));
        var line = ann;
        foreach (var (away, state) in new[] { (1, PLayerStateEnum.Idle), (19, PLayerStateEnum.InRoom), (21, PLayerStateEnum.Idle) })
        {
            if (state == PLayerStateEnum.InRoom)
            {
                await line.Ask(Wish(1000, "ann", robots: 1));
                clock.Advance(7.1);
                await line.Hear();
                await line.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 1 });
                await line.Hear();
            }

            // The service notices the closed connection a moment later, and notes the time.
            var heard = clock.NextLook();
            line.Dispose();
            await heard;
            clock.Advance(away);
            line = await MatchGame.Connect(service, ann.Token, ann.Player);
            Assert.Equal(state, Assert.IsType<SC_MATCH_PLAYER_LOGIN>(await line.LogIn()).State);
        }

        // A player who sends nothing for half a minute counts as gone, even if messages still reach that player.
        await line.Ask(Wish(1000, "ann", robots: 1));
        clock.Advance(7.1);
        await line.Hear();
        await line.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 2 });
        await line.Hear();
        clock.Advance(29);
        await line.Ask(new CS_MATCH_ROOM_HEART_BEAT());
        clock.Advance(30.1);
        Assert.Equal(new SC_MATCH_PLAYER_STATE_CHANGE_NTF { Mode = Ranked }, await line.Hear());
        line.Dispose();
    }

    [Fact]
    public async Task ARoomThatIsNotReadyInTimeEnds()
    {
        using var ann = await MatchGame.Begin(service, "ann");
        using var bob = await MatchGame.Begin(service, "bob");
        await ann.Ask(Wish(1000, "ann"));
        await bob.Ask(Wish(1000, "bob"));
        clock.Advance(1.6);
        await ann.Hear();
        await ann.Ask(new CS_MATCH_ROOM_ENTER { RoomId = 1 });
        clock.Advance(15);
        await ann.Ask(new CS_MATCH_ROOM_HEART_BEAT());
        clock.Advance(15);
        Assert.Equal(new SC_MATCH_PLAYER_STATE_CHANGE_NTF { Mode = Ranked }, await ann.Hear());
    }

    private static CS_MATCH_APPLY Wish(long score, string name, int mode = Ranked, int robots = 0) => new()
    {
        Mode = mode, RoomSize = 2, RobotNum = robots, MatchScore = score, TimeMaxWait = 20_000, PlayerData = Data(name),
        MatchBoundaryMap =
        {
            [0] = new PlayerMatchBoundary { MatchScoreMin = score - 100, MatchScoreMax = score + 100 },
            [5000] = new PlayerMatchBoundary { MatchScoreMin = score - 200, MatchScoreMax = score + 200 },
        },
    };

    private static string Data(string name) => $$"""{"nickName":"{{name}}"}""";

    private static PlayerClientEventData Event(int id, string data) => new() { Id = id, Data = data };
}
