namespace Proj_pavik.UI.MainMenu;

/// <summary>What the worn suits give, the most complete first.</summary>
public sealed class EquipSuitPropUI : UIOrderBase
{
    private const float Above = 150;
    private const float Below = 320;
    private const float Space = 5;
    private const float Highest = 1700;

    public EquipSuitPropUI() => Weight = 200;

    public override void Refresh()
    {
        var height = 0f;
        foreach (var (suit, count) in EquipmentControl.I.SuitPropDic.OrderByDescending(static suit => suit.Value))
        {
            var item = new SuitPropItem();
            item.Instantiate(Get("SuitPropItem"), Get("Content").Transform);
            item.SetPosition(0, -height, 0);
            height += item.InitSuitPropItem(SuitPropDictionary.GetParam(suit), count) + Space;
        }

        Get("Content").RectTransform.Height = height;
        // Eight suits can be worn at once, and then the list is pulled.
        Get("Body").RectTransform.Height = Math.Min(Above + height - Space + Below, Highest);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<Button>("CloseBtn").AddClick(CloseSelf);
    }
}
