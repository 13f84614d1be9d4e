namespace Proj_pavik;

/// <summary>Shown while the player has a treasure box in the bag, and there is a free place where it can be opened.</summary>
[RedDot(RedDotType.ExploreTreaureBox_canput)]
public sealed class RedDotTrigger_ExploreTreaureBox_canput : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false) && TreasureBoxControl.I.CanAddBox();
}
