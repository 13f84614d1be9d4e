namespace Proj_pavik;

/// <summary>Shows some parts in one state, and others in the other.</summary>
public sealed class ShowOrHide : Component
{
    public List<SceneObject> ForShow = [];
    public List<Component> ForEnable = [];
    public List<SceneObject> ForHide = [];
    public List<Component> ForUnable = [];

    /// <summary>Each list is switched from its end; places without a part are left out.</summary>
    public void SetState(bool isShown)
    {
        Activate(ForShow, isShown);
        Enable(ForEnable, isShown);
        Activate(ForHide, !isShown);
        Enable(ForUnable, !isShown);
    }

    private static void Activate(List<SceneObject> parts, bool isActive)
    {
        for (var i = parts.Count - 1; i >= 0; i--)
            parts[i]?.SetActive(isActive);
    }

    private static void Enable(List<Component> parts, bool isEnabled)
    {
        for (var i = parts.Count - 1; i >= 0; i--)
            parts[i]?.Enabled = isEnabled;
    }
}
