namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the buffs that were chosen in this battle, which waits meanwhile.</summary>
public sealed class BattleBuffMenuUI : BaseUI
{
    private const int Columns = 4;
    private const float RowHeight = 226;
    private const float AroundRows = 500;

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
        var chosen = StageDataManager.BattleBuffSelected;
        Cells<BFInfoItem>("Content_Buff").Show(chosen, static (cell, buff) => cell.SetData(buff));
        Get("None").SetActive(chosen.Count == 0);
        var body = Get("Body").RectTransform;
        body.Height = Math.Min(body.Height, AroundRows + RowHeight * Math.Max(1, (chosen.Count + Columns - 1) / Columns));
        BannerADControl.I.Accompany(this);
    }
}
