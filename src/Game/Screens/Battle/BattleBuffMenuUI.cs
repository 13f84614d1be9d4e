namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the buffs that were chosen in this battle, which waits meanwhile.</summary>
public sealed class BattleBuffMenuUI : BaseUI
{
    private const float CellHeight = 226;
    private const float CellSpacing = 20;
    private const float Columns = 4;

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
        BuildTakenList(StageDataManager.BattleBuffSelected);
        BannerADControl.I.Accompany(this);
    }

    private void BuildTakenList(List<int> taken)
    {
        if (taken.Count == 0)
            return;
        var content = Get("Content_Buff").RectTransform;
        content.Height = ((CellHeight + CellSpacing) * MathF.Ceiling(taken.Count / Columns)) - CellSpacing;
        foreach (var buff in taken)
        {
            var item = new BFInfoItem();
            item.Instantiate(Get("BFInfoItem"), content);
            item.SetData(buff);
        }
    }
}
