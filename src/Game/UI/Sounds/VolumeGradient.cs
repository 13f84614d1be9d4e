namespace Proj_pavik;

/// <summary>Changes the volume of the audio source on the same object gradually.</summary>
public sealed class VolumeGradient : Component
{
    private const float SnapSeconds = 0.1f;

    private AudioSource? source;
    private float targetVolume;
    private float volumePerSecond;

    /// <param name="volume">The new volume, from 0 to 1.</param>
    /// <param name="seconds">The duration of the change; with 0, the volume changes at once.</param>
    public void VolumeGradientControl(float volume, float seconds)
    {
        targetVolume = Math.Clamp(volume, 0, 1);
        if (source is null)
            return;
        if (seconds > 0)
            volumePerSecond = (targetVolume - source.Volume) / seconds;
        else
            source.Volume = targetVolume;
    }

    /// <summary>Destroys the object with this component after this number of scaled seconds.</summary>
    public void SetDestroyTime(float seconds) => SceneObject.Destroy(seconds);

    protected override void OnCreated() => source = GetComponent<AudioSource>();

    protected override void OnFrame()
    {
        if (source is null || source.Volume == targetVolume)
            return;

        // If the rate is 0, the quotient is infinite: a volume above the target is set to the target at once, and a volume below the target doesn't change.
        if ((targetVolume - source.Volume) / volumePerSecond < SnapSeconds)
            source.Volume = targetVolume;
        else
            source.Volume += volumePerSecond * Time.Delta;
    }
}
