using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A piece that is not worn. On the equipment screen a tap shows all about it; where pieces are fed to another or taken apart, a tap chooses it for that.</summary>
public sealed class BagSlotInfo : BaseSlotInfo
{
    /// <summary>It is the best for its slot, and the equipment screen can put it on.</summary>
    public SceneObject upImg = null!;

    /// <summary>It can be merged.</summary>
    public SceneObject mixImg = null!;

    /// <summary>Around the piece whose details are open.</summary>
    public SceneObject activeLine = null!;

    /// <summary>It is chosen to be used up.</summary>
    public SceneObject selImg = null!;

    /// <summary>Paler while others are meant.</summary>
    public CanvasGroup content = null!;

    private const float SparedAlpha = 0.3f;

    private EquipmentUI? screen;
    private EquipDecomposeUI? decomposing;
    private EquipUpgradeUI? levelling;

    /// <summary>None in an empty place.</summary>
    public EquipmentRunTimeData? Piece { get; private set; }

    public bool HasEquip => Piece is not null;

    /// <summary>It may replace what is worn in its slot.</summary>
    public bool IsCanEquip { get; private set; }

    public bool IsCanMix { get; private set; }

    private bool IsChosen => Piece is not null && (decomposing?.IsSelect(Piece) ?? levelling?.IsSelect(Piece) ?? false);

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
        Piece = null;
        upImg.SetActive(false);
        mixImg.SetActive(false);
        activeLine.SetActive(false);
        selImg.SetActive(false);
        content.Alpha = 1;
    }

    public override void ShowEquipInfo(EquipmentRunTimeData piece)
    {
        base.ShowEquipInfo(piece);
        Piece = piece;
        IsCanEquip = EquipmentControl.I.IsCanReplaceEquip(piece);
        IsCanMix = EquipmentControl.I.CanMixEquip(piece);
        upImg.SetActive(screen is not null && EquipmentControl.I.IsBestReplacement(piece));
        mixImg.SetActive(IsCanMix && !IsCanEquip);
        activeLine.SetActive(screen?.IsExplained(piece) == true);
        ShowChoice();
    }

    public override void OnSlotClick()
    {
        if (Piece is null)
            return;
        if (screen is not null)
            ShowDetails(Piece, screen);
        else if (decomposing is not null)
            SwitchDecomposed(Piece, decomposing);
        else if (levelling is not null)
            SwitchFed(Piece, levelling);
        ShowChoice();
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

    private void ShowChoice()
    {
        selImg.SetActive(IsChosen);
        content.Alpha = decomposing?.IsSpared(Piece!) == true ? SparedAlpha : 1;
    }

    private void ShowDetails(EquipmentRunTimeData piece, EquipmentUI owner)
    {
        if (owner.state == EquipmentUI.EquipUIState.InMain)
            owner.Explain(piece, IsCanEquip || IsCanMix, canTakeOff: false, IsCanMix, IsCanEquip);
    }
}
