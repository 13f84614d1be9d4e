namespace Proj_pavik;

/// <summary>The names of the parts from which a boss's template is built, see <see cref="CreateBossRes"/>.</summary>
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
