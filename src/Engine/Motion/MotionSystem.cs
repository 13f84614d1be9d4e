namespace Pavik.Engine;

/// <summary>Advances everything that moves by itself: tweens first, then clips, particles and skeletons.</summary>
internal sealed class MotionSystem
{
    private RandomNumbers? random;

    public TweenList Tweens { get; } = new();

    public MovingList Clips { get; } = new();

    public MovingList Particles { get; } = new();

    public MovingList Skeletons { get; } = new();

    /// <summary>What goes by the rest moves last: parts that hang on skeletons, shaken cameras.</summary>
    public MovingList Followers { get; } = new();

    /// <summary>For what is only looked at: an effect with more sparks must not change the battle's chances.</summary>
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
