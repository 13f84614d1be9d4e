namespace Proj_pavik;

/// <summary>A piece of equipment in a cell: the frame of its rarity, its icon and level, and the mark of its suit.</summary>
public class BaseSlotInfo : Component
{
    public KitCell cell = null!;

    /// <summary>The mark for the type of the suit; <see cref="typeBG"/> lies behind it.</summary>
    public Image typeImg = null!;
    public SceneObject typeBG = null!;

    public Button selfBtn = null!;

    /// <summary>Returns the text for a level, which is empty at level 0.</summary>
    public static string DescribeLevel(int level) => level >= 1 ? $"Lv {level}" : "";

    public virtual void ShowEquipInfo(EquipmentRunTimeData piece) => ShowEquipInfo(piece.equipment, piece.Level);

    public virtual void OnSlotClick() { }

    public virtual void ShowEquipInfo(Equipment row, int level)
    {
        cell.Show(row.Rare, row.icon, DescribeLevel(level));
        SuitMark.ShowOrHide(row.Suit, typeBG, typeImg);
        selfBtn.IsInteractable = true;
    }

    /// <summary>Shows an empty cell.</summary>
    public virtual void SetDefaultInfo()
    {
        cell.Show(0, "", "");
        SuitMark.ShowOrHide(null, typeBG, typeImg);
        selfBtn.IsInteractable = false;
    }

    protected override void OnCreated() => selfBtn.AddClick(OnSlotClick);
}
