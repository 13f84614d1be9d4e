namespace Pavik.ContentBuilder;

/// <summary>Draws an SVG as a single texture.</summary>
internal sealed class TextureImporter : IContentImporter
{
    public AssetKind Kind => AssetKinds.Texture;

    public bool IsShared(SourceFile file) => VectorDrawing.IsShared(file);

    public byte[] Import(SourceAsset asset)
    {
        var drawing = VectorDrawing.Read(asset.File, asset.Parts);
        var picture = drawing.Draw(drawing.Scale);
        return Pictures.WriteTexture(picture.Width, picture.Height, drawing.Shrinks, drawing.Repeats, picture.Pixels);
    }
}
