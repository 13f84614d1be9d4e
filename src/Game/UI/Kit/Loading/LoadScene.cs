namespace Proj_pavik;

/// <summary>Lets an event of a template load a scene.</summary>
public sealed class LoadScene : Component
{
    public void LoadSceneByName(string name) => ResLoadHelper.LoadScene(name);
}
