using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Flies a battle that has begun, with the ship as the player has it.</summary>
internal sealed class BattleAutopilot(Studio studio)
{
    private const int FramesPerSecond = 60;
    private const int MaxSeconds = 240;

    /// <param name="look">Called after each second.</param>
    /// <returns>Whether the battle was won.</returns>
    public bool Fly(Action<int> look)
    {
        var pilot = Pilot.CreateFor(HomeDataCenter.CurMission!, new DelayedVision());
        var isWon = false;
        var isOver = false;
        MsgDispatcher.EventHandler win = _ => isWon = isOver = true;
        MsgDispatcher.EventHandler lose = _ => isOver = true;
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Pass, win);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Fail, lose);
        for (var frame = 1; !isOver && frame < MaxSeconds * FramesPerSecond; frame++)
        {
            studio.RunFrame(pilot.GetNextInput());
            if (frame % FramesPerSecond == 0)
                look(frame / FramesPerSecond);
        }

        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Pass, win);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Fail, lose);
        // Lifts the finger that has steered the ship.
        studio.RunFrame([new InputEvent(InputKind.PointerUp)]);
        return isOver ? isWon : QuickFight.FinishBattleByPower();
    }
}
