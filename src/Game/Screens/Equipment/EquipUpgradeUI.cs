/*
 * Lets the player choose pieces of the bag, previews what their experience brings to a worn piece,
 * and feeds them to it. ShowInfo starts a new EquipmentUpgradeMaterials for the piece; this object
 * holds the choice, and the previews, bars and buttons are all derived from it. Adding or removing
 * a piece changes it and then calls UpdateUpgradePreview. Feeding goes through EquipUpgradeTipUI,
 * which calls FeedMaterials once the player has agreed.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Feeds pieces of the bag to a worn piece. Opened with that piece and its slot.
/// The slots of the equipment screen stay in sight, for a tap on another piece.
/// </summary>
public sealed class EquipUpgradeUI : UIOrderBase
{
    private const float BarLength = 880;
    private const float CurrentValueBarHeight = 30;
    private const float PreviewBarHeight = 26;

    /// <summary>
    /// Null until the first ShowInfo, and replaced whenever another slot is shown, so a choice
    /// never carries over from one piece to the next.
    /// </summary>
    private EquipmentUpgradeMaterials? upgradeMaterials;
    private EquipmentGrid bagGrid = null!;

    public EquipUpgradeUI() => Weight = 200;

    /// <summary>The slot of the piece that is shown.</summary>
    public int CurIndex { get; private set; } = -1;

    private static EquipmentControl Equipment => EquipmentControl.I;

    private EquipmentRunTimeData EquipmentToUpgrade => upgradeMaterials!.EquipmentToUpgrade;

    /// <param name="refreshList">Whether the list of the bag is updated, too.</param>
    public void ShowInfo(EquipmentRunTimeData piece, int slot, bool refreshList)
    {
        // A second tap on the same slot must not discard the chosen pieces. CurIndex starts at -1,
        // so the first call for a real slot gets through.
        if (slot == CurIndex)
            return;
        upgradeMaterials = new EquipmentUpgradeMaterials(piece);
        CurIndex = slot;
        ShowPiece(piece.equipment);
        ShowLevels();
        ShowExperience();
        if (refreshList)
            ShowBag();
    }

    public bool IsSelect(EquipmentRunTimeData piece) => upgradeMaterials?.Contains(piece) == true;

    public void AddEquipToUpLevelLst(EquipmentRunTimeData piece)
    {
        // The choice has to change before the preview is updated, because the preview reads the
        // level and experience from it.
        upgradeMaterials!.Add(piece);
        UpdateUpgradePreview();
    }

    public void RemoveEquipFromUpLevelLst(EquipmentRunTimeData piece)
    {
        upgradeMaterials!.Remove(piece);
        UpdateUpgradePreview();
    }

    /// <summary>Returns whether the chosen pieces are enough for the highest level.</summary>
    public bool IsFullExp() => upgradeMaterials!.HasEnoughForMaxLevel;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("CloseBtn").AddClick(CloseSelf);
        Get<Button>("btn_select").AddClick(SelectMorePieces);
        Get<Button>("btn_ok").AddClick(OpenUpgradeConfirmation);
        // The grid must exist before ShowInfo is called, because that call fills it.
        bagGrid = new EquipmentGrid(this, "Loop", cell => cell.InitUpgradeItem(this));
        ShowInfo(GetArg<EquipmentRunTimeData>(0)!, GetArg<int>(1), refreshList: true);
    }

    /// <summary>
    /// The integer division drops the fraction: 1250 is shown as +12%, and 99 as +0%.
    /// </summary>
    private static string DescribeBonus(EquipmentEnum kind, int hundredths)
        => LangText.FormatNameAndValue(EquipmentProperties.EnumToStr(kind), $"+{hundredths / 100}%");

    private void ShowBag()
    {
        bagGrid.Show(Equipment.GetSortedLstByPartAndExp(EquipmentToUpgrade.equipment.part));
        // Comes after the grid has been filled, because UpdateButtons looks at whether "Empty" is
        // active.
        UpdateButtons();
    }

    private void ShowPiece(Equipment row)
    {
        Get<KitCell>("Cell").Show(row.Rare, row.icon, "");
        Get<Text>("Text_name").Content = LangText.GetText(row.name);
        Get<Text>("Text_name").Color = ColorConst.GetColorByRare(row.Rare);
        SuitMark.ShowOrHide(row.Suit, Get("TypeBG"), Get<Image>("typeMark"));
    }

    private void ShowLevels()
    {
        ShowLevel("cur", EquipmentToUpgrade.Level);
        UpdateNextLevelPreview();
    }

    private void UpdateNextLevelPreview()
    {
        // The Level of the equipment row is the highest level the piece can reach, while the Level
        // of the piece is the present one.
        var hasNext = EquipmentToUpgrade.Level < EquipmentToUpgrade.equipment.Level;
        Get("Img_next").SetActive(hasNext);
        Get("Img_arrow").SetActive(hasNext);
        if (hasNext)
            ShowLevel("next", upgradeMaterials!.PreviewLevel);
    }

    private void ShowLevel(string place, int level)
    {
        // A level without a row counts as a bonus of 0.
        var row = EquipmentToUpgrade.FindLevelRow(level);
        Get<Text>($"Text_{place}lv").Content = LangText.FormatNameAndValue(LangText.GetText("dengji"), $"{level}/{EquipmentToUpgrade.equipment.Level}");
        ShowBonus($"Text_{place}AtkAdd", EquipmentEnum.Atk, row?.Effect1 ?? 0);
        ShowBonus($"Text_{place}HpAdd", EquipmentEnum.HP, row?.Effect2 ?? 0);
    }

    private void ShowBonus(string line, EquipmentEnum kind, int hundredths)
    {
        // A percentage of a base value of 0 brings nothing, so the line is hidden for such a
        // piece.
        Get(line).SetActive(EquipmentToUpgrade.equipment.GetBaseValue(kind) > 0);
        Get<Text>(line).Content = DescribeBonus(kind, hundredths);
    }

    private void ShowExperience()
    {
        // Zero stands for the highest level in the rest of this method. It also avoids a lookup of
        // a row that doesn't exist.
        var needed = upgradeMaterials!.HasNextLevel ? EquipmentToUpgrade.FindLevelRow(EquipmentToUpgrade.Level + 1)!.Exp : 0;
        // Example: with 300 of 1000 held and 900 chosen, held is 264 and chosen is 792. The second
        // bar is then cut to 616, so that both together fill the 880 and no more. At the highest
        // level, the first bar is full and the second is empty.
        var (held, chosen) = needed > 0
            ? (Math.Clamp(EquipmentToUpgrade.curExp * BarLength / needed, 0, BarLength), upgradeMaterials!.Experience * BarLength / needed)
            : (BarLength, 0);
        Get("Img1").RectTransform.SizeDelta = new Vector2(held, CurrentValueBarHeight);
        Get("Img2").RectTransform.SizeDelta = new Vector2(Math.Min(chosen, BarLength - held), PreviewBarHeight);
        // The two bars overlap a little, so that no gap is seen between them.
        Get("Img2").RectTransform.AnchoredPosition = new Vector2(Math.Max(0, held - (held < 10 ? 1 : 2)), 0);
        Get<Text>("Goal").Content = needed > 0 ? LangText.GetFormat("EquipUpgrade_Goal", EquipmentToUpgrade.Level + 1) : LangText.GetText("maxLv");
        // At the highest level there is no next goal, so the experience of the present level's row
        // is shown as both the owned and the needed count.
        var full = EquipmentToUpgrade.LevelRow?.Exp ?? 0;
        Get<Text>("Text_exp").Content = needed > 0
            ? $"{Utils_String.GetNumber(EquipmentToUpgrade.curExp)}<color=#8CFF47>+{Utils_String.GetNumber(upgradeMaterials!.Experience)}</color>"
                + $"/{Utils_String.GetNumber(needed)}"
            : OwnedCountFormatter.Format(full, full);
    }

    private void UpdateUpgradePreview()
    {
        UpdateNextLevelPreview();
        ShowExperience();
        UpdateButtons();
    }

    // The player first chooses pieces, then feeds them. At the highest level and with an empty bag there is nothing to press.
    private void UpdateButtons()
    {
        // The list itself isn't counted here; the active "Empty" object tells that the bag has
        // nothing to offer.
        var canLevelUp = upgradeMaterials!.HasNextLevel && !Get("Empty").ActiveSelf;
        var isChosen = upgradeMaterials.Materials.Count > 0;
        Get("btn_select").SetActive(canLevelUp);
        Get("btn_ok").SetActive(canLevelUp);
        // The highlight moves from choosing to feeding as soon as one piece is chosen, and back
        // when the last one is removed.
        Get<KitButton>("btn_select").UnlockAndSetLook(isChosen ? ButtonLook.Plain : ButtonLook.Go);
        Get<KitButton>("btn_ok").UnlockAndSetLook(isChosen ? ButtonLook.Go : ButtonLook.Plain);
    }

    private void SelectMorePieces()
    {
        upgradeMaterials!.SelectForNextLevel();
        // Shows the grid again, so that its cells can pick up the new choice.
        ShowBag();
        UpdateUpgradePreview();
    }

    private void OpenUpgradeConfirmation()
    {
        // The rarity of the worn piece is the limit for the warning: for a piece of rarity 4, a
        // chosen piece of rarity 5 brings it up, and one of rarity 4 doesn't.
        if (upgradeMaterials is { HasNextLevel: true, Materials.Count: > 0 })
            UIModule.Show<EquipUpgradeTipUI>(upgradeMaterials.Materials, (Action)FeedMaterials, EquipmentToUpgrade.equipment.Rare);
    }

    private void FeedMaterials()
    {
        // Taken before feeding, which can change the level, so that the gain can be worked out
        // afterwards.
        var before = EquipmentToUpgrade.LevelRow;
        if (Equipment.Feed(upgradeMaterials!))
            PlayUpgradeEffect(before);
        // The lines from here on run even if feeding was refused, so the window and the slot's
        // cell show the present state either way.
        UIModule.GetUI<EquipmentUI>()?.UpdateEquipLv(CurIndex);
        ShowLevels();
        ShowBag();
        UpdateUpgradePreview();
    }

    private void PlayUpgradeEffect(EquipmentUpInfo? before)
    {
        AutoSound.PlaySound(AudioDefine.ui_upgrade01_2036);
        Get<LightAndSparks>("upLevelEffect").Play();
        if (EquipmentToUpgrade.LevelRow is not { } now)
            return;
        // Without an earlier row, the whole bonus counts as gained. A rise from 1000 to 1500 is
        // shown as +5%.
        ShowBonusGain(EquipmentEnum.Atk, now.Effect1 - (before?.Effect1 ?? 0));
        ShowBonusGain(EquipmentEnum.HP, now.Effect2 - (before?.Effect2 ?? 0));
    }

    private void ShowBonusGain(EquipmentEnum kind, int hundredths)
    {
        // Follows the same rule as ShowBonus, so no gain rises for an attribute whose line is
        // hidden.
        if (EquipmentToUpgrade.equipment.GetBaseValue(kind) > 0)
            Get<RisingNumbers>("Gains").AddLine(DescribeBonus(kind, hundredths));
    }
}
