namespace Proj_pavik;

/// <summary>A goal was reached and waits to be taken.</summary>
[RedDot(RedDotType.GameHistory)]
public sealed class RedDotTrigger_GameHistory : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => GameHistoryControl.I.GetAllEnableHistory().Count > 0;
}
