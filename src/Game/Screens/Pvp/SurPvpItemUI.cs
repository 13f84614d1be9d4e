namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists all interferences, with which players of survival matches can disturb each other.</summary>
public sealed class SurPvpItemUI : UIOrderBase
{
    public SurPvpItemUI() => Weight = 60;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Cells<SurPvpItem>("item_Content").Show(InterpereBuffConfigDictionary.GetParamList(), static (cell, row) => cell.SetData(row));
    }
}
