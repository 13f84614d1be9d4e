using System.Text.RegularExpressions;

namespace Pavik.ContentBuilder;

/// <summary>
/// Notes as text, such as "x..x C4-E4+G4. | R.R' 123*". The sign | separates the bars, and the steps of a bar are equally long. Spaces mean nothing.
/// A dot is a rest, and a dash holds the note before it. x strikes a drum, C4 is a note, R is the bass of the current chord,
/// 1 to 9 are the chord's tones from the lowest, and * is all of them.
/// ' moves the notes of a chord up by an octave, and a comma moves them down. + joins notes that sound together. ! plays a step louder, and ? softer.
/// </summary>
[TemplateRecord]
internal sealed partial class MusicPhrase : ITextSerializable
{
    /// <summary>Times in bars that differ by less than this count as equal.</summary>
    public const double TimeTolerance = 0.001;

    private const string NotePattern = @"(?:x|[A-G][#b]?[0-8]|[R*1-9][',]*)";

    private string text = "";

    public MusicPhrase() => SetFromText("x");

    public int BarCount { get; private set; }

    public IReadOnlyList<PhraseStep> Steps { get; private set; } = [];

    public void SetFromText(string newText)
    {
        var steps = new List<PhraseStep>();
        var bars = newText.Split('|');
        for (var bar = 0; bar < bars.Length; bar++)
            ParseBar(bars[bar].Trim(), bar, steps);
        text = newText;
        BarCount = bars.Length;
        Steps = steps;
    }

    public string ToText() => text;

    [GeneratedRegex(@"\G(?:(?<rest>\.)|(?<hold>-)|(?<notes>" + NotePattern + @"(?:\+" + NotePattern + @")*)(?<force>[!?]?))\s*")]
    private static partial Regex StepRegex { get; }

    private static void ParseBar(string bar, int start, List<PhraseStep> steps)
    {
        var parts = StepRegex.Matches(bar);
        var end = parts.Sum(part => part.Length);
        if (end < bar.Length)
            throw new FormatException($"'{bar[end..]}' in bar {start + 1} is no note, rest or hold.");
        if (parts.Count == 0 || 96 % parts.Count != 0)
            throw new FormatException($"Bar {start + 1} has {parts.Count} steps, but it can only have 1, 2, 3, 4, 6, 8, 12, 16, 24, 32, 48 or 96.");
        for (var i = 0; i < parts.Count; i++)
        {
            var part = parts[i];
            var at = start + (double)i / parts.Count;
            var next = start + (i + 1.0) / parts.Count;
            if (part.Groups["hold"].Success)
            {
                if (steps.Count == 0 || steps[^1].EndBar < at - TimeTolerance)
                    throw new FormatException($"A '-' in bar {start + 1} should hold the note before it, but there is no note directly before it.");
                steps[^1] = steps[^1] with { EndBar = next };
            }
            else if (part.Groups["notes"].Success)
            {
                var volume = part.Groups["force"].Value switch { "!" => 1, "?" => 0.6f, _ => 0.8f };
                steps.Add(new PhraseStep(at, next, volume, [.. part.Groups["notes"].Value.Split('+').Select(ParseNote)]));
            }
        }
    }

    private static ScoreNote ParseNote(string note)
    {
        var octaves = note.Count(mark => mark == '\'') - note.Count(mark => mark == ',');
        return note[0] switch
        {
            'x' => new ScoreNote(ScoreNoteKind.Strike),
            'R' => new ScoreNote(ScoreNoteKind.Bass, OctaveShift: octaves),
            '*' => new ScoreNote(ScoreNoteKind.WholeChord, OctaveShift: octaves),
            >= '1' and <= '9' => new ScoreNote(ScoreNoteKind.ChordTone, note[0] - '1', octaves),
            _ => new ScoreNote(ScoreNoteKind.Pitch, PitchNames.Parse(note[..^1]) + (note[^1] - '0' + 1) * PitchNames.SemitonesPerOctave),
        };
    }
}
