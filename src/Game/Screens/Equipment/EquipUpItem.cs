namespace Proj_pavik;

/// <summary>A row that compares a value before and after the next level. At the highest level, "(MAX)" stands in place of the second value.</summary>
public sealed class EquipUpItem : Component
{
    private const string MaxLevelSuffix = " <color=#8CFF47>(MAX)</color>";

    public Text txt_oldVal = null!;
    public Text txt_newVal = null!;
    public SceneObject img_arrow = null!;

    public void SetItemInfo(string before, string after) => Show(before, after, isHighest: false);

    /// <param name="after">The value after the next level; empty at the highest level.</param>
    public void SetItemInfo(EquipmentProperties before, string after)
        => Show(before.ToString(plus: true) + (after.Length == 0 ? MaxLevelSuffix : ""), after, isHighest: after.Length == 0);

    private void Show(string before, string after, bool isHighest)
    {
        txt_oldVal.Alignment = isHighest ? Alignment.MiddleCenter : Alignment.MiddleLeft;
        txt_oldVal.Content = before;
        txt_newVal.Content = after;
        img_arrow.SetActive(!isHighest);
    }
}
