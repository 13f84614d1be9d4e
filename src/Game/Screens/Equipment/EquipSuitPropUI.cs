namespace Proj_pavik.UI.MainMenu;

/// <summary>What the worn suits give, the most complete first.</summary>
public sealed class EquipSuitPropUI : UIOrderBase
{
    private const float Above = 150;
    private const float Below = 320;
    private const float Highest = 1700;

    public EquipSuitPropUI() => Weight = 200;

    public override void Refresh()
    {
        Cells<SuitPropItem>("Content").Show(
            EquipmentControl.I.SuitPropDic.OrderByDescending(static suit => suit.Value), static (item, suit) => item.InitSuitPropItem(SuitPropDictionary.GetParam(suit.Key), suit.Value));
        // Eight suits can be worn at once, and then the list is pulled.
        Get("Body").RectTransform.Height = Math.Min(Above + Get<ScrollView>("Content").Content!.Rect.Height + Below, Highest);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<Button>("CloseBtn").AddClick(CloseSelf);
    }
}
