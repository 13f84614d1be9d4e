/*
 * Turns a score and the shared instruments into one encoded sound. The names by which patterns
 * refer to instruments, and sections to patterns, are checked first. The recipe then arranges the
 * notes into parts, and the mixer renders these. An unknown name ends the import with the line of
 * its element.
 */
using System.Xml.Linq;

namespace Pavik.ContentBuilder;

/// <summary>Calculates the sound of a piece of music from its score.</summary>
internal sealed class MusicImporter : IContentImporter
{
    public AssetKind Kind => AssetKinds.Sound;

    public bool IsSharedFile(SourceFile file) => file.Name == "orchestra.xml";

    public byte[] Import(SourceAsset asset)
    {
        var instruments = asset.AdditionalFiles.SelectMany(static file => RecipeReader.Read<Orchestra>(file, file.ReadXml()).Instruments).ToList();
        var root = asset.File.ReadXml();
        var recipe = RecipeReader.Read<MusicRecipe>(asset.File, root);
        var instrumentNames = instruments.ConvertAll(static instrument => instrument.Name);
        var patternNames = recipe.Patterns.ConvertAll(static pattern => pattern.Name);
        // Both checks must come before ArrangeParts, which looks up patterns and instruments by
        // name and relies on finding them.
        ValidateReferences(asset.File, root.Elements(nameof(MusicRecipe.Patterns)), nameof(MusicPattern.Instrument), instrumentNames);
        ValidateReferences(asset.File, root.Elements(nameof(MusicRecipe.Sections)), nameof(MusicSection.PatternNames), patternNames);

        var (parts, bars) = recipe.ArrangeParts(instruments);
        // This is null if no instrument has that name or if it plays no notes, since ArrangeParts
        // drops empty parts.
        var leader = parts.Find(part => part.Instrument.Name == recipe.PumpTriggerInstrument);
        return new PartMixer(new Tempo(recipe.Tempo), bars, recipe.Loops).Mix(parts, recipe.Loudness, leader).Encode();
    }

    private static void ValidateReferences(SourceFile file, IEnumerable<XElement> users, string attribute, List<string> known)
    {
        foreach (var user in users)
        {
            // A missing or blank attribute counts as one empty name, so that it is checked too.
            var names = ((string?)user.Attribute(attribute) ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries).DefaultIfEmpty("");
            if (names.Except(known).FirstOrDefault() is { } unknown)
                throw new ContentException(
                    file, FieldReader.GetLineNumber(user), $"{user.Name}.{attribute}: '{unknown}' is not one of {string.Join(", ", known)}");
        }
    }
}
