namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The cell of one of the ship's slots. It shows the worn piece, or the level of the slot while the player raises slots.
/// A closed slot shows what opens it.
/// </summary>
public sealed class EquipSlotItem : BaseItem
{
    private const int MissionIdsPerChapter = 1000;

    private int slotIndex = -1;
    private EquipmentUI screen = null!;
    private KitCell cell = null!;
    private Toggle toggle = null!;
    private SceneObject? lightEffect;

    // The name of the light that was requested last. If an earlier light finishes loading after this one, the game ignores it.
    private string requestedLightName = "";

    public bool IsUnLock { get; private set; }

    public bool HasEquip => curEquipData is not null;

    /// <summary>The piece that is worn in this slot, if any.</summary>
    public EquipmentRunTimeData? curEquipData { get; private set; }

    private static EquipmentControl Equipment => EquipmentControl.I;

    private static ShipSlotControl ShipSlotControl => ShipSlotControl.I;

    public void InitSlotItem(EquipmentUI owner, int slot)
    {
        screen = owner;
        slotIndex = slot;
        curEquipData = Equipment.CurrentEquipment[slot];
        toggle.Group = owner.Get<ToggleGroup>("EquipSlots");
        foreach (var badge in (ReadOnlySpan<string>)["img_upLevelRedDot", "img_eqUpLevelRedDot"])
            Get<RedDotItem_ByID>(badge).SetID(slot);
        RefreshSlot();
    }

    /// <summary>Updates the cell, for example when the slot has been opened.</summary>
    public void RefreshSlot()
    {
        IsUnLock = Equipment.IsEquipSlotUnLock(slotIndex);
        ShowState();
    }

    public void WearEquip(EquipmentRunTimeData piece) => SetPiece(piece);

    /// <returns>The piece that was worn.</returns>
    public EquipmentRunTimeData? RemoveEquip()
    {
        var removed = curEquipData;
        SetPiece(null);
        return removed;
    }

    /// <summary>Plays a flash of light, because the piece in this slot has changed.</summary>
    public void PlayChangeEffect() => Get<ClipPlayer>("Flash").Play();

    public void SetToggleState(bool isOn) => toggle.IsOn = isOn;

    /// <summary>Shows or hides the toggle. While it is shown, it takes the taps instead of the button.</summary>
    public void ShowToggle(bool isShown)
    {
        toggle.SceneObject.SetActive(isShown);
        Get<Button>("btn").Enabled = !isShown;
    }

    public void UpdateLv()
    {
        if (HasEquip)
            cell.CountText = BaseSlotInfo.DescribeLevel(curEquipData!.Level);
    }

    /// <summary>Shows a ring around the piece while its details are open.</summary>
    public void UpdateSelectionRing() => cell.IsChosen = HasEquip && screen.IsShowingDetails(curEquipData!);

    /// <summary>Returns whether the cell shows the arrow that says that the piece can gain a level.</summary>
    public bool IsEqCanUpLevel() => Get<RedDotItem_ByID>("img_eqUpLevelRedDot").redDotObj!.ActiveSelf;

    /// <summary>Updates the cell for what the screen is used for now, see <see cref="EquipmentUI.state"/>.</summary>
    public void ShowState()
    {
        var isRaised = screen.state == EquipmentUI.EquipUIState.InSlotUp;
        ShowToggle(isRaised && IsUnLock);
        Get("upLevelRedDot").SetActive(isRaised && IsUnLock);
        Get("eqUpLevelRedDot").SetActive(!isRaised);
        UpdateUnlockConditions();
        if (!IsUnLock)
            ShowEmptySlot("");
        else if (isRaised)
            ShowEmptySlot(ShipSlotControl.GetNextSlotInfo(slotIndex) is null ? "<color=#8cff47>MAX</color>" : $"Lv {ShipSlotControl.GetSlotLevels(slotIndex)}");
        else if (HasEquip)
            ShowPiece(curEquipData!);
        else
            ShowEmptySlot("");
    }

    protected override void InitializeComponent()
    {
        cell = Get<KitCell>("btn");
        toggle = Get<Toggle>("Toggle");
        Get<Button>("btn").AddClick(OnSlotClick);
        toggle.Changed.Add(OnToggleChanged);
        Listen(MyGlobalEventType.UpLevel, args =>
        {
            if (args is [int slot, ..] && slot == slotIndex)
                ShowState();
        });
    }

    private static string GetLightEffectName(int rarity) => rarity switch
    {
        6 => "pavik_eff_ui_Equipment01",
        7 => "pavik_eff_ui_Equipment02",
        8 => "pavik_eff_ui_Equipment03",
        9 => "pavik_eff_ui_Equipment04",
        _ => "",
    };

