namespace Proj_pavik;

/// <summary>The ordinary bullet, which most weapons fire.</summary>
public sealed class VlyBullet__CustomBase : VlyBullet
{
    protected override void UpdateMove(float elapsed) => NormalUpdateMove(elapsed);
}
