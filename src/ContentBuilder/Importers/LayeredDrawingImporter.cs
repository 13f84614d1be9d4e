namespace Pavik.ContentBuilder;

/// <summary>Draws the layers of a large SVG as separate sprites of one atlas, so that the game can animate its lights.</summary>
/// <param name="fights">Whether to draw the layers at the small size for battles, where each layer is attached to a bone.</param>
internal sealed class LayeredDrawingImporter(bool fights = false) : IContentImporter
{
    public const string FileExtension = ".layers.svg";

    // Layers of light are drawn at half size, except for battles. They have no sharp edges, and would take most of the texture.
    private const float LightLayerScale = 0.5f;

    public AssetKind Kind => AssetKinds.Atlas;

    public bool IsSharedFile(SourceFile file) => VectorDrawing.IsSharedFile(file);

    public IEnumerable<string> GetSpriteNames(SourceAsset asset) => DrawingLayers.Split(asset.File.ReadXml()).Select(static layer => layer.Name);

    public byte[] Import(SourceAsset asset)
    {
        var drawing = VectorDrawing.Read(asset.File, asset.AdditionalFiles);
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
        var textures = pages.ConvertAll(page => TextureSerializer.WriteTexture(page.Width, page.Height, drawing.NeedsMipmaps, repeats: false, page.Pixels));
        return TextureSerializer.WriteAtlas(textures, sprites);
    }

    private RenderedLayer Draw(string name, VectorDrawing layer)
    {
        if (fights)
            return RenderedLayer.Draw(layer, layer.BattleScale);
        return RenderedLayer.Draw(layer, DrawingLayers.IsLightLayer(name) ? layer.Scale * LightLayerScale : layer.Scale);
    }
}
