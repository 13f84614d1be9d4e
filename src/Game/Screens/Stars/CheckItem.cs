namespace Proj_pavik;

/// <summary>A tab for one chapter, with a badge for stars that have not paid yet.</summary>
public sealed class CheckItem : Component
{
    public Toggle toggle = null!;
    public Text text = null!;
    public RedDotItem_ByID redDot = null!;

    private int id;

    /// <param name="redDotId">Of <see cref="RedDotType.Model1_PassReward"/>.</param>
    /// <param name="onClick">Gets the id.</param>
    public void SetData(int id, string label, int redDotId, ToggleGroup group, Action<int> onClick)
    {
        this.id = id;
        toggle.Group = group;
        text.Content = label;
        redDot.redDotTypes = [RedDotType.Model1_PassReward];
        redDot.SetID(redDotId);
        toggle.SceneObject.AddClick(() => onClick(this.id));
    }
}
