namespace Proj_pavik;

/// <summary>An effect and the bone that carries it, both as names.</summary>
[TemplateRecord]
public sealed class CreateEffectInfo
{
    public string effectName = "";
    public string boneName = "";
    public Vector3 offset;

    public CreateEffectInfo() { }

    public CreateEffectInfo(string bone) => boneName = bone;
}
