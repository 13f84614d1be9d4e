namespace Proj_pavik.UI.MainMenu;

/// <summary>The window where the player scraps equipment and gets items for it.</summary>
public sealed class EquipDecomposeUI : UIOrderBase
{
    private const int LastSingleRarityTab = 3;

    private readonly List<EquipmentRunTimeData> selectedPieces = [];

    // The items that the chosen pieces bring, with their counts. They are ordered, so that each item keeps its place while others come and go.
    private readonly OrderedDictionary<int, int> rewardCounts = [];
    private StableRowOrder rowOrder = new();
    private TogAction[] tabs = [];
    private EquipmentGrid bagGrid = null!;

    public EquipDecomposeUI()
    {
        Weight = 1;
        InitUIShowState(UIShowState.ShowAll, UIShowState.Show3);
    }

    private static EquipmentControl Equipment => EquipmentControl.I;

    public bool IsSelect(EquipmentRunTimeData piece) => selectedPieces.Contains(piece);

    /// <summary>Returns whether the player has chosen pieces with one of the tabs, but not this piece.</summary>
    public bool IsLeftOutByActiveTabs(EquipmentRunTimeData piece) => !IsSelect(piece) && Array.Exists(tabs, static tab => tab.IsOn);

    public void AddEquipToDecomposeLst(EquipmentRunTimeData piece)
    {
        if (IsSelect(piece))
            return;
        selectedPieces.Add(piece);
        UpdateRwdCount(piece, add: true);
    }

    public void RemoveEquipFromDecomposeLst(EquipmentRunTimeData piece)
    {
        if (selectedPieces.Remove(piece))
            UpdateRwdCount(piece, add: false);
    }

    /// <summary>Adds the items that the piece brings to the rewards, or removes them again.</summary>
    public void UpdateRwdCount(EquipmentRunTimeData piece, bool add)
    {
        foreach (var item in ItemDropHelper.TwoValue2Item(piece.equipment.splitRwds))
            rewardCounts[item.ID] = rewardCounts.GetValueOrDefault(item.ID) + (add ? item.Num : -item.Num);
    }

    /// <summary>Shows what the chosen pieces bring.</summary>
    public void UpdateRwds()
    {
        var places = Get("Rwds").GetChildrenTransform();
        for (var i = 0; i < places.Count; i++)
        {
            var (item, count) = i < rewardCounts.Count ? rewardCounts.GetAt(i) : default;
            UpdateRwdShow(places[i], item, count);
        }

        Get("Gains").SetActive(!Get("Empty").ActiveSelf);
        Get("Hint").SetActive(selectedPieces.Count == 0);
        var confirm = Get<KitButton>("ConfirmBtn");
        confirm.SetText(selectedPieces.Count > 0
            ? LangText.GetFormat("EquipDecompose_Count", selectedPieces.Count)
            : LangText.GetText("EquipDecompose_Confirm"));
        // Players press a highlighted button without reading, which must not cost them a piece that they may need.
        var isHarmless = selectedPieces.Count > 0 && selectedPieces.TrueForAll(static piece => GetWarningKey(piece) is null);
        confirm.UnlockAndSetLook(isHarmless ? ButtonLook.Go : ButtonLook.Plain);
    }

    /// <param name="count">How many of the item the player would get; 0 leaves the place empty.</param>
    public void UpdateRwdShow(Transform place, int item, int count)
    {
        var content = place.Find("Content")!;
        var row = count > 0 ? STRItemDictionary.GetParam(item) : null;
        content.GetComponent<CanvasGroup>()!.Alpha = row is null ? 0 : 1;
        if (row is null)
            return;
        content.Find("getTxt")!.GetComponent<Text>()!.Content = $"+{Utils_String.GetNumber(count)}";
        content.Find("numTxt")!.GetComponent<Text>()!.Content = LangText.GetFormat("hasNum", Utils_String.GetNumber(UserItemControl.I.GetItemNum(item)));
        content.Find("icon")!.GetComponent<Image>()!.SetSpriteAuto(row.Sprite);
    }

    public override void OnWakeup()
    {
        ShowBag();
        base.OnWakeup();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("CloseBtn").AddClick(ReturnToEquipment);
        Get<Button>("CancelBtn").AddClick(ClearSelectionOrReturn);
        Get<Button>("ConfirmBtn").AddClick(OnConfirmClick);
        BindTabs();
        bagGrid = new EquipmentGrid(this, "Loop", cell => cell.InitDecomposeItem(this));
        ShowBag();
    }

