namespace Pavik.Engine;

/// <summary>Advances everything that moves by itself: tweens first, then clips, particles and skeletons.</summary>
internal sealed class MotionSystem
{
    private SeededRandom? random;

    public TweenList Tweens { get; } = new();

    public AnimatedComponentList ClipPlayers { get; } = new();

    public AnimatedComponentList ParticleSystems { get; } = new();

    public AnimatedComponentList Skeletons { get; } = new();

    /// <summary>The components that are moved last, because they depend on the others: parts that hang on skeletons, and shaken cameras.</summary>
    public AnimatedComponentList LateComponents { get; } = new();

    /// <summary>The random numbers of visual effects. The battle has its own, which an effect with more sparks must not change.</summary>
    public SeededRandom Random => random ??= new SeededRandom((uint)Randomness.NewSeed());

    public void RunFrame()
    {
        Tweens.RunFrame();
        ClipPlayers.RunFrame();
        ParticleSystems.RunFrame();
        Skeletons.RunFrame();
        LateComponents.RunFrame();
    }
}
