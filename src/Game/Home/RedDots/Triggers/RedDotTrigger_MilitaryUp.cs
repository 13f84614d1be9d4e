namespace Proj_pavik;

/// <summary>The next military rank can be had.</summary>
[RedDot(RedDotType.MilitaryUp, IsGrowth = true)]
public sealed class RedDotTrigger_MilitaryUp : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.MilitaryRankUI, showMessage: false) && MilitaryControl.I.CanUpgrade();
}
