namespace Pavik.ContentBuilder;

/// <summary>Draws the layers of a large SVG as sprites of one texture, so that its light can move by itself.</summary>
internal sealed class LayeredDrawingImporter : IContentImporter
{
    public AssetKind Kind => AssetKinds.Atlas;

    public byte[] Import(SourceAsset asset)
    {
        var drawing = VectorDrawing.Read(asset.File, asset.Parts);
        var layers = drawing.SplitLayers().AsParallel().AsOrdered().Select(layer => (layer.Name, Drawn: DrawnLayer.Draw(layer.Drawing))).ToList();
        layers.RemoveAll(static layer => layer.Drawn.Picture.Width == 0);
        var pages = AtlasPage.Pack(layers.ConvertAll(static layer => layer.Drawn.Picture), out var places);
        var sprites = layers.Select((layer, i) => new SpriteData(
            layer.Name,
            places[i].Page,
            new Rect(places[i].X, places[i].Y, layer.Drawn.Picture.Width, layer.Drawn.Picture.Height),
            layer.Drawn.Pivot,
            drawing.Scale * 100,
            default)).ToList();
        return Pictures.WriteAtlas(pages.ConvertAll(page => Pictures.WriteTexture(page.Width, page.Height, drawing.Shrinks, repeats: false, page.Pixels)), sprites);
    }
}
