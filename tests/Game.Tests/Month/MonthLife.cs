using Pavik.LocalService.Tests;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Somebody's month with the game, from the first battle on. The program ends without a word again and again.</summary>
internal sealed class MonthLife : IDisposable
{
    private const int EndsOfProgram = 50;
    private const int MostTapsBetweenEnds = 80;
    private const int MostFramesUntilEnd = 8;
    private const int FramesOfArrival = 15;

    private readonly StoppedClock clock;
    private readonly PlayerRun player;
    private readonly Hand hand;
    private readonly Wanderer wanderer;
    private readonly Random dice = new(1);
    private Sitting? now;
    private int ends;
    private int told;
    private int flown;
    private int tapsUntilEnd;

    public MonthLife(TestService service, StoppedClock clock)
    {
        this.clock = clock;
        player = new PlayerRun(server: service, waits: true) { BeforeStart = BecomePlayer };
        player.Game.Options = player.Game.Options with { StepsPerSecond = 10, IsSilent = true };
        hand = new Hand(RunFrame);
        wanderer = new Wanderer(hand, Fight, Tell) { Tapped = CountTap };
        tapsUntilEnd = dice.Next(MostTapsBetweenEnds);
    }

    public List<string> Diary { get; } = [];

    public List<string> Errors => player.Game.Errors;

    public List<string> Complaints => wanderer.Complaints;

    public int Ends => ends;

    public List<DayReport> Days { get; } = [];

    private DayReport Today => Days[^1];

    private static int Power => PlayerPropertiesManager.Instance.GetTotalRank();

    public void Play(Sitting sitting)
    {
        now = sitting;
        if (sitting.IsFirst)
            Days.Add(new DayReport(sitting.Day));
        if (sitting.IsFirst)
            StartProgram(sitting.Begin - Time.UtcNow, isKilled: false);
        else
            SleepUntil(sitting.Begin);
        Diary.Add($"===== day {sitting.Day} {Time.LocalNow} cpu {System.Diagnostics.Process.GetCurrentProcess().TotalProcessorTime.TotalSeconds:0.0} power {Power}");
        if (sitting.IsFirst)
            Today.Power = (Power, Power);
        hand.Rest(FramesOfArrival);
        flown = 0;
        var known = OpenedScreens.Find().ToHashSet();
        (wanderer.Missions, wanderer.Battles, wanderer.Curiosity) = (sitting.IsFirst ? 2 : 1, 2, 8);
        wanderer.Follow(CallKind.Curiosity);
        Today.Power = (Today.Power.Before, Power);
        Today.Opened.AddRange(OpenedScreens.Find().Except(known));
        Today.Wants.AddRange(Offers.FindWants(flown));
    }

    public void Dispose() => player.Dispose();

    private void Tell(string line)
    {
        foreach (var error in Errors.Skip(told))
            Diary.Add($"ERROR {error}");
        told = Errors.Count;
        Diary.Add(line);
    }

    private void BecomePlayer()
    {
        NativeBridge.Current = new DesktopBridge();
        PavikMainControl.NewPlayersBeginAtHome = PavikMainControl.BeginsWithoutGuides = false;
        Runtime.Current.Device.LocalZone = MonthCalendar.Zone;
        Runtime.Current.Device.Reachability = now?.IsOnline == false ? Reachability.None : Reachability.LocalNetwork;
        clock.Now = Time.UtcNow;
    }

    private void StartProgram(TimeSpan later, bool isKilled)
        => player.Return(later, isKilled: isKilled, until: static () => Arrival.IsOver || GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));

    /// <summary>The game goes on behind other windows.</summary>
    private void SleepUntil(DateTime time)
    {
        RunFrame([new InputEvent(InputKind.Focus)]);
        Runtime.Current.Device.UtcNow = time;
        RunFrame([new InputEvent(InputKind.Focus, IsOn: true)]);
    }

    private void RunFrame(InputEvent[] input)
    {
        player.Game.Frame(1, input);
        clock.Now = Time.UtcNow;
    }

    private bool Fight()
    {
        flown++;
        Today.Modes.Add(StageConstData.Rules.Mode);
        return QuickFight.Decide();
    }

    private void CountTap(Call call)
    {
        if (call.Kind == CallKind.Take)
            Today.Taken++;
        if (ends == EndsOfProgram || --tapsUntilEnd > 0)
            return;
        tapsUntilEnd = dice.Next(MostTapsBetweenEnds);
        ends++;
        hand.Rest(dice.Next(MostFramesUntilEnd));
        Diary.Add($"The program ends in {WayOut.FrontName}.");
        StartProgram(default, isKilled: true);
        hand.Rest(FramesOfArrival);
    }
}
