namespace Proj_pavik;

/// <summary>Shown while the player can pay for the next military rank.</summary>
[RedDot(RedDotType.MilitaryUp, IsUpgradeHint = true)]
public sealed class RedDotTrigger_MilitaryUp : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.MilitaryRankUI, showMessage: false) && MilitaryControl.I.CanUpgrade();
}
