using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A kind of equipment in the book, pale until the player has had one; or a boss, with how often he was beaten.</summary>
public sealed class BookSlotInfo : BaseSlotInfo
{
    /// <summary>The player has had one.</summary>
    public SceneObject tipGo = null!;

    /// <summary>Lies over what he has not had.</summary>
    public SceneObject mask = null!;

    public Text contentTxt = null!;

    private Equipment? row;

    public override void SetDefaultInfo()
    {
        base.SetDefaultInfo();
        row = null;
        mask.SetActive(false);
        tipGo.SetActive(false);
    }

    public override void ShowEquipInfo(Equipment row, int level)
    {
        base.ShowEquipInfo(row, level);
        this.row = row;
        SceneObject.SetActive(true);
        var isKnown = EquipmentControl.I.IsGetEquipById(row.id);
        // The light is for what he has had.
        if (!isKnown)
            cell.Wear(row.Rare, StrConst.GetItemBoxNameByRare(0));
        tipGo.SetActive(isKnown);
        mask.SetActive(!isKnown);
    }

    public override void OnSlotClick()
    {
        if (row is not null)
            FerroxEntry.GetModule<UIModule>().Show<EquipDetalUI>(row);
    }

    public void hideIsGet() => tipGo.SetActive(false);

    /// <param name="current">How often he was beaten.</param>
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
