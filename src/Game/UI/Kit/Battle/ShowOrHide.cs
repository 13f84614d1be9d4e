namespace Proj_pavik;

/// <summary>Switches between two groups of objects: one is visible in the first state, the other one in the second.</summary>
public sealed class ShowOrHide : Component
{
    public List<SceneObject> ForShow = [];
    public List<Component> ForEnable = [];
    public List<SceneObject> ForHide = [];
    public List<Component> ForUnable = [];

    /// <summary>Shows the objects for this state and hides the others. Empty places in the lists are ignored.</summary>
    public void SetState(bool isShown)
    {
        SetPartsActive(ForShow, isShown);
        SetPartsEnabled(ForEnable, isShown);
        SetPartsActive(ForHide, !isShown);
        SetPartsEnabled(ForUnable, !isShown);
    }

    private static void SetPartsActive(List<SceneObject> parts, bool isActive)
    {
        for (var i = parts.Count - 1; i >= 0; i--)
            parts[i]?.SetActive(isActive);
    }

    private static void SetPartsEnabled(List<Component> parts, bool isEnabled)
    {
        for (var i = parts.Count - 1; i >= 0; i--)
            parts[i]?.Enabled = isEnabled;
    }
}
