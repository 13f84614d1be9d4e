namespace Proj_pavik;

/// <summary>Flashes the skeleton of a ship, or only what hangs on some of its bones.</summary>
public sealed class ChangeColorToSkeleton : ChangeColorBase
{
    public SkeletonRenderer? skeletonRender;
    public List<BoneFollower> utilityBones = [];

    /// <summary>Only the part that was struck flashes, where it is known.</summary>
    public bool FlashesPart;

    private int? struckBone;

    public override void SetColor(Color color)
    {
        if (struckBone is { } part && color != NormalColor)
        {
            skeletonRender?.Skeleton?.SetHitColor(color, part);
            return;
        }

        foreach (var bone in utilityBones)
            bone.SetHitColor(color);
        if (utilityBones.Count == 0 && skeletonRender.IsAlive())
            skeletonRender.Skeleton?.SetHitColor(color);
    }

    /// <summary>Takes the bones below those of the list along.</summary>
    public void DealWithUtilityBones()
    {
        foreach (var top in utilityBones.ToArray())
            foreach (var bone in top.SceneObject.GetComponentsInChildren<BoneFollower>(includeInactive: true))
                if (!utilityBones.Contains(bone))
                    utilityBones.Add(bone);
    }

    protected override void Aim(Vector2? place)
        => struckBone = FlashesPart && place is { } struck && skeletonRender.IsAlive() ? skeletonRender.Skeleton?.FindBoneAt(struck) : null;

    protected override void OnDisabled() => SetColor(NormalColor);
}
