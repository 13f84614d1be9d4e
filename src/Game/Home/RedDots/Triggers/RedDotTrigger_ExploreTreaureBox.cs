namespace Proj_pavik;

/// <summary>Counts the treasure boxes that are open and can be emptied.</summary>
[RedDot(RedDotType.ExploreTreaureBox)]
public sealed class RedDotTrigger_ExploreTreaureBox : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false) ? TreasureBoxControl.I.CountBoxes(TreasureBoxSlotState.Ready) : 0;
}
