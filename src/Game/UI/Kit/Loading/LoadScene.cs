namespace Proj_pavik;

/// <summary>Loads a scene. Events in templates, such as a click, can call it.</summary>
public sealed class LoadScene : Component
{
    public void LoadSceneByName(string name) => ResLoadHelper.LoadScene(name);
}
