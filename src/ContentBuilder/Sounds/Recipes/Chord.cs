using System.Text.RegularExpressions;

namespace Pavik.ContentBuilder;

/// <summary>Tones that belong together, each as semitones above C.</summary>
internal sealed partial class Chord
{
    // Sevenths leave the root to the bass, because the two rub when they lie side by side.
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [4, 7, 10],
        ["m7"] = [3, 7, 10],
        ["maj7"] = [4, 7, 11],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["dim"] = [0, 3, 6],
    };

    private readonly int[] tones;
    private readonly int bass;

    /// <param name="name">Such as Am7, or F/A for another bass than its root.</param>
    public Chord(string name)
    {
        var form = Form.Match(name);
        if (!form.Success || !Kinds.TryGetValue(form.Groups["kind"].Value, out var steps))
            throw new FormatException($"'{name}' is no chord; after its root may stand {string.Join(", ", Kinds.Keys.Skip(1))}.");
        var root = PitchNames.Read(form.Groups["root"].Value);
        tones = [.. steps.Select(step => root + step)];
        bass = form.Groups["bass"].Success ? PitchNames.Read(form.Groups["bass"].Value) : root;
    }

    [GeneratedRegex("^(?<root>[A-G][#b]?)(?<kind>[a-z0-9]*)(/(?<bass>[A-G][#b]?))?$")]
    private static partial Regex Form { get; }

    /// <summary>The pitches that a note means in this chord, for an instrument that begins at the lowest.</summary>
    public IEnumerable<int> Find(ScoreNote note, int lowest)
    {
        var octaves = note.Octaves * PitchNames.Octave;
        var upwards = tones.Select(tone => PitchNames.AtOrAbove(lowest, tone)).Order().ToArray();
        return note.Kind switch
        {
            ScoreNoteKind.Bass => [PitchNames.AtOrAbove(lowest, bass) + octaves],
            ScoreNoteKind.Tone => [upwards[note.Number % upwards.Length] + note.Number / upwards.Length * PitchNames.Octave + octaves],
            ScoreNoteKind.Chord => upwards.Select(pitch => pitch + octaves),
            _ => [note.Number],
        };
    }
}
