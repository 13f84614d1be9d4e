using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A piece that is not worn. On the equipment screen a tap shows all about it; where pieces are fed to another or taken apart, a tap chooses it for that.</summary>
public sealed class BagSlotInfo : BaseSlotInfo
{
    /// <summary>It is better than what is worn in its slot.</summary>
    public SceneObject upImg = null!;

    /// <summary>It can be merged.</summary>
    public SceneObject mixImg = null!;

    /// <summary>Around the piece whose details are open.</summary>
    public SceneObject activeLine = null!;

    /// <summary>It is chosen to be used up.</summary>
    public SceneObject selImg = null!;

    private EquipmentRunTimeData? piece;
    private EquipmentUI? screen;
    private EquipDecomposeUI? decomposing;
    private EquipUpgradeUI? levelling;

    public bool HasEquip => piece is not null;

    /// <summary>It may replace what is worn in its slot.</summary>
    public bool IsCanEquip { get; private set; }

    public bool IsCanMix { get; private set; }

    private bool IsChosen => piece is not null && (decomposing?.IsSelect(piece) ?? levelling?.IsSelect(piece) ?? false);

    public void InitSlot(EquipmentUI owner)
    {
        screen = owner;
        SetDefaultInfo();
    }

    public void SetAsUpLevel(EquipUpgradeUI owner)
    {
        levelling = owner;
        SetDefaultInfo();
    }

    public void SetAsDecompose(EquipDecomposeUI owner)
    {
        decomposing = owner;
        SetDefaultInfo();
    }

    public override void SetDefaultInfo()
    {
        base.SetDefaultInfo();
        piece = null;
        upImg.SetActive(false);
        mixImg.SetActive(false);
        activeLine.SetActive(false);
        selImg.SetActive(false);
    }

    public override void ShowEquipInfo(EquipmentRunTimeData piece)
    {
        base.ShowEquipInfo(piece);
        this.piece = piece;
        IsCanEquip = EquipmentControl.I.IsCanReplaceEquip(piece);
        IsCanMix = EquipmentControl.I.CanMixEquip(piece);
        upImg.SetActive(IsCanEquip);
        mixImg.SetActive(IsCanMix && !IsCanEquip);
        selImg.SetActive(IsChosen);
    }

    public override void OnSlotClick()
    {
        if (piece is null)
            return;
        if (screen is not null)
            ShowDetails(piece, screen);
        else if (decomposing is not null)
            SwitchDecomposed(piece, decomposing);
        else if (levelling is not null)
            SwitchFed(piece, levelling);
        selImg.SetActive(IsChosen);
    }

    private static void SwitchDecomposed(EquipmentRunTimeData piece, EquipDecomposeUI window)
    {
        if (window.IsSelect(piece))
            window.RemoveEquipFromDecomposeLst(piece);
        else
            window.AddEquipToDecomposeLst(piece);
        window.UpdateRwds();
    }

    private static void SwitchFed(EquipmentRunTimeData piece, EquipUpgradeUI window)
    {
        if (window.IsSelect(piece))
            window.RemoveEquipFromUpLevelLst(piece);
        else if (!window.IsFullExp())
            window.AddEquipToUpLevelLst(piece);
    }

    private void ShowDetails(EquipmentRunTimeData piece, EquipmentUI owner)
    {
        if (owner.state != EquipmentUI.EquipUIState.InMain)
            return;
        activeLine.SetActive(true);
        FerroxEntry.GetModule<UIModule>().Show<EquipDetalUI>(piece, IsCanEquip || IsCanMix, false, IsCanMix, IsCanEquip);
    }
}
