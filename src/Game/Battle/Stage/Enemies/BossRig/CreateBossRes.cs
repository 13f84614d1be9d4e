/*
 * Adds bone names to the lists in Data, where each Add method refuses a bone that its own list
 * already holds: it logs an error and leaves the list unchanged.
 */
namespace Proj_pavik;

/// <summary>The names of the parts from which a tool builds a boss's template. Battles only use the result, a <see cref="BossViewControl"/>.</summary>
public sealed class CreateBossRes : DataAsset
{
    public SceneObject? bossGo;
    public bool Utility;
    public bool Seperator;
    public List<string> BoneNameLst = [];
    public CreateReData Data = new();
    public RuningData RunData = new();

    /// <summary>
    /// Each list is checked on its own, so one bone may be both an override and a mount.
    /// </summary>
    public void AddOverrides(string bone) => AddUniqueBone(Data.overrideBones, bone, "Override");

    public void AddInsPoints(string bone) => AddUniqueBone(Data.Inspoints, bone, "InsPoints");

    public void AddEffectInfo(string bone)
    {
        if (IsContainEffectInfo(bone))
            LogDuplicate("EffectInfo", bone);
        else
            Data.effectInfos.Add(new CreateEffectInfo(bone));
    }

    /// <summary>
    /// Compares only the bone, case-sensitively, so AddEffectInfo refuses a second effect on a bone
    /// whatever its effectName.
    /// </summary>
    public bool IsContainEffectInfo(string bone) => Data.effectInfos.Exists(effect => effect.boneName == bone);

    private static void AddUniqueBone(List<string> bones, string bone, string what)
    {
        if (bones.Contains(bone))
            LogDuplicate(what, bone);
        else
            bones.Add(bone);
    }

    private static void LogDuplicate(string what, string bone) => Utils_Log.LogError($"不要重复添加{what}：{bone}");
}
