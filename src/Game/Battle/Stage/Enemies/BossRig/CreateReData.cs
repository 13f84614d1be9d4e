namespace Proj_pavik;

/// <summary>The rig of a boss by the names of its parts.</summary>
[TemplateRecord]
public sealed class CreateReData
{
    public string[] allBonesName = [];
    public List<string> overrideBones = [];

    /// <summary>The colliders of each phase.</summary>
    public List<StrArray> AllStateCollider = [];

    /// <summary>The bones that carry weapons and summoned enemies.</summary>
    public List<string> Inspoints = [];

    public List<CreateEffectInfo> effectInfos = [];
    public ShowStrData[] showData = [];
}
