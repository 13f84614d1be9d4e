namespace Proj_pavik;

/// <summary>The player has not looked at the privilege today.</summary>
[RedDot(RedDotType.VIPPack)]
public sealed class RedDotTrigger_VIPPack : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.DP_VIP, showMessage: false) && DailyDataControl.I.GetData(StrConst.RedDot_VIPPack) == 1;
}
