namespace Proj_pavik;

/// <summary>The rig of a boss with its parts found.</summary>
[TemplateRecord]
public sealed class RuningData
{
    public RunEffectInfo[] effctInfos = [];
    public SceneObject[] colliderGos = [];
    public Transform[] insPointGos = [];
    public ShowData[] showDatas = [];
    public List<GoArray> AllStateCollider = [];
}
