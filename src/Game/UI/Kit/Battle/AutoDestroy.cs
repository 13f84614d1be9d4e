namespace Proj_pavik;

/// <summary>Changes the size of an object that is on its way out, and goes when that is switched off.</summary>
public sealed class AutoDestroy : Component
{
    public void DelayDestroy(float seconds, Vector3 endScale) => Transform.TweenScale(endScale, seconds).EndWith(this);

    protected override void OnDisabled() => this.Destroy();
}
