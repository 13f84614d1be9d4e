using System.Text;

namespace Pavik.ContentBuilder;

/// <summary>The table by which the game finds the atlas of a sprite that it knows by name alone.</summary>
internal static class SpriteDirectory
{
    public static byte[] Write(IEnumerable<SourceBundle> bundles, Action<ContentProblem> report)
    {
        var known = new Dictionary<string, SourceFile>();
        var lines = new StringBuilder();
        foreach (var atlas in bundles.Where(bundle => !bundle.IsPacked).SelectMany(bundle => bundle.Assets).Where(asset => asset.Kind == AssetKinds.Atlas))
        {
            var name = atlas.Path.StartsWith(atlas.Kind.Folder, StringComparison.OrdinalIgnoreCase) ? atlas.Path[atlas.Kind.Folder.Length..] : atlas.Path;
            foreach (var drawing in atlas.Parts.Where(part => !VectorDrawing.IsShared(part)))
            {
                var sprite = AtlasImporter.SpriteName(drawing);
                if (known.TryAdd(sprite, drawing))
                    lines.Append($"{sprite}\t{name}\r\n");
                else
                    report(new ContentProblem(drawing.Path, 1, $"another sprite is named '{sprite}', and the game knows them by name alone: {known[sprite].Path}"));
            }
        }

        return Encoding.UTF8.GetBytes(lines.ToString());
    }
}
