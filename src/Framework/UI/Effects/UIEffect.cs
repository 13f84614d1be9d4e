namespace Ferrox;

/// <summary>An effect that is part of the interface.</summary>
public sealed class UIEffect : BaseEffect
{
    internal UIEffect(EffectData config, Vector3 position, Vector3 rotation, Transform parent, bool autoSorting)
        : base(config, position, rotation, parent, autoSorting) { }
}