    // Returns the rarities that a tab stands for. Each of the first three tabs stands for one rarity, and each further tab for two.
    private static (int First, int Second) GetRaritiesOfTab(int tab) => tab <= LastSingleRarityTab ? (tab, 0) : (2 * tab - 4, 2 * tab - 3);

    private void BindTabs()
    {
        tabs = [.. Get("TogGroup").GetComponentsInChildren<TogAction>()];
        for (var i = 0; i < tabs.Length; i++)
        {
            tabs[i].SetTog(i);
            if (i == 0)
                tabs[i].AddListener(_ => SetAllSelected(true), _ => SetAllSelected(false));
            else
                BindRarityTab(tabs[i], GetRaritiesOfTab(i));
        }
    }

    private void BindRarityTab(TogAction tab, (int First, int Second) rarities)
    {
        tab.AddListener(_ => SetRaritiesSelected(rarities, true), _ => SetRaritiesSelected(rarities, false));
        var shown = EquipmentDictionary.GetParamList().Find(row => row.Rare == rarities.First || row.Rare == rarities.Second);
        // A rarity without any equipment needs no tab.
        tab.SceneObject.SetActive(shown is not null);
        if (shown is not null)
            tab.GetComponentInChildren<Text>()!.Content = LangText.GetText($"EquipRare_{shown.Rare}");
    }

    private void ShowBag()
    {
        bagGrid.Show(rowOrder.KeepOrder(Equipment.GetSortedLstByPart(0).OrderByDescending(IsSelect), static piece => piece.EQID));
        UpdateRwds();
    }

    // Sorts the list of pieces again. This only happens after a tab has changed or the selection was cleared.
    // At all other times, the pieces keep their places, so that the next piece stays below the finger.
    private void SortBag()
    {
        rowOrder = new StableRowOrder();
        ShowBag();
    }

    private void SetAllSelected(bool isOn)
    {
        foreach (var tab in tabs[1..])
            SetTabWithoutNotify(tab, isOn);
        SetRaritiesSelected((0, 0), isOn);
    }

    private void SetRaritiesSelected((int First, int Second) rarities, bool isOn)
    {
        foreach (var piece in Equipment.GetEquipByRare(rarities.First, rarities.Second))
        {
            if (isOn)
                AddEquipToDecomposeLst(piece);
            else
                RemoveEquipFromDecomposeLst(piece);
        }

        SortBag();
        bagGrid.ScrollToTop();
    }

    private static void SetTabWithoutNotify(TogAction tab, bool isOn)
    {
        tab.IsExecute = false;
        tab.SetTogActive(isOn);
        tab.IsExecute = true;
    }

    private void Clear()
    {
        selectedPieces.Clear();
        rewardCounts.Clear();
        foreach (var tab in tabs)
            SetTabWithoutNotify(tab, isOn: false);
        SortBag();
    }

    private void ClearSelectionOrReturn()
    {
        if (selectedPieces.Count > 0)
            Clear();
        else
            ReturnToEquipment();
    }

    private void ReturnToEquipment()
    {
        CloseSelf();
        UIModule.Show<EquipmentUI>();
    }

    private void OnConfirmClick()
    {
        if (selectedPieces.Count == 0)
            EasyFunction.ShowMessage(LangText.GetText("NoEquipmentToDelete"));
        else if (selectedPieces.Select(GetWarningKey).FirstOrDefault(static warningKey => warningKey is not null) is { } warningKey)
            UIModule.Show<UniversalTipUI>(warningKey, "EquipDecompose_Confirm", (Action)DecomposeSelection, "EquipGrowth_Keep", false, null);
        else
            DecomposeSelection();
    }

    private static string? GetWarningKey(EquipmentRunTimeData piece)
    {
        if (Equipment.IsCanReplaceEquip(piece))
            return "EquipTip2";
        return Equipment.CanMixEquip(piece) ? "EquipTip3" : null;
    }

    private void DecomposeSelection()
    {
        if (selectedPieces.Count == 0)
            return;
        UserItemData[] gains = [.. rewardCounts.Where(static reward => reward.Value > 0).Select(static reward => new UserItemData(reward.Key, reward.Value))];
        TempDataManager.Instance.AddTempPackages(gains, keepPending: false);
        for (var i = selectedPieces.Count - 1; i >= 0; i--)
            Equipment.DestroyEquipment(selectedPieces[i]);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_Equipment_Destroy, 1, selectedPieces.Count);
        TempDataManager.Instance.ShowRewardsUI(new ItemWayInfo(ItemWay.产出_装备分解, ""));
        RedDotCtr.I.NotifyAll(RedDotType.EP_Check);
        RedDotCtr.I.NotifyAll(RedDotType.EP_EquipUpLevel);
        Clear();
    }
}
