namespace Proj_pavik;

/// <summary>The parts that belong to the names in <see cref="CreateReData"/>.</summary>
[TemplateRecord]
public sealed class RuningData
{
    public RunEffectInfo[] effctInfos = [];
    public SceneObject[] colliderGos = [];
    public Transform[] insPointGos = [];
    public ShowData[] showDatas = [];
    public List<GoArray> AllStateCollider = [];
}
