namespace Pavik.Engine;

/// <summary>An object of a template and the name that code knows it by.</summary>
[TemplateRecord]
public sealed class OutletInfo
{
    public string Name = "";
    public SceneObject? Object;
}
