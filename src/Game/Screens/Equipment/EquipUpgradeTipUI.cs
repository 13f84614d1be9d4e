namespace Proj_pavik.UI.MainMenu;

/// <summary>Asks whether pieces may be used up, and first of all about those that are rarer than what they are for. Opened with them, what follows, and that rarity.</summary>
public sealed class EquipUpgradeTipUI : UIOrderBase
{
    private const float CellWidth = 144;
    private const float Space = 20;
    private const float Room = 600;

    private readonly List<BaseSlotItem> cells = [];
    private bool isWarning;

    public EquipUpgradeTipUI() => Weight = 300;

    private IReadOnlyList<EquipmentRunTimeData> Pieces => GetArg<IReadOnlyList<EquipmentRunTimeData>>(0)!;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("Btn_cancle").AddClick(CloseSelf);
        Get<Button>("Btn_sure").AddClick(Agree);
        var rarer = Pieces.Where(piece => piece.equipment.Rare > GetArg<int>(2)).ToArray();
        isWarning = rarer.Length > 0;
        Show(isWarning ? "equipUpgradeTips2" : "equipUpgradeTips1", isWarning ? rarer : Pieces);
    }

    private void Agree()
    {
        if (isWarning)
        {
            isWarning = false;
            Show("equipUpgradeTips1", Pieces);
            return;
        }

        GetArg<Action>(1)!();
        CloseSelf();
    }

    private void Show(string question, IReadOnlyList<EquipmentRunTimeData> pieces)
    {
        Get<Text>("Text_tip").Content = LangText.GetText(question);
        cells.ForEach(static cell => cell.Dispose());
        cells.Clear();
        foreach (var piece in pieces)
            AddCell(piece.equipment);
        // The first ones are in sight, and the rest can be pulled into it.
        var width = pieces.Count * (CellWidth + Space) - Space;
        Get("Content").RectTransform.Width = width;
        Get("Content").RectTransform.AnchoredPosition = new Vector2(Math.Max(0, (width - Room) / 2), 0);
    }

    private void AddCell(Equipment row)
    {
        var cell = new BaseSlotItem();
        cell.Instantiate(Get("BaseSlotItem"), Get("Content").Transform);
        cells.Add(cell);
        var info = cell.Get<BookSlotInfo>("Cell");
        info.ShowEquipInfo(row, 0);
        info.hideIsGet();
    }
}
