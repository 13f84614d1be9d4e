namespace Proj_pavik;

/// <summary>A tab for a chapter, with a badge if the player can take rewards for stars there.</summary>
public sealed class CheckItem : Component
{
    public Toggle toggle = null!;
    public Text text = null!;
    public RedDotItem_ByID redDot = null!;

    private int chapterId;

    /// <param name="redDotId">The id for which <see cref="RedDotType.Model1_PassReward"/> is checked.</param>
    /// <param name="onClick">Called with the id when the player has tapped the tab.</param>
    public void SetData(int id, string label, int redDotId, ToggleGroup group, Action<int> onClick)
    {
        chapterId = id;
        toggle.Group = group;
        text.Content = label;
        redDot.redDotTypes = [RedDotType.Model1_PassReward];
        redDot.SetID(redDotId);
        toggle.SceneObject.AddClick(() => onClick(chapterId));
    }
}
