namespace Proj_pavik;

/// <summary>A piece of equipment in a cell: the frame of its rarity, its icon and level, and the mark of its suit.</summary>
public class BaseSlotInfo : Component
{
    public KitCell cell = null!;

    /// <summary>The mark of the suit's type, and the ground on which it can be seen.</summary>
    public Image typeImg = null!;
    public SceneObject typeBG = null!;

    public Button selfBtn = null!;

    /// <summary>What a cell shows of a level; nothing before the first.</summary>
    public static string DescribeLevel(int level) => level >= 1 ? $"Lv {level}" : "";

    public virtual void ShowEquipInfo(EquipmentRunTimeData piece) => ShowEquipInfo(piece.equipment, piece.Level);

    public virtual void OnSlotClick() { }

    public virtual void ShowEquipInfo(Equipment row, int level)
    {
        cell.Show(row.Rare, row.icon, DescribeLevel(level));
        var suit = row.Suit;
        typeBG.SetActive(suit is not null);
        typeImg.SceneObject.SetActive(suit is not null);
        if (suit is not null)
            typeImg.SetSpriteAuto($"liupai_{suit.equipType}");
        selfBtn.IsInteractable = true;
    }

    /// <summary>An empty place.</summary>
    public virtual void SetDefaultInfo()
    {
        cell.Show(0, "", "");
        typeBG.SetActive(false);
        typeImg.SceneObject.SetActive(false);
        selfBtn.IsInteractable = false;
    }

    protected override void OnCreated() => selfBtn.AddClick(OnSlotClick);
}
