using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The cell of a piece in the bag. A tap shows its details on the equipment screen, and selects it in the windows that scrap or feed pieces.</summary>
public sealed class BagSlotInfo : BaseSlotInfo
{
    /// <summary>The mark for the piece that is the best for its slot, which only the equipment screen shows.</summary>
    public SceneObject upImg = null!;

    /// <summary>The mark for a piece that can be merged.</summary>
    public SceneObject mixImg = null!;

    /// <summary>The ring around the piece whose details are open.</summary>
    public SceneObject activeLine = null!;

    /// <summary>The mark for a piece that the player has selected to scrap or feed.</summary>
    public SceneObject selImg = null!;

    /// <summary>Everything in the cell. It is paler while the player has selected other pieces to scrap with one of the tabs.</summary>
    public CanvasGroup content = null!;

    private const float LeftOutAlpha = 0.3f;

    private EquipmentUI? screen;
    private EquipDecomposeUI? decomposeWindow;
    private EquipUpgradeUI? upgradeWindow;

    /// <summary>The piece in this cell, or null if the cell is empty.</summary>
    public EquipmentRunTimeData? DisplayedEquipment { get; private set; }

    public bool HasEquip => DisplayedEquipment is not null;

    /// <summary>Whether the slot for the piece is open, and is empty or has a worse piece.</summary>
    public bool IsCanEquip { get; private set; }

    public bool IsCanMix { get; private set; }

    private bool IsChosen
        => DisplayedEquipment is not null && (decomposeWindow?.IsSelect(DisplayedEquipment) ?? upgradeWindow?.IsSelect(DisplayedEquipment) ?? false);

    public void InitSlot(EquipmentUI owner)
    {
        screen = owner;
        SetDefaultInfo();
    }

    public void SetAsUpLevel(EquipUpgradeUI owner)
    {
        upgradeWindow = owner;
        SetDefaultInfo();
    }

    public void SetAsDecompose(EquipDecomposeUI owner)
    {
        decomposeWindow = owner;
        SetDefaultInfo();
    }

    public override void SetDefaultInfo()
    {
        base.SetDefaultInfo();
        DisplayedEquipment = null;
        upImg.SetActive(false);
        mixImg.SetActive(false);
        activeLine.SetActive(false);
        selImg.SetActive(false);
        content.Alpha = 1;
    }

    public override void ShowEquipInfo(EquipmentRunTimeData piece)
    {
        base.ShowEquipInfo(piece);
        DisplayedEquipment = piece;
        IsCanEquip = EquipmentControl.I.IsCanReplaceEquip(piece);
        IsCanMix = EquipmentControl.I.CanMixEquip(piece);
        upImg.SetActive(screen is not null && EquipmentControl.I.IsBestReplacement(piece));
        mixImg.SetActive(IsCanMix && !IsCanEquip);
        activeLine.SetActive(screen?.IsShowingDetails(piece) == true);
        UpdateSelection();
    }

    public override void OnSlotClick()
    {
        if (DisplayedEquipment is null)
            return;
        if (screen is not null)
            ToggleDetails(DisplayedEquipment, screen);
        else if (decomposeWindow is not null)
            ToggleDecomposeSelection(DisplayedEquipment, decomposeWindow);
        else if (upgradeWindow is not null)
            ToggleUpgradeMaterial(DisplayedEquipment, upgradeWindow);
        UpdateSelection();
    }

    private static void ToggleDecomposeSelection(EquipmentRunTimeData piece, EquipDecomposeUI window)
    {
        if (window.IsSelect(piece))
            window.RemoveEquipFromDecomposeLst(piece);
        else
            window.AddEquipToDecomposeLst(piece);
        window.UpdateRwds();
    }

    private static void ToggleUpgradeMaterial(EquipmentRunTimeData piece, EquipUpgradeUI window)
    {
        if (window.IsSelect(piece))
            window.RemoveEquipFromUpLevelLst(piece);
        else if (!window.IsFullExp())
            window.AddEquipToUpLevelLst(piece);
    }

    private void UpdateSelection()
    {
        selImg.SetActive(IsChosen);
        content.Alpha = decomposeWindow?.IsLeftOutByActiveTabs(DisplayedEquipment!) == true ? LeftOutAlpha : 1;
    }

    private void ToggleDetails(EquipmentRunTimeData piece, EquipmentUI owner)
    {
        if (owner.state == EquipmentUI.EquipUIState.InMain)
            owner.ToggleDetails(piece, IsCanEquip || IsCanMix, canTakeOff: false, IsCanMix, IsCanEquip);
    }
}
