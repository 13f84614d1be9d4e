namespace Pavik.Engine;

/// <summary>Marks the place in the scene where the player hears sounds. This place has no effect yet, because sounds are equally loud everywhere.</summary>
public sealed class AudioListener : Component
{
    /// <summary>How loud everything is together, from 0 to 1.</summary>
    public static float Volume
    {
        get => Runtime.Current.SoundSystem.Volume;
        set => Runtime.Current.SoundSystem.Volume = Math.Clamp(value, 0, 1);
    }
}
