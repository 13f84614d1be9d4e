namespace Pavik.Engine;

/// <summary>An animation whose tracks know the numbers of their bones and slots.</summary>
internal sealed class BoundSkeletonClip
{
    private readonly Bound<BoneTrack>[] bones;
    private readonly Bound<SlotTrack>[] slots;

    public BoundSkeletonClip(SkeletonClip clip, SkeletonLayout layout)
    {
        bones = [.. clip.Bones.Select(track => new Bound<BoneTrack>(layout.FindBone(track.Name), track)).Where(static bound => bound.Number >= 0)];
        slots = [.. clip.Slots.Select(track => new Bound<SlotTrack>(layout.FindSlot(track.Name), track)).Where(static bound => bound.Number >= 0)];
        Length = clip.Length > 0 ? clip.Length : EndTimes(clip).DefaultIfEmpty().Max();
    }

    public float Length { get; }

    /// <summary>Adds a share of its changes to a pose.</summary>
    public void Apply(float time, float weight, Span<BonePose> bonePoses, Span<SlotPose> slotPoses)
    {
        foreach (var (number, track) in bones)
        {
            ref var pose = ref bonePoses[number];
            pose.Rotation += weight * (track.Rotation?.Evaluate(time) ?? 0);
            if (track.Position is { } position)
                pose.Position += weight * position.Evaluate(time).AsVector2();
            if (track.Scale is { } scale)
                pose.Scale *= Vector2.Lerp(Vector2.One, scale.Evaluate(time).AsVector2(), weight);
        }

        foreach (var (number, track) in slots)
        {
            ref var pose = ref slotPoses[number];
            if (track.Color is { } color)
                pose.Color *= Color.Lerp(Color.White, color.Evaluate(time), weight);
            // A picture cannot be mixed: the clip that has more than half a say decides.
            if (track.Sprite is { } sprite && weight >= 0.5f)
                pose.Sprite = (int)sprite.Evaluate(time);
        }
    }

    private static IEnumerable<float> EndTimes(SkeletonClip clip)
    {
        foreach (var bone in clip.Bones)
            yield return new[] { bone.Position?.EndTime, bone.Rotation?.EndTime, bone.Scale?.EndTime }.Max() ?? 0;
        foreach (var slot in clip.Slots)
            yield return new[] { slot.Color?.EndTime, slot.Sprite?.EndTime }.Max() ?? 0;
    }

    // No value: queries over values are compiled while the first enemies come, those over objects have been before.
    private sealed record Bound<T>(int Number, T Track);
}
