using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>All equipment that there is, by rarity and by suits. It hides when it is left, because building its pages takes a while.</summary>
public sealed class EquipBookUI : UIOrderBase
{
    private const string RowTemplate = "Item/EquipBookItem";
    private const int HighestRarity = 11;
    private const int SuitTypes = 5;

    private readonly EquipSuit[] suits = EquipSuitDictionary.GetParamAll();
    private readonly List<EquipBookItem> rows = [];
    private readonly List<suitItem> cells = [];
    private bool isOnBook;
    private Routine? building;
    private Routine? showingSuits;

    public EquipBookUI()
    {
        Weight = 60;
        InitUIShowState(UIShowState.HideAll, UIShowState.HideAll);
    }

    private static EquipmentControl Control => EquipmentControl.I;

    /// <summary>Shows a book that was left.</summary>
    public override void Refresh()
    {
        if (gameObject.ActiveSelf)
            return;
        UIOrderManager.Instance.AddIn(this);
        gameObject.SetActive(true);
        ShowBook();
        rows.ForEach(static row => row.SetItemInfo(row.Rarity));
    }

    public void HideSelf()
    {
        UIOrderManager.Instance.Remove(this);
        foreach (var page in (string[])["BookContent", "SuitContent"])
            Get(page).RectTransform.AnchoredPosition = Vector2.Zero;
        gameObject.SetActive(false);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Toggle>("btn_book").Changed.Add(isOn => Turn(isOn, ShowBook));
        Get<Toggle>("btn_suit").Changed.Add(isOn => Turn(isOn, ShowSuits));
        Get<Button>("btn_return").AddClick(HideSelf);
        ShowBook();
    }

    private static void Turn(bool isOn, Action show)
    {
        if (isOn)
            show();
    }

    private void ShowBook()
    {
        if (isOnBook)
            return;
        building ??= Run(BuildBook());
        Open(isBook: true);
    }

    private void ShowSuits()
    {
        if (!isOnBook)
            return;
        showingSuits?.Stop();
        showingSuits = Run(FillSuits());
        Open(isBook: false);
    }

    private void Open(bool isBook)
    {
        isOnBook = isBook;
        var (shown, other) = isBook ? ("BookContent", "SuitContent") : ("SuitContent", "BookContent");
        Get(other).RectTransform.AnchoredPosition = Vector2.Zero;
        Get<ScrollView>("ScrollView").Content = Get(shown).RectTransform;
        Get(shown).SetActive(true);
        Get(other).SetActive(false);
        Get<Toggle>(isBook ? "btn_book" : "btn_suit").IsOn = true;
    }

    // One in a frame, so that none is felt.
    private IEnumerator BuildBook()
    {
        if (AssetLoader.Instance.LoadPrefab(RowTemplate) is not { } template)
            yield break;
        for (var rarity = HighestRarity; rarity > 0; rarity--)
        {
            if (!Control.bookDic.TryGetValue(rarity, out var types) || types.Count < SuitTypes)
                continue;
            var row = template.Clone(Get("BookContent").Transform).GetComponent<EquipBookItem>()!;
            row.SetItemInfo(rarity);
            rows.Add(row);
            Get<LayoutItem>("BookContent").StartLayOut();
            yield return Wait.EndOfFrame;
        }
    }

    private IEnumerator FillSuits()
    {
        for (var i = 0; i < suits.Length; i++)
        {
            if (i == cells.Count)
                AddCell();
            var isNew = Control.IsFirstGetEquipSuit(suits[i], out var owned);
            cells[i].InitSuitItem(suits[i], owned, isNew);
            yield return Wait.EndOfFrame;
        }
    }

    private void AddCell()
    {
        var cell = new suitItem();
        cell.Instantiate(Get("suitItem"), Get("SuitContent").Transform);
        cell.gameObject.Name = $"{cells.Count}";
        cells.Add(cell);
    }
}
