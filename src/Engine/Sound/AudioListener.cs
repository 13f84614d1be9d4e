namespace Pavik.Engine;

/// <summary>Marks where the player hears from; sounds are as loud everywhere, so it changes nothing yet.</summary>
public sealed class AudioListener : Component
{
    /// <summary>How loud everything is together, from 0 to 1.</summary>
    public static float Volume
    {
        get => Runtime.Current.Sounds.Volume;
        set => Runtime.Current.Sounds.Volume = Math.Clamp(value, 0, 1);
    }
}
