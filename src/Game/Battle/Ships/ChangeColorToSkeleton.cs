namespace Proj_pavik;

/// <summary>Lets the skeleton of a ship flash when it is hit, or only the parts that follow some of its bones.</summary>
public sealed class ChangeColorToSkeleton : ChangeColorBase
{
    public SkeletonRenderer? skeletonRender;
    public List<BoneFollower> utilityBones = [];

    /// <summary>Whether only the part that was hit flashes, if it is known which one that is.</summary>
    public bool FlashesPart;

    private int? hitBoneIndex;

    public override void SetColor(Color color)
    {
        if (hitBoneIndex is { } part && color != NormalColor)
        {
            skeletonRender?.Skeleton?.SetHitColor(color, part);
            return;
        }

        foreach (var bone in utilityBones)
            bone.SetHitColor(color);
        if (utilityBones.Count == 0 && skeletonRender.IsAlive())
            skeletonRender.Skeleton?.SetHitColor(color);
    }

    /// <summary>Adds all bones below the listed bones to the list.</summary>
    public void DealWithUtilityBones()
    {
        foreach (var top in utilityBones.ToArray())
            foreach (var bone in top.SceneObject.GetComponentsInChildren<BoneFollower>(includeInactive: true))
                if (!utilityBones.Contains(bone))
                    utilityBones.Add(bone);
    }

    protected override void ChooseFlashingPart(Vector2? place)
        => hitBoneIndex = FlashesPart && place is { } struck && skeletonRender.IsAlive() ? skeletonRender.Skeleton?.FindBoneIndexAt(struck) : null;

    protected override void OnDisabled() => SetColor(NormalColor);
}
