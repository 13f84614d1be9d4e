namespace Proj_pavik;

/// <summary>The colliders of one phase.</summary>
[TemplateRecord]
public sealed class GoArray
{
    public SceneObject[] gos = [];
}
