/*
 * Reads an SVG with its shared files, draws it at the drawing's own scale, and writes the pixels
 * as a texture; the drawing also decides on mipmaps and repetition.
 */
namespace Pavik.ContentBuilder;

/// <summary>Draws an SVG as a single texture.</summary>
internal sealed class TextureImporter : IContentImporter
{
    public AssetKind Kind => AssetKinds.Texture;

    public bool IsSharedFile(SourceFile file) => VectorDrawing.IsSharedFile(file);

    public byte[] Import(SourceAsset asset)
    {
        var drawing = VectorDrawing.Read(asset.File, asset.AdditionalFiles);
        var picture = drawing.Draw(drawing.Scale);
        return TextureSerializer.WriteTexture(picture.Width, picture.Height, drawing.NeedsMipmaps, drawing.Repeats, picture.Pixels);
    }
}
