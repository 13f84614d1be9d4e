namespace Proj_pavik;

/// <summary>Shown while the player can draw a pilot for free.</summary>
[RedDot(RedDotType.PilotDraw)]
public sealed class RedDotTrigger_PilotDraw : CountingRedDotTrigger
{
    private static bool IsUnlocked
        => HomeControl.CheckJumpUI(UIEnum.ShopUI, showMessage: false) && HomeControl.CheckJumpUI(UIEnum.PilotDrawUI, showMessage: false);

    public override int GetBadgeCount(RedDotArgsBase? args) => args is null && IsUnlocked && PilotControl.I.HasPilotFree() ? 1 : 0;
}
