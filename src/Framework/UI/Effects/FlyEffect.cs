namespace Ferrox;

/// <summary>An effect that flies to a position in the world and ends there.</summary>
public sealed class FlyEffect : BaseEffect
{
    internal FlyEffect(EffectData config, Vector3 position, Vector3 rotation, Transform parent, bool autoSorting)
        : base(config, position, rotation, parent, autoSorting) { }

    public Vector3 targetPosition { get; init; }

    /// <summary>How long the effect flies, in scaled seconds.</summary>
    public float flyTime { get; init; }

    private protected override void Play(SceneObject instance)
    {
        instance.SetActive(IsActive);
        instance.Transform.Up = targetPosition - instance.Transform.Position;
        instance.Transform.TweenPosition(targetPosition, flyTime).OnFinished(End);
    }
}
