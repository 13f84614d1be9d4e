namespace Proj_pavik;

/// <summary>On the sparks around something that has risen or is new: they fly, and light falls on it.</summary>
public sealed class LightAndSparks : Component
{
    public ClipPlayer Light = null!;

    /// <summary>From the start, also while the last light still fades.</summary>
    public void Play()
    {
        Light.Stop();
        Light.Play();
        GetComponent<ParticleSystem>()!.Play();
    }
}
