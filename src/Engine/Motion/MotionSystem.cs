namespace Pavik.Engine;

/// <summary>Advances everything that moves by itself: tweens first, then clips, particles and skeletons.</summary>
internal sealed class MotionSystem
{
    public void RunFrame() { }
}
