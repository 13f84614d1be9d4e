namespace Pavik.Engine;

/// <summary>Holds its object on a bone of the nearest skeleton above. It never scales the object, so that a scale of 0 can hide it.</summary>
public sealed class BoneFollower : Component, IMoving
{
    private SkeletonLayout? layout;
    private int number;

    [field: TemplateField]
    public string Bone { get; set; } = "";

    /// <summary>None until it was first active.</summary>
    public Skeleton? Skeleton { get; private set; }

    int IMoving.Slot { get; set; }

    /// <summary>Covers the pictures that hang on its bone, as <see cref="Engine.Skeleton.SetHitColor(Color)"/> does.</summary>
    public void SetHitColor(Color color) => Skeleton?.SetHitColor(color, Bone);

    internal override void EnterWorld()
    {
        Runtime.Current.Motion.Followers.Add(this);
        Skeleton = Skeleton.FindAbove(this);
    }

    internal override void LeaveWorld() => Runtime.Current.Motion.Followers.Remove(this);

    void IMoving.RunFrame(Clock clock)
    {
        if (!Skeleton.IsAlive())
            return;
        var pose = Skeleton.Pose;
        if (layout != pose.Layout)
        {
            layout = pose.Layout;
            number = layout.FindBone(Bone);
        }

        if (number < 0)
            return;
        var place = pose.Bones[number].OnSkeleton;
        var angle = MathF.Atan2(place.M12, place.M11) * (180 / MathF.PI);
        Transform.SetPositionAndRotation(
            Skeleton.Transform.ToWorldPoint(new Vector3(place.Translation, 0)),
            Skeleton.Transform.Rotation * Rotations.AboutZ(angle));
    }
}
