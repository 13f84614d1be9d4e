namespace Pavik.Gallery;

/// <summary>Shows a single sprite.</summary>
internal sealed class SpriteExhibit(string folder, Sprite sprite) : Exhibit(folder, sprite.Name)
{
    /// <summary>Lists the sprites of a bundle. The list is empty if the bundle can't be read.</summary>
    public static IEnumerable<SpriteExhibit> AllInBundle(string bundle)
        => from atlas in Bundle.Open(bundle)?.LoadAll<SpriteAtlas>() ?? []
           from sprite in atlas.Sprites
           orderby sprite.Name
           select new SpriteExhibit($"UIAtlas/{Path.GetFileName(atlas.Name)}", sprite);

    public override IEnumerable<Picture> TakePictures(Studio studio) => [new Picture(Name, $"{sprite.Size.X} x {sprite.Size.Y}", sprite.CopyToTexture())];
}
