namespace Pavik.ContentBuilder;

/// <summary>Calculates a short sound from its description (the recipe).</summary>
internal sealed class SoundImporter : IContentImporter
{
    public AssetKind Kind => AssetKinds.Sound;

    public byte[] Import(SourceAsset asset)
    {
        var recipe = RecipeReader.Read<SoundRecipe>(asset.File, asset.File.ReadXml());
        var tempo = new Tempo(recipe.Tempo);
        var part = new Part(recipe);
        part.Play(new Pattern { Notes = recipe.Notes }, tempo, 0, recipe.Notes.Bars, new Progression());
        return new PartMixer(tempo, recipe.Notes.Bars, recipe.Loops).Record([part], recipe.Loudness).Write();
    }
}
