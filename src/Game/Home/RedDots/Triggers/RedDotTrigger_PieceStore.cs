namespace Proj_pavik;

/// <summary>Something waits in the store for ship parts.</summary>
[RedDot(RedDotType.PieceStore)]
public sealed class RedDotTrigger_PieceStore : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => PieceStoreControl.I.CheckRedDot();
}
