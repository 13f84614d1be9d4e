namespace Proj_pavik.UI.MainMenu;

/// <summary>The book with all kinds of equipment, by rarity and by suit. Leaving the book only hides it, because its pages take a while to build.</summary>
public sealed class EquipBookUI : UIOrderBase
{
    private const int MaxRarity = 11;
    private const int SuitTypeCount = 5;

    private bool isBookTabOpen;

    public EquipBookUI() => Weight = 60;

    private static EquipmentControl Equipment => EquipmentControl.I;

    /// <summary>Shows the book again after the player has left it.</summary>
    public override void Refresh()
    {
        if (gameObject.ActiveSelf)
            return;
        UIOrderManager.Instance.AddIn(this);
        gameObject.SetActive(true);
        ShowBook();
    }

    public void HideSelf()
    {
        UIOrderManager.Instance.Remove(this);
        foreach (var page in (string[])["BookContent", "SuitContent"])
            Get<ScrollView>(page).Content!.AnchoredPosition = Vector2.Zero;
        gameObject.SetActive(false);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Toggle>("btn_book").Changed.Add(isOn => ShowIfOn(isOn, ShowBook));
        Get<Toggle>("btn_suit").Changed.Add(isOn => ShowIfOn(isOn, ShowSuits));
        Get<Button>("btn_return").AddClick(HideSelf);
        ShowBook();
    }

    private static bool HasAllSuitTypes(int rarity) => Equipment.bookDic.TryGetValue(rarity, out var types) && types.Count >= SuitTypeCount;

    private static void ShowIfOn(bool isOn, Action show)
    {
        if (isOn)
            show();
    }

    private void ShowBook()
    {
        var rarities = Enumerable.Range(1, MaxRarity).Reverse().Where(HasAllSuitTypes);
        // Builds one row in each frame, because building all rows at once would make the game stutter.
        Run(Cells<EquipBookItem>("BookContent").ShowOnePerFrame(rarities, static (row, rarity) => row.SetItemInfo(rarity)));
        Open(isBook: true);
    }

    private void ShowSuits()
    {
        if (!isBookTabOpen)
            return;
        Run(Cells<suitItem>("SuitContent").ShowOnePerFrame(EquipSuitDictionary.GetParamAll(), static (cell, suit) =>
        {
            var isNew = Equipment.IsFirstGetEquipSuit(suit, out var owned);
            cell.InitSuitItem(suit, owned, isNew);
        }));
        Open(isBook: false);
    }

    private void Open(bool isBook)
    {
        isBookTabOpen = isBook;
        var (shown, other) = isBook ? ("BookContent", "SuitContent") : ("SuitContent", "BookContent");
        Get<ScrollView>(other).Content!.AnchoredPosition = Vector2.Zero;
        Get(shown).SetActive(true);
        Get(other).SetActive(false);
        Get<Toggle>(isBook ? "btn_book" : "btn_suit").IsOn = true;
    }
}
