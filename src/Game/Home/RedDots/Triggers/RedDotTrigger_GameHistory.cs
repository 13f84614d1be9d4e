namespace Proj_pavik;

/// <summary>Counts the long-term goals (<see cref="GameHistoryControl"/>) whose reward can be taken.</summary>
[RedDot(RedDotType.GameHistory)]
public sealed class RedDotTrigger_GameHistory : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => GameHistoryControl.I.GetAllEnableHistory().Count;
}
