namespace Pavik.ContentBuilder;

/// <summary>Draws the layers of a large SVG as sprites of one texture, so that its light can move by itself.</summary>
/// <param name="fights">As small as it is in battles, where each layer hangs on a bone.</param>
internal sealed class LayeredDrawingImporter(bool fights = false) : IContentImporter
{
    public const string Ending = ".layers.svg";

    // Light has no sharp edges, and would take most of the room.
    private const float ScaleOfLight = 0.5f;

    public AssetKind Kind => AssetKinds.Atlas;

    public bool IsShared(SourceFile file) => VectorDrawing.IsShared(file);

    public IEnumerable<string> SpritesOf(SourceAsset asset) => DrawingLayers.Split(asset.File.ReadXml()).Select(static layer => layer.Name);

    public byte[] Import(SourceAsset asset)
    {
        var drawing = VectorDrawing.Read(asset.File, asset.Parts);
        var layers = drawing.SplitLayers().AsParallel().AsOrdered().Select(layer => (layer.Name, Drawn: Draw(layer.Name, layer.Drawing))).ToList();
        layers.RemoveAll(static layer => layer.Drawn.Picture.Width == 0);
        var pages = AtlasPage.PackTightly(layers.ConvertAll(static layer => layer.Drawn.Picture), out var places);
        var sprites = layers.Select((layer, i) => new SpriteData(
            layer.Name,
            places[i].Page,
            new Rect(places[i].X, places[i].Y, layer.Drawn.Picture.Width, layer.Drawn.Picture.Height),
            layer.Drawn.Pivot,
            (fights ? 1 : layer.Drawn.Scale) * 100,
            default)).ToList();
        return Pictures.WriteAtlas(pages.ConvertAll(page => Pictures.WriteTexture(page.Width, page.Height, drawing.Shrinks, repeats: false, page.Pixels)), sprites);
    }

    private DrawnLayer Draw(string name, VectorDrawing layer)
        => DrawnLayer.Draw(layer, fights ? layer.ScaleInFights : DrawingLayers.IsLight(name) ? layer.Scale * ScaleOfLight : layer.Scale);
}
