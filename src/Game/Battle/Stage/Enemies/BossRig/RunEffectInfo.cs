namespace Proj_pavik;

/// <summary>An effect and the bone that carries it.</summary>
[TemplateRecord]
public sealed class RunEffectInfo
{
    public SceneObject? effectGo;
    public SceneObject? boneGo;
    public Vector3 offset;
}
