namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event where the player has to deliver goods.</summary>
public sealed class DeliverGoodsEventUI : ErrandEventUI
{
    public Text txt_target = null!;
    public Text txt_coord = null!;

    protected override bool IsDone => GetInt(0) == 1;

    protected override ItemWay RewardReason => ItemWay.产出_探索送货给予物品事件;

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        txt_target.Content = LangText.GetText("ExGoodsName21");
        txt_coord.Content = $"{LangText.GetText("Coordinate")} {GetStr(1)}";
    }
}
