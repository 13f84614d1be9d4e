using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>
/// The cell for a kind of equipment in the book, covered until the player has had a piece of it.
/// It can also show a boss, with the player's wins.
/// </summary>
public sealed class BookSlotInfo : BaseSlotInfo
{
    /// <summary>The mark for a kind of equipment of which the player has had a piece.</summary>
    public SceneObject tipGo = null!;

    /// <summary>The cover over a piece that the player has never had.</summary>
    public SceneObject mask = null!;

    public Text contentTxt = null!;

    private Equipment? displayedEquipment;

    public override void SetDefaultInfo()
    {
        base.SetDefaultInfo();
        displayedEquipment = null;
        mask.SetActive(false);
        tipGo.SetActive(false);
    }

    public override void ShowEquipInfo(Equipment row, int level)
    {
        base.ShowEquipInfo(row, level);
        this.displayedEquipment = row;
        SceneObject.SetActive(true);
        var isKnown = EquipmentControl.I.IsGetEquipById(row.id);
        // Pieces that the player has never had get a plain frame.
        if (!isKnown)
            cell.SetRarityAndFrame(row.Rare, StrConst.GetItemBoxNameByRare(0));
        tipGo.SetActive(isKnown);
        mask.SetActive(!isKnown);
    }

    public override void OnSlotClick()
    {
        if (displayedEquipment is not null)
            FerroxEntry.GetModule<UIModule>().Show<EquipDetalUI>(displayedEquipment);
    }

    public void hideIsGet() => tipGo.SetActive(false);

    /// <param name="current">How often the player has beaten the boss.</param>
    public void SetAsBossInfo(int boss, int current, int total)
    {
        SetDefaultInfo();
        SceneObject.SetActive(BossInfoDictionary.Contain(boss));
        if (!SceneObject.ActiveSelf)
            return;
        cell.Show(0, BossInfoDictionary.GetParam(boss)!.bossShowIcon, "");
        contentTxt.SceneObject.SetActive(true);
        contentTxt.Content = $"{current}/{total}";
    }
}
