namespace Pavik.Engine;

/// <summary>A field's value that is an asset from another file.</summary>
internal sealed class PlannedAsset(AssetReference reference) : PlannedValue
{
    public override bool TryCreate(TemplateMaker maker, SceneObject? at, out object? value)
        => (value = maker.LoadAssetOrPlaceholder(reference)) is not null;
}
