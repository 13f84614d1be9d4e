namespace Pavik.Engine;

/// <summary>Shakes its object, and with it the cameras on and below; other code can move the object at the same time.</summary>
public sealed class CameraShake : Component, IAnimated
{
    // The object swings up and down this many times for each swing to the sides; with 1, it would only move along an ellipse.
    private const float VerticalSwingRatio = 1.3f;

    /// <summary>The shakes that can be played by their number.</summary>
    public List<ShakePreset> Presets = [];

    private ShakePreset? currentPreset;
    private Vector3 appliedOffset;
    private float elapsedSeconds;
    private float startPhase;

    int IAnimated.ListIndex { get; set; }

    public void Play(int preset)
    {
        if ((uint)preset < (uint)Presets.Count)
            Play(Presets[preset]);
        else
            Log.Warning($"{this} has no preset {preset}; nothing shakes.");
    }

    /// <summary>Starts to shake the object; a shake that is still running ends.</summary>
    public void Play(ShakePreset preset)
    {
        currentPreset = preset;
        elapsedSeconds = 0;
        startPhase = Runtime.Current.MotionSystem.Random.Range(0, MathF.Tau);
    }

    public void Stop()
    {
        currentPreset = null;
        ApplyOffset(Vector3.Zero);
    }

    internal override void RegisterWithEngine() => Runtime.Current.MotionSystem.LateComponents.Add(this);

    internal override void UnregisterFromEngine()
    {
        Runtime.Current.MotionSystem.LateComponents.Remove(this);
        Stop();
    }

    void IAnimated.RunFrame(Clock clock)
    {
        if (currentPreset is null)
            return;
        elapsedSeconds += clock.Delta;
        if (elapsedSeconds >= currentPreset.Seconds)
        {
            Stop();
            return;
        }

        var angle = startPhase + elapsedSeconds * currentPreset.SwingsPerSecond * MathF.Tau;
        var strength = 1 - elapsedSeconds / currentPreset.Seconds;
        ApplyOffset(new Vector3(currentPreset.Distance * strength * new Vector2(MathF.Sin(angle), MathF.Cos(angle * VerticalSwingRatio)), 0));
    }

    private void ApplyOffset(Vector3 offset)
    {
        if (offset == appliedOffset)
            return;
        Transform.LocalPosition += offset - appliedOffset;
        appliedOffset = offset;
    }
}
