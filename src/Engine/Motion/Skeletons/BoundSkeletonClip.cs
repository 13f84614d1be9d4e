namespace Pavik.Engine;

/// <summary>An animation prepared for a skeleton: the names of bones and slots in its tracks are replaced by their numbers.</summary>
internal sealed class BoundSkeletonClip
{
    private readonly BoundTrack<BoneTrack>[] boneTracks;
    private readonly BoundTrack<SlotTrack>[] slotTracks;

    public BoundSkeletonClip(SkeletonClip clip, SkeletonLayout layout)
    {
        boneTracks =
        [
            .. clip.Bones
                .Select(track => new BoundTrack<BoneTrack>(layout.FindBoneIndex(track.Name), track))
                .Where(static bound => bound.TargetIndex >= 0),
        ];
        slotTracks =
        [
            .. clip.Slots
                .Select(track => new BoundTrack<SlotTrack>(layout.FindSlotIndex(track.Name), track))
                .Where(static bound => bound.TargetIndex >= 0),
        ];
        Length = clip.Length > 0 ? clip.Length : GetEndTimes(clip).DefaultIfEmpty().Max();
    }

    public float Length { get; }

    /// <summary>Adds the changes that the animation makes at this time to a pose, as strongly as the weight says.</summary>
    public void Apply(float time, float weight, Span<BonePose> bonePoses, Span<SlotPose> slotPoses)
    {
        foreach (var (number, track) in boneTracks)
        {
            ref var pose = ref bonePoses[number];
            pose.Rotation += weight * (track.Rotation?.Evaluate(time) ?? 0);
            if (track.Position is { } position)
                pose.Position += weight * position.Evaluate(time).AsVector2();
            if (track.Scale is { } scale)
                pose.Scale *= Vector2.Lerp(Vector2.One, scale.Evaluate(time).AsVector2(), weight);
        }

        foreach (var (number, track) in slotTracks)
        {
            ref var pose = ref slotPoses[number];
            if (track.Color is { } color)
                pose.Color *= Color.Lerp(Color.White, color.Evaluate(time), weight);
            // Pictures cannot be mixed, so a clip with at least half the weight decides.
            if (track.SpriteIndex is { } sprite && weight >= 0.5f)
                pose.SpriteIndex = (int)sprite.Evaluate(time);
        }
    }

    private static IEnumerable<float> GetEndTimes(SkeletonClip clip)
    {
        foreach (var bone in clip.Bones)
            yield return new[] { bone.Position?.EndTime, bone.Rotation?.EndTime, bone.Scale?.EndTime }.Max() ?? 0;
        foreach (var slot in clip.Slots)
            yield return new[] { slot.Color?.EndTime, slot.SpriteIndex?.EndTime }.Max() ?? 0;
    }

    // A class, because .NET would have to compile LINQ's methods for a struct while the first enemies appear; for classes they are compiled already.
    private sealed record BoundTrack<T>(int TargetIndex, T Track);
}
