namespace Pavik.Engine;

/// <summary>Advances everything that moves by itself: tweens first, then clips, particles and skeletons.</summary>
internal sealed class MotionSystem
{
    private RandomNumbers? random;

    public TweenList Tweens { get; } = new();

    public MovingList Clips { get; } = new();

    public MovingList Particles { get; } = new();

    public MovingList Skeletons { get; } = new();

    /// <summary>The components that are moved last, because they depend on the others: parts that hang on skeletons, and shaken cameras.</summary>
    public MovingList Followers { get; } = new();

    /// <summary>The random numbers of visual effects. They have their own, so that an effect with more sparks does not change the random numbers of the battle.</summary>
    public RandomNumbers Random => random ??= new RandomNumbers((uint)Randomness.NewSeed());

    public void RunFrame()
    {
        Tweens.RunFrame();
        Clips.RunFrame();
        Particles.RunFrame();
        Skeletons.RunFrame();
        Followers.RunFrame();
    }
}
