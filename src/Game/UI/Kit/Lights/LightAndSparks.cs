namespace Proj_pavik;

/// <summary>An effect for something new or improved: sparks around it, and a light that falls on it. Belongs on the object with the sparks.</summary>
public sealed class LightAndSparks : Component
{
    public ClipPlayer Light = null!;

    /// <summary>Plays the effect from the start, even if the last one is still running.</summary>
    public void Play()
    {
        Light.Stop();
        Light.Play();
        GetComponent<ParticleSystem>()!.Play();
    }
}
