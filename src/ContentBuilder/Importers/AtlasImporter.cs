/*
 * Turns the additional files of an atlas asset into one block of bytes with textures and sprites.
 * Import draws the files in parallel, packs the pictures on pages, and joins each drawing to its
 * place by index.
 */
namespace Pavik.ContentBuilder;

/// <summary>Draws all SVG files of a folder, and packs the pictures on common textures.</summary>
internal sealed class AtlasImporter : IContentImporter
{
    public AssetKind Kind => AssetKinds.Atlas;

    public byte[] Import(SourceAsset asset)
    {
        var shared = asset.AdditionalFiles.Where(VectorDrawing.IsSharedFile).ToList();
        // AsOrdered keeps the drawings in the order of the files, whichever thread finishes first.
        // Each drawing gets only the shared files that IsInFolderOf accepts for it.
        var drawings = asset.AdditionalFiles.Where(part => !VectorDrawing.IsSharedFile(part)).AsParallel().AsOrdered()
            .Select(part => Draw(part, shared.FindAll(part.IsInFolderOf))).ToList();
        var pages = AtlasPage.Pack(drawings.Select(drawing => drawing.Picture).ToList(), out var places);
        // The picture is drawn at Source.Scale, so the border grows with it: at scale 2, a border
        // of 3 becomes 6.
        var sprites = drawings.Select((drawing, i) => new SpriteData(
            GetSpriteName(drawing.File),
            places[i].Page,
            new Rect(places[i].X, places[i].Y, drawing.Picture.Width, drawing.Picture.Height),
            drawing.Source.Pivot,
            drawing.Source.Scale * 100,
            drawing.Source.Border * drawing.Source.Scale)).ToList();
        var textures = pages.ConvertAll(page => TextureSerializer.WriteTexture(page.Width, page.Height, hasMipmaps: true, repeats: false, page.Pixels));
        return TextureSerializer.WriteAtlas(textures, sprites);
    }

    /// <summary>
    /// ContentIndex finds sprites by these names too, through GetSpriteNames. A file button.svg
    /// with the variant word dark gives button_dark.
    /// </summary>
    public static string GetSpriteName(SourceFile file)
        => Path.GetFileNameWithoutExtension(file.Name) + (file.VariantWord.Length > 0 ? $"_{file.VariantWord}" : "");

    private static (SourceFile File, VectorDrawing Source, Picture Picture) Draw(SourceFile file, IReadOnlyList<SourceFile> shared)
    {
        var source = VectorDrawing.Read(file, shared);
        var picture = source.Draw(source.Scale);
        // The longer side decides, and a side of exactly MaxPictureSize still fits.
        if (Math.Max(picture.Width, picture.Height) <= AtlasPage.MaxPictureSize)
            return (file, source, picture);
        throw new ContentException(file, 1,
            $"{picture.Width} x {picture.Height} pixels are too many for an atlas ({AtlasPage.MaxPictureSize} a side); make it a texture of its own");
    }
}
