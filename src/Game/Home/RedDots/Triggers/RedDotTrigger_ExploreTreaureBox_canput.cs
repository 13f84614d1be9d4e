namespace Proj_pavik;

/// <summary>The player holds a treasure box, and there is a place where it can be opened.</summary>
[RedDot(RedDotType.ExploreTreaureBox_canput)]
public sealed class RedDotTrigger_ExploreTreaureBox_canput : RedDotTriggerBase
{
    private const int Places = 6;
    private const int Empty = 1;

    private static readonly int[] Boxes = [10006, 10007, 10008];

    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false)
            && Enumerable.Range(0, Places).Any(static place => TreasureBoxControl.I.GetBoxState(place) == Empty)
            && Array.Exists(Boxes, static box => UserItemControl.I.GetItemNum(box) > 0);
}
