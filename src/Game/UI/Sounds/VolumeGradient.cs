namespace Proj_pavik;

/// <summary>Leads the volume of the source beside it to a target.</summary>
public sealed class VolumeGradient : Component
{
    private const float SnapSeconds = 0.1f;

    private AudioSource? source;
    private float target;
    private float rate;

    /// <param name="volume">0 to 1.</param>
    /// <param name="seconds">0 sets it at once.</param>
    public void VolumeGradientControl(float volume, float seconds)
    {
        target = Math.Clamp(volume, 0, 1);
        if (source is null)
            return;
        if (seconds > 0)
            rate = (target - source.Volume) / seconds;
        else
            source.Volume = target;
    }

    /// <summary>Ends the whole object after scaled seconds.</summary>
    public void SetDestroyTime(float seconds) => SceneObject.Destroy(seconds);

    protected override void OnCreated() => source = GetComponent<AudioSource>();

    protected override void OnFrame()
    {
        if (source is null || source.Volume == target)
            return;

        // Without a rate the quotient is infinite: a volume above the target drops to it, one below stays.
        if ((target - source.Volume) / rate < SnapSeconds)
            source.Volume = target;
        else
            source.Volume += rate * Time.Delta;
    }
}
