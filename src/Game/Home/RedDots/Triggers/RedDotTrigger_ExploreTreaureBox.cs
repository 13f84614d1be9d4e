namespace Proj_pavik;

/// <summary>Treasure boxes that can be taken.</summary>
[RedDot(RedDotType.ExploreTreaureBox)]
public sealed class RedDotTrigger_ExploreTreaureBox : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false) ? TreasureBoxControl.I.CountBoxes(TreasureBoxState.Ready) : 0;
}
