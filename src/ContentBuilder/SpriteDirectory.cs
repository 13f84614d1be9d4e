/*
 * Goes through the atlases outside the packed bundle and writes one line for each sprite name,
 * with the sprite, a tab and its atlas, as UTF-8.
 */
using System.Text;

namespace Pavik.ContentBuilder;

/// <summary>Writes a table that tells the game in which atlas each sprite is, for code that only knows a sprite's name.</summary>
internal static class SpriteDirectory
{
    public static byte[] Build(IEnumerable<SourceBundle> bundles, Action<ContentProblem> report)
    {
        var known = new Dictionary<string, SourceFile>();
        var lines = new StringBuilder();
        var unpackedAssets = bundles.Where(bundle => !bundle.HoldsPackedAssets).SelectMany(bundle => bundle.Assets);
        foreach (var atlas in unpackedAssets.Where(asset => asset.Kind == AssetKinds.Atlas))
        {
            // The kind's folder is cut off if the path starts with it, so an atlas at that folder
            // plus "Bosses/Foreman" is listed as "Bosses/Foreman".
            var name = atlas.Path.StartsWith(atlas.Kind.Folder, StringComparison.OrdinalIgnoreCase) ? atlas.Path[atlas.Kind.Folder.Length..] : atlas.Path;
            foreach (var drawing in atlas.AdditionalFiles.Where(part => !VectorDrawing.IsSharedFile(part)))
            {
                var sprite = AtlasImporter.GetSpriteName(drawing);
                // The first drawing with a name keeps it. Later ones are reported and get no line,
                // so names in the table are unique.
                if (known.TryAdd(sprite, drawing))
                    lines.Append($"{sprite}\t{name}\r\n");
                else
                    report(new ContentProblem(drawing.Path, 1,
                        $"another sprite is also named '{sprite}': {known[sprite].Path}; rename one of them, because the game finds sprites by name alone"));
            }
        }

        return Encoding.UTF8.GetBytes(lines.ToString());
    }
}
