/*
 * Turns and stretches the template once, when the loaded instance starts to play, so the line does
 * not follow ends that move later.
 */
namespace Ferrox;

/// <summary>An effect that is stretched between two positions in the world.</summary>
public sealed class LineEffect : BaseEffect
{
    /// <summary>The length of the line in the templates.</summary>
    private const float TemplateLineLength = 256;

    internal LineEffect(EffectData config, Vector3 position, Vector3 rotation, Transform parent, bool autoSorting)
        : base(config, position, rotation, parent, autoSorting) { }

    public Vector3 startPosition { get; init; }

    public Vector3 targetPosition { get; init; }

    private protected override void Play(SceneObject instance)
    {
        base.Play(instance);
        var effects = FerroxEntry.GetModule<EffectModule>();
        // Measured on the plane of the line root, the instance's parent, because the local scale
        // below works in its units.
        var length = Vector2.Distance(effects.WorldToRectLocalPoint(startPosition), effects.WorldToRectLocalPoint(targetPosition));
        var placed = instance.Transform;
        placed.Up = targetPosition - startPosition;
        // Points 512 apart give a Y scale of 512 / 256 = 2.
        placed.LocalScale = placed.LocalScale with { Y = length / TemplateLineLength };
        // Replaces the position that the base class gave the instance.
        placed.Position = startPosition;
    }
}
