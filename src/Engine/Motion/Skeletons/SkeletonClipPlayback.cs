namespace Pavik.Engine;

/// <summary>An animation that a figure is playing, with the share it has in the pose while it is mixed in or out.</summary>
internal sealed class SkeletonClipPlayback(int number, BoundSkeletonClip clip, bool loops)
{
    private float time;

    public int TrackNumber { get; } = number;

    public float Weight { get; set; } = 1;

    /// <summary>By how much the weight changes in a second.</summary>
    public float WeightPerSecond { get; set; }

    /// <summary>Runs the animation on; false when it has faded out.</summary>
    public bool Advance(float seconds)
    {
        time = (loops ? WrapMode.Loop : WrapMode.Once).WrapTime(time + seconds, clip.Length);
        Weight = Math.Clamp(Weight + WeightPerSecond * seconds, 0, 1);
        return Weight > 0 || WeightPerSecond >= 0;
    }

    public void Apply(SkeletonPose pose) => pose.ApplyClip(clip, time, Weight);
}