    private static string GetUnlockMissionText(int mission)
        => LangText.GetFormat("slotUnlockTip", mission / MissionIdsPerChapter, mission % MissionIdsPerChapter);

    private void SetPiece(EquipmentRunTimeData? piece)
    {
        curEquipData = piece;
        RefreshSlot();
        RedDotCtr.I.NotifyAll(RedDotType.EP_EquipUpLevel);
    }

    // Shows what opens the slot: a mission, diamonds, or either of them.
    private void UpdateUnlockConditions()
    {
        var row = IsUnLock ? null : SlotUnockDictionary.GetParam(slotIndex + 1);
        var byMission = row is { missionID: not -1 };
        var byDiamonds = row is { unlockDiamond: > 0 };
        Get("txt_condition").SetActive(byMission && !byDiamonds);
        Get("DoubleCondition").SetActive(byMission && byDiamonds);
        Get("unlock").SetActive(!byMission && byDiamonds);
        if (byMission)
            Get<Text>("txt_condition").Content = Get<Text>("condition2").Content = GetUnlockMissionText(row!.missionID);
        if (byDiamonds)
            Get<Text>("unlockTip").Content = Get<Text>("condition1").Content = $"{row!.unlockDiamond}";
    }

    private void ShowEmptySlot(string level)
    {
        var rarity = IsUnLock ? ShipSlotControl.GetSlotInfoByIndex(slotIndex)?.rare ?? 1 : 0;
        cell.Show(rarity, $"di_shebei{slotIndex + 1}", level);
        if (IsUnLock)
            cell.SetRarityAndFrame(rarity, StrConst.GetUpSlotByRare(rarity));
        cell.IsLocked = !IsUnLock;
        cell.ShowsIconAsShadow = IsUnLock && level.Length == 0;
        ShowSuit(null);
        SetLightEffect("");
    }

    private void ShowPiece(EquipmentRunTimeData piece)
    {
        cell.Show(piece.equipment.Rare, piece.equipment.icon, BaseSlotInfo.DescribeLevel(piece.Level));
        cell.IsLocked = cell.ShowsIconAsShadow = false;
        ShowSuit(piece.equipment.Suit);
        SetLightEffect(GetLightEffectName(piece.equipment.Rare));
    }

    private void ShowSuit(SuitProp? suit) => SuitMark.ShowOrHide(suit, Get("StarTransform"), Get<Image>("img_typeMark"));

    private void SetLightEffect(string name)
    {
        Get("Effect").SetActive(name.Length > 0);
        if (name == requestedLightName)
            return;
        requestedLightName = name;
        GlobalEngineAPI.Destroy(lightEffect);
        lightEffect = null;
        if (name.Length > 0)
            AssetLoader.Instance.AsyncLoadPrefab($"Effect/UI/{name}", template =>
            {
                if (template is not null && name == requestedLightName && lightEffect is null && gameObject.IsAlive())
                    lightEffect = template.Clone(Get("Effect").Transform);
            });
    }

    private void OnSlotClick()
    {
        if (!IsUnLock)
            OpenEarlyUnlockWindow();
        else if (screen.state == EquipmentUI.EquipUIState.InEquipmentUp && HasEquip)
            screen.ShowUpgradeUI(slotIndex);
        else if (screen.state == EquipmentUI.EquipUIState.InMain && HasEquip)
            screen.ToggleDetails(curEquipData!, canWear: false, canTakeOff: true, canMerge: false, isBetter: false);
        else if (screen.state == EquipmentUI.EquipUIState.InMain)
            screen.SetTogActive(slotIndex + 1);
    }

    private void OpenEarlyUnlockWindow()
    {
        if (Equipment.IsCanEarlyUnLock(slotIndex))
            FerroxEntry.GetModule<UIModule>().Show<EarlyUnLockTipUI>(slotIndex + 1, (Action)OnEarlyUnlocked);
    }

    private void OnEarlyUnlocked()
    {
        RedDotCtr.I.NotifyAll(RedDotType.EP_Check);
        if (gameObject.IsAlive())
            RefreshSlot();
    }

    private void OnToggleChanged(bool isOn)
    {
        if (!isOn || screen.state != EquipmentUI.EquipUIState.InSlotUp || SlotUpgradeUI.LastShownSlotIndex == slotIndex)
            return;
        if (ShipSlotControl.IsAtBreakthrough(slotIndex))
            screen.ShowUpStepUI(slotIndex);
        else
            screen.ShowUpLevelUI(slotIndex);
    }
}
