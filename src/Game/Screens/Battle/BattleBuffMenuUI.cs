namespace Proj_pavik.UI.MainMenu;

/// <summary>The window that lists the buffs which the player has taken in this battle. The battle is paused meanwhile.</summary>
public sealed class BattleBuffMenuUI : BaseUI
{
    private const int ColumnCount = 4;
    private const float RowHeight = 226;
    private const float HeightWithoutRows = 500;

    /// <summary>Closes the window and lets the battle go on. If an offer of buffs is open, the battle stays paused.</summary>
    public override void CloseSelf()
    {
        if (UIModule.GetUI<BattleBuffUI>() is null)
            MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, false, false);
        base.CloseSelf();
    }

    protected override void Awake()
    {
        Get<Button>("Img_di").AddClick(CloseSelf);
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        var chosen = StageDataManager.BattleBuffSelected;
        Cells<BFInfoItem>("Content_Buff").Show(chosen, static (cell, buff) => cell.SetData(buff));
        Get("None").SetActive(chosen.Count == 0);
        var body = Get("Body").RectTransform;
        body.Height = Math.Min(body.Height, HeightWithoutRows + RowHeight * Math.Max(1, (chosen.Count + ColumnCount - 1) / ColumnCount));
        BannerADControl.I.TryShowDuringWindow(this);
    }
}
