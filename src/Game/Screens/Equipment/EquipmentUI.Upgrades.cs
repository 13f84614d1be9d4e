namespace Proj_pavik.UI.MainMenu;

/// <content>Opens the windows where slots and worn pieces gain levels. They lie over this screen, whose slots the player can still tap.</content>
public sealed partial class EquipmentUI
{
    private const float SlotMoveSeconds = 0.2f;

    // Where each slot stands while the player raises slots: those that arm the ship on the left, those that protect it on the right.
    private static readonly (int Side, int Row)[] SlotPlaces = [(-1, 0), (-1, 1), (1, 0), (-1, 2), (1, 1), (1, 2), (-1, 3), (1, 3)];
    private static readonly Vector2 FirstRowPosition = new(412, -332);
    private const float RowSpacing = 196;

    private Vector2[] defaultSlotPositions = [];

    /// <summary>Updates the level of the piece that is worn in this slot.</summary>
    public void UpdateEquipLv(int slot) => slotItems[slot].UpdateLv();

    /// <summary>Shows the piece in this slot in the window that feeds pieces, if that window is open.</summary>
    public void ShowUpgradeUI(int slot)
    {
        if (UIModule.GetUI<EquipUpgradeUI>() is not { isInstance: true } open)
            return;
        if (open.CurIndex >= 0)
            SetSlotSelected(open.CurIndex, isChosen: false);
        SetSlotSelected(slot, isChosen: true);
        open.ShowInfo(slotItems[slot].curEquipData!, slot, refreshList: true);
    }

    public void ShowUpLevelUI(int slot)
    {
        if (UIModule.GetUI<EquipUpLevelUI>() is { isInstance: true } open)
            open.ShowUpLevelUI(slot);
        else
            UIModule.Show<EquipUpLevelUI>(slot);
    }

    public void ShowUpStepUI(int slot)
    {
        if (UIModule.GetUI<EquipUpStepUI>() is { isInstance: true } open)
            open.ShowUpStepUI(slot);
        else
            UIModule.Show<EquipUpStepUI>(slot);
    }

    /// <summary>Opens the window where the player feeds the piece in this slot.</summary>
    public void OpenEquipUpgrade(int slot)
    {
        ShowBotomUI(EquipUIState.InEquipmentUp);
        SetSlotSelected(slot, isChosen: true);
        UIModule.Show<EquipUpgradeUI>(slotItems[slot].curEquipData, slot);
    }

    // Opens the window for the first piece that can gain a level now, otherwise for the first that isn't at its highest level, or else for the first of all.
    private void OpenEquipUpgrade()
    {
        var slot = slotItems.FindIndex(static slot => slot.HasEquip && slot.IsEqCanUpLevel());
        if (slot < 0)
            slot = slotItems.FindIndex(static slot => slot.curEquipData is { } piece && piece.Level < piece.equipment.Level);
        if (slot < 0)
            slot = slotItems.FindIndex(static slot => slot.HasEquip);
        if (slot >= 0)
            OpenEquipUpgrade(slot);
    }

    private void OpenSlotUpLevel()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.EquipUpLevelUI, showMessage: true))
            return;
        ShowBotomUI(EquipUIState.InSlotUp);
        // Begins with the first slot whose next level the player can pay for, otherwise with the first that has a next level, or else with the first of all.
        var growing = Enumerable.Range(0, slotItems.Count)
            .Where(slot => slotItems[slot].IsUnLock && ShipSlotControl.I.GetNextSlotInfo(slot) is not null).ToArray();
        var first = growing.FirstOrDefault(ShipSlotControl.I.CanUpLevel, growing.FirstOrDefault());
        slotItems[first].SetToggleState(true);
        if (ShipSlotControl.I.IsAtBreakthrough(first))
            ShowUpStepUI(first);
        else
            ShowUpLevelUI(first);
    }

    private void ShowBotomUI(EquipUIState newState)
    {
        state = newState;
        // While slots are raised, the picture of the chosen slot takes the place of the ship.
        Get("TopPart").SetActive(newState != EquipUIState.InSlotUp);
        Get("botomPart").SetActive(newState == EquipUIState.InMain);
        PositionSlots(inColumns: newState == EquipUIState.InSlotUp);
        foreach (var slot in slotItems)
            slot.ShowState();
    }

    private void SetSlotSelected(int slot, bool isChosen)
    {
        slotItems[slot].ShowToggle(isChosen);
        slotItems[slot].SetToggleState(isChosen);
    }

    private void PositionSlots(bool inColumns)
    {
        var stands = slotItems.ConvertAll(static slot => (RectTransform)slot.transform.Parent!);
        if (defaultSlotPositions.Length == 0)
            defaultSlotPositions = [.. stands.Select(static stand => stand.AnchoredPosition)];
        for (var i = 0; i < stands.Count; i++)
        {
            var (side, row) = SlotPlaces[i];
            var place = inColumns ? new Vector2(side * FirstRowPosition.X, FirstRowPosition.Y - row * RowSpacing) : defaultSlotPositions[i];
            if (stands[i].AnchoredPosition != place)
                stands[i].TweenAnchoredPosition(place, SlotMoveSeconds).EndWhenDestroyed(stands[i]);
        }
    }
}
