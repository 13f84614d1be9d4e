using Proj_pavik;

namespace Pavik.Players;

/// <summary>Lets a pilot fly a mission, from the home screen until it is won or lost.</summary>
public sealed class BotBattle
{
    private const int MaxFrames = 600 * 60;

    private readonly DelayedVision vision = new();
    private readonly Pilot pilot;
    private readonly List<(string Event, MsgDispatcher.EventHandler Listener)> listeners = [];
    private bool hasBegun;
    private bool isOver;
    private int frameCount;

    /// <param name="seed">Seeds all random numbers of the battle.</param>
    /// <param name="choose">Makes the pilot that sees through these eyes; by default one that can win the mission.</param>
    /// <param name="enter">Presses the buttons that lead from home into the battle. By default the battle begins at once.</param>
    public BotBattle(Mission mission, uint seed, Func<DelayedVision, Pilot>? choose = null, Action? enter = null)
    {
        pilot = choose?.Invoke(vision) ?? Pilot.CreateFor(mission, vision);
        Report = new BattleReport(mission);
        Listen(MyGlobalEventType.OnModel_Start, () =>
        {
            // Seeded once more, because random numbers drawn on the way from home would change the fight.
            Randomness.Shared = new SeededRandom(seed);
            hasBegun = true;
        });
        Listen(MyGlobalEventType.OnModel_Pass, () => Report.IsWon = isOver = true);
        Listen(MyGlobalEventType.OnModel_Fail, () => isOver = true);
        Listen(MyGlobalEventType.Player_BeAttack, Report.AddHit);

        Randomness.Shared = new SeededRandom(seed);
        PowerBoost.RaisePowerTo(mission.Recpower);
        if (enter is null)
            BattleStarter.Enter(mission);
        else
            enter();
    }

    public BattleReport Report { get; }

    /// <summary>Plays one frame; false when the battle is over.</summary>
    /// <param name="run">Runs one frame of the game with that input.</param>
    public bool PlayFrame(Action<InputEvent[]> run)
    {
        run(hasBegun ? pilot.GetNextInput() : []);
        if (hasBegun && GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle))
            Report.MeasureFrame(vision.UndelayedObjects);
        if (!isOver && ++frameCount < MaxFrames)
            return true;
        StopListening();
        return false;
    }

    /// <summary>Takes the rewards, and goes home.</summary>
    public void ReturnHome(Action<InputEvent[]> run)
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        while (!HomeArrival.IsHomeReady && ++frameCount < MaxFrames)
            run([]);
        StopListening();
    }

    private void StopListening()
    {
        foreach (var (name, listener) in listeners)
            MsgDispatcher.RemoveEventListener(name, listener);
        listeners.Clear();
    }

    private void Listen(string name, Action then)
    {
        MsgDispatcher.EventHandler listener = _ => then();
        listeners.Add((name, listener));
        MsgDispatcher.AddEventListener(name, listener);
    }
}
