namespace Pavik.Engine;

/// <summary>An asset from another file.</summary>
internal sealed class PlannedAsset(AssetReference reference) : PlannedValue
{
    public override bool TryMake(TemplateMaker maker, SceneObject? at, out object? value)
        => (value = maker.Load(reference)) is not null;
}
