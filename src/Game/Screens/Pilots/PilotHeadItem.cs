/*
 * Keeps a pilot's row and draws the cell from it. A tap only sends ChangePilot; each head then
 * compares the id in that message with its own and sets or clears its mark.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The face of a pilot in the row at the top of <see cref="PilotMainUI"/>. A tap selects the pilot.</summary>
public sealed class PilotHeadItem : BaseItem
{
    private PilotShowConfig pilot = null!;
    private KitCell cell = null!;

    public void SetData(PilotShowConfig row)
    {
        pilot = row;
        Refresh();
    }

    /// <summary>
    /// Leaves the mark of the chosen pilot alone, which changes only with ChangePilot.
    /// </summary>
    public override void Refresh()
    {
        cell.SetRarityAndFrame(pilot.Rare, StrConst.GetPilotItemBg(pilot.Rare));
        cell.Icon.SetSpriteAuto(pilot.PilotIcon);
        cell.IsLocked = !PilotControl.I.CheckOwnPilot(pilot.id);
        cell.HasCheckMark = PilotControl.I.IsPilotInBattle(pilot);
        Get<RedDotItem_ByID>("Img_Head").SetID(pilot.id);
    }

    protected override void InitializeComponent()
    {
        cell = Get<KitCell>("Img_Head");
        Get<Button>("Img_Head").AddClick(() => MsgDispatcher.SendMessage(MyGlobalEventType.ChangePilot, pilot.id));
        Listen(MyGlobalEventType.ChangePilot, ShowEff);
    }

    private void ShowEff(object?[]? args) => cell.IsChosen = args.Read<int>(0, MyGlobalEventType.ChangePilot) == pilot.id;
}
