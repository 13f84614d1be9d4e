namespace Proj_pavik;

/// <summary>A treasure box can be taken.</summary>
[RedDot(RedDotType.ExploreTreaureBox)]
public sealed class RedDotTrigger_ExploreTreaureBox : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false) && TreasureBoxControl.I.CheckBoxClaim();
}
