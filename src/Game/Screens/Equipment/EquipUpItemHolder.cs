namespace Proj_pavik;

/// <summary>Fills the rows below this object with what the next level changes. Rows for which there is no value stay as they are.</summary>
public sealed class EquipUpItemHolder : Component
{
    private List<EquipUpItem>? rows;

    private List<EquipUpItem> Rows => rows ??= SceneObject.GetComponentsInChildren<EquipUpItem>();

    /// <param name="after">The values after the next level, or null at the highest level.</param>
    public void InitItems(EquipmentProperties[] before, string[]? after = null)
    {
        for (var i = 0; i < Math.Min(before.Length, Rows.Count); i++)
            Rows[i].SetItemInfo(before[i], after is not null && i < after.Length ? after[i] : "");
    }

    public void InitItems(string[] before, string[] after)
    {
        for (var i = 0; i < Math.Min(before.Length, Rows.Count); i++)
            Rows[i].SetItemInfo(before[i], after[i]);
    }
}
