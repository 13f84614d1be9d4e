namespace Proj_pavik;

/// <summary>An effect that a bone carries, by their names.</summary>
[TemplateRecord]
public sealed class CreateEffectInfo
{
    public string effectName = "";
    public string boneName = "";
    public Vector3 offset;

    public CreateEffectInfo() { }

    public CreateEffectInfo(string bone) => boneName = bone;
}
