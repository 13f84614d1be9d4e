namespace Proj_pavik;

/// <summary>Changes the size of an object while it disappears. When the object is switched off, this component removes itself.</summary>
public sealed class AutoDestroy : Component
{
    public void DelayDestroy(float seconds, Vector3 endScale) => Transform.TweenScale(endScale, seconds).EndWhenDestroyed(this);

    protected override void OnDisabled() => Destroy();
}
