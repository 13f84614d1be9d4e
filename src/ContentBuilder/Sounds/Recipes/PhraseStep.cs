namespace Pavik.ContentBuilder;

/// <summary>Notes that sound together; times are in bars.</summary>
internal sealed record PhraseStep(double StartBar, double EndBar, float Volume, IReadOnlyList<ScoreNote> Notes);
