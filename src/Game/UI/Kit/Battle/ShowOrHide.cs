namespace Proj_pavik;

/// <summary>Shows some parts in one state, and others in the other.</summary>
public sealed class ShowOrHide : Component
{
    public List<SceneObject> ForShow = [];
    public List<Component> ForEnable = [];
    public List<SceneObject> ForHide = [];
    public List<Component> ForUnable = [];

    public void SetState(bool isShown)
    {
        ForShow.ForEach(part => part?.SetActive(isShown));
        ForEnable.ForEach(part => part?.Enabled = isShown);
        ForHide.ForEach(part => part?.SetActive(!isShown));
        ForUnable.ForEach(part => part?.Enabled = !isShown);
    }
}
