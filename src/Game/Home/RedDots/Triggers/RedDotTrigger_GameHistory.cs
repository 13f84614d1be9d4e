namespace Proj_pavik;

/// <summary>Goals that were reached and wait to be taken.</summary>
[RedDot(RedDotType.GameHistory)]
public sealed class RedDotTrigger_GameHistory : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => GameHistoryControl.I.GetAllEnableHistory().Count;
}
