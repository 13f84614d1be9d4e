namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the buffs that were chosen in this battle, which waits meanwhile.</summary>
public sealed class BattleBuffMenuUI : BaseUI
{
    /// <summary>An offer that is open keeps the battle waiting.</summary>
    public override void CloseSelf()
    {
        if (Module.GetUI<BattleBuffUI>() is null)
            MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, false, false);
        base.CloseSelf();
    }

    protected override void Awake()
    {
        Get<Button>("Img_di").AddClick(CloseSelf);
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        Cells<BFInfoItem>("Content_Buff").Show(StageDataManager.BattleBuffSelected, static (cell, buff) => cell.SetData(buff));
        Get("None").SetActive(StageDataManager.BattleBuffSelected.Count == 0);
        BannerADControl.I.Accompany(this);
    }
}
