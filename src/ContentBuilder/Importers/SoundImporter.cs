/*
 * Uses the recipe as both the instrument and its score: its notes become one pattern that is
 * played once from bar 0, and the mixer renders this single part.
 */
namespace Pavik.ContentBuilder;

/// <summary>Calculates a short sound from its description (the recipe).</summary>
internal sealed class SoundImporter : IContentImporter
{
    public AssetKind Kind => AssetKinds.Sound;

    public byte[] Import(SourceAsset asset)
    {
        var recipe = RecipeReader.Read<SoundRecipe>(asset.File, asset.File.ReadXml());
        var tempo = new Tempo(recipe.Tempo);
        var part = new InstrumentPart(recipe);
        // Notes that depend on a chord are played in C, the default progression.
        part.AddPattern(new MusicPattern { Notes = recipe.Notes }, tempo, 0, recipe.Notes.BarCount, new ChordProgression());
        return new PartMixer(tempo, recipe.Notes.BarCount, recipe.Loops).Mix([part], recipe.Loudness).Encode();
    }
}
