namespace Proj_pavik;

/// <summary>The plain bullet.</summary>
public sealed class VlyBullet__CustomBase : VlyBullet
{
    protected override void UpdateMove(float elapsed) => NormalUpdateMove(elapsed);
}
