using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The screen with the equipment that the ship wears, and the bag. The windows that raise slots and pieces lie over this screen, and the player taps its
/// slots to choose what to raise. If its argument is true, the window that raises slots opens at once.
/// </summary>
public sealed partial class EquipmentUI : UIOrderBase
{
    private const float BagBuildDelaySeconds = 0.02f;
    private const int MinHidingWindowWeight = 51;
    private const int MaxHidingWindowWeight = 99;

    private readonly List<EquipSlotItem> slotItems = [];
    private TogAction[] tabs = [];
    private EquipmentGrid? bagGrid;

    // The part of the ship whose pieces of equipment are listed, from 1 on, or 0 for all parts.
    private int displayedPart;

    public EquipmentUI()
    {
        Weight = 1;
        InitUIShowState(UIShowState.ShowAll, UIShowState.Show3);
    }

    /// <summary>What the screen is used for.</summary>
    public enum EquipUIState
    {
        InMain = 0,

        /// <summary>The player raises slots.</summary>
        InSlotUp = 1,

        /// <summary>The player feeds worn pieces.</summary>
        InEquipmentUp = 2,
    }

    public EquipUIState state { get; private set; }

    private static EquipmentControl Equipment => EquipmentControl.I;

    private static bool IsUpgradeWindowOpen
        => UIModule.GetUI<EquipUpStepUI>() is not null || UIModule.GetUI<EquipUpLevelUI>() is not null || UIModule.GetUI<EquipUpgradeUI>() is not null;

    /// <summary>Puts the piece on, and what was worn in its slot into the bag.</summary>
    public void SwitchOrWearEquip(EquipmentRunTimeData piece)
    {
        var slot = piece.equipment.part - 1;
        // Since the window showed the piece, the player may have put it on, or may no longer have it.
        if (piece.isEquip || Equipment.GetEquipmentByID(piece.EQID) != piece || !Equipment.IsEquipSlotUnLock(slot))
            return;
        ShowAttributeGains(piece);
        if (Equipment.CurrentEquipment[slot] is null)
            Equipment.WearEquipment(piece);
        else
            Equipment.SwitchEquipids(piece);
        AutoSound.PlaySound(AudioDefine.ui_equip01_2022);
        slotItems[slot].WearEquip(piece);
        slotItems[slot].PlayChangeEffect();
        GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopLvUp, DevelopTarget.EquipmentUp, DevelopObject.Equipment, piece.equipment.id, slot, 0);
        RefreshBagList(toTop: false);
        ShowProperties();
    }

    public void RemoveEquipment(EquipmentRunTimeData piece)
    {
        if (!piece.isEquip)
            return;
        Equipment.UnEqiupEquipment(piece);
        AutoSound.PlaySound(AudioDefine.ui_equip02_2023);
        slotItems[piece.equipment.part - 1].RemoveEquip();
        RefreshBagList(toTop: false);
        ShowProperties();
    }

    public void ShowMixUI(EquipmentRunTimeData piece)
    {
        UIModule.Show<EquipMixUI>(Equipment.CurrentEquipment[piece.equipment.part - 1], piece);
        CloseSelf();
    }

    /// <summary>Lists only the pieces for one part of the ship, or all pieces if the tab is 0.</summary>
    public void SetTogActive(int tab) => tabs[tab].SetTogActive(true);

    public override void OnSleep(int weight)
    {
        if (weight is >= MinHidingWindowWeight and <= MaxHidingWindowWeight)
            gameObject.SetActive(false);
    }

    public override void OnWakeup()
    {
        if (!gameObject.IsAlive())
            return;
        gameObject.SetActive(true);
        if (state != EquipUIState.InMain && !IsUpgradeWindowOpen)
        {
            ShowBotomUI(EquipUIState.InMain);
            RefreshEquipUI();
        }

        if (state == EquipUIState.InMain)
            RefreshBagList(toTop: false);
    }

    protected override void InitializeComponent()
    {
        tabs = [.. Get("TogGroup").GetComponentsInChildren<TogAction>()];
        Listen(StrConst.AddEquip, _ =>
        {
            RefreshEquipUI();
            RefreshBagList(toTop: false);
        });
        // A slot that is opened early adds attributes of its own, even without a piece.
        Listen(MyGlobalEventType.TotalRank_Change, _ => ShowProperties());
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_atkDetail").AddClick(static () => UIModule.Show<EquipAtkDetalUI>());
        Get<Button>("btn_suitProp").AddClick(OpenSuitProp);
        Get<Button>("btn_book").AddClick(OpenEquipBook);
        Get<Button>("btn_split").AddClick(static () => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.EquipDecomposeUI));
        Get<Button>("btn_decompose").AddClick(OpenEquipUpgrade);
        Get<Button>("btn_upLevel").AddClick(OpenSlotUpLevel);
        foreach (var (part, tab) in tabs.Index())
        {
            tab.SetTog(part);
            tab.AddListener(OnPartTab, onDeselected: null);
        }

        CreateSlots();
        ShowProperties();
        Run(BuildBagList());
        if (GetArg<bool>(0))
            OpenSlotUpLevel();
    }

    private static void OpenSuitProp()
    {
        if (Equipment.SuitPropDic.Count > 0)
            UIModule.Show<EquipSuitPropUI>();
    }

    private static void OpenEquipBook()
    {
        if (UIModule.GetUI<EquipBookUI>() is { isInstance: true } open)
            open.Refresh();
        else
            UIModule.Show<EquipBookUI>();
    }

    private void CreateSlots()
    {
        // The first child isn't a slot.
        var stands = Get("EquipSlots").GetChildrenTransform();
        for (var slot = 0; slot < stands.Count - 1; slot++)
        {
            slotItems.Add(new EquipSlotItem());
            slotItems[slot].Instantiate(Get("EquipSlotItem"), stands[slot + 1]);
            slotItems[slot].InitSlotItem(this, slot);
        }
    }

    // The bag is built a moment later, so that the screen opens without delay.
    private IEnumerator BuildBagList()
    {
        yield return Wait.Seconds(BagBuildDelaySeconds);
        bagGrid = new EquipmentGrid(this, "SlotScrollView", cell => cell.InitItem(this));
        RefreshBagList(toTop: false);
    }

    private void OnPartTab(int part)
    {
        displayedPart = part;
        RefreshBagList(toTop: true);
    }

    private void RefreshBagList(bool toTop)
    {
        slotItems.ForEach(static slot => slot.UpdateSelectionRing());
        bagGrid?.ReserveBottomSpace(DetailsWindow is { isInstance: true } sheet ? sheet.CoveredScreenHeight : 0);
        bagGrid?.Show(Equipment.GetSortedLstByPart(displayedPart));
        if (toTop)
            bagGrid?.ScrollToTop();
    }

    private void ShowAttributeGains(EquipmentRunTimeData piece)
    {
        foreach (var property in piece.equipment.BaseProperties)
            if (Equipment.GetAttributeGain(piece, property.Key) is > 0 and var gain)
                Get<RisingNumbers>("Gains").AddLine(EquipmentProperties.ToString(property.Key, gain, plus: true));
    }

    private void RefreshEquipUI()
    {
        slotItems.ForEach(static slot => slot.RefreshSlot());
        ShowProperties();
    }

    private void ShowProperties() => Get<EquipPropPartUI>("PropPart").UpdateProp();
}
