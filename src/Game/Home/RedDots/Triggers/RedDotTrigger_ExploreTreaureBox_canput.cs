namespace Proj_pavik;

/// <summary>The player holds a treasure box, and there is a place where it can be opened.</summary>
[RedDot(RedDotType.ExploreTreaureBox_canput)]
public sealed class RedDotTrigger_ExploreTreaureBox_canput : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false) && TreasureBoxControl.I.CanAddBox();
}
