namespace Proj_pavik;

/// <summary>Shown until the player has looked at the platinum privilege today.</summary>
[RedDot(RedDotType.VIPPack)]
public sealed class RedDotTrigger_VIPPack : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.DP_VIP, showMessage: false) && DailyDataControl.I.GetData(StrConst.RedDot_VIPPack) == 1;
}
