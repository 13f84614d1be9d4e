namespace Proj_pavik.UI.MainMenu;

/// <summary>The window that shows what the worn suits give, the most complete suit first.</summary>
public sealed class EquipSuitPropUI : UIOrderBase
{
    private const float HeightAboveContent = 150;
    private const float HeightBelowContent = 320;
    private const float MaxHeight = 1700;

    public EquipSuitPropUI() => Weight = 200;

    public override void Refresh()
    {
        var suits = EquipmentControl.I.SuitPropDic.OrderByDescending(static suit => suit.Value);
        Cells<SuitPropItem>("Content").Show(suits, static (item, suit) => item.InitSuitPropItem(SuitPropDictionary.GetParam(suit.Key), suit.Value));
        // Up to eight suits can be worn at once. A list that is too long for the screen scrolls.
        Get("Body").RectTransform.Height = Math.Min(HeightAboveContent + Get<ScrollView>("Content").Content!.Rect.Height + HeightBelowContent, MaxHeight);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<Button>("CloseBtn").AddClick(CloseSelf);
    }
}
