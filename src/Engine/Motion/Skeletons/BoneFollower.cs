namespace Pavik.Engine;

/// <summary>Moves its object along with a bone of the nearest skeleton above. It never scales the object, so other code can hide it by a scale of 0.</summary>
public sealed class BoneFollower : Component, IAnimated
{
    private SkeletonLayout? skeletonLayout;
    private int boneIndex;

    [field: TemplateField]
    public string BoneName { get; set; } = "";

    /// <summary>The skeleton to which the bone belongs; null until this component was first active.</summary>
    public Skeleton? Skeleton { get; private set; }

    int IAnimated.ListIndex { get; set; }

    /// <summary>Covers the pictures on the bone with a colour, as <see cref="Engine.Skeleton.SetHitColor(Color)"/> does for all pictures.</summary>
    public void SetHitColor(Color color) => Skeleton?.SetHitColor(color, BoneName);

    internal override void RegisterWithEngine()
    {
        Runtime.Current.MotionSystem.LateComponents.Add(this);
        Skeleton = Skeleton.FindInParents(this);
    }

    internal override void UnregisterFromEngine() => Runtime.Current.MotionSystem.LateComponents.Remove(this);

    void IAnimated.RunFrame(Clock clock)
    {
        if (!Skeleton.IsAlive())
            return;
        var pose = Skeleton.Pose;
        if (skeletonLayout != pose.Layout)
        {
            skeletonLayout = pose.Layout;
            boneIndex = skeletonLayout.FindBoneIndex(BoneName);
        }

        if (boneIndex < 0)
            return;
        var place = pose.Bones[boneIndex].SkeletonMatrix;
        var angle = MathF.Atan2(place.M12, place.M11) * (180 / MathF.PI);
        Transform.SetPositionAndRotation(
            Skeleton.Transform.ToWorldPoint(new Vector3(place.Translation, 0)),
            Skeleton.Transform.Rotation * Rotations.AboutZ(angle));
    }
}
