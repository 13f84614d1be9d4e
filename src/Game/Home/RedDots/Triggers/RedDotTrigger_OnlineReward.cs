namespace Proj_pavik;

/// <summary>A box for time played can be taken.</summary>
[RedDot(RedDotType.OnlineReward)]
public sealed class RedDotTrigger_OnlineReward : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.OnlineReward, showMessage: false) && OnlineTimeControl.I.CheckBtnState();
}
