using System.Text.RegularExpressions;

namespace Pavik.ContentBuilder;

/// <summary>The tones of a chord, each in semitones above C.</summary>
internal sealed partial class Chord
{
    // Chords with a seventh leave out the root, which the bass plays. Close together, the root and the seventh sound harsh.
    private static readonly Dictionary<string, int[]> IntervalsByKind = new()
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

    private readonly int[] toneSemitones;
    private readonly int bassSemitone;

    /// <param name="name">The name of the chord, such as Am7. F/A means the chord F with A as its bass.</param>
    public Chord(string name)
    {
        var form = ChordNameRegex.Match(name);
        if (!form.Success || !IntervalsByKind.TryGetValue(form.Groups["kind"].Value, out var steps))
            throw new FormatException($"'{name}' is not a chord. "
                + $"A chord is a note such as C or F#, alone or followed by one of {string.Join(", ", IntervalsByKind.Keys.Skip(1))}.");
        var root = PitchNames.Parse(form.Groups["root"].Value);
        toneSemitones = [.. steps.Select(step => root + step)];
        bassSemitone = form.Groups["bass"].Success ? PitchNames.Parse(form.Groups["bass"].Value) : root;
    }

    [GeneratedRegex("^(?<root>[A-G][#b]?)(?<kind>[a-z0-9]*)(/(?<bass>[A-G][#b]?))?$")]
    private static partial Regex ChordNameRegex { get; }

    /// <summary>The pitches that a note of a score means in this chord. "lowest" is the lowest note of the instrument.</summary>
    public IEnumerable<int> GetPitches(ScoreNote note, int lowest)
    {
        var octaves = note.OctaveShift * PitchNames.SemitonesPerOctave;
        var upwards = toneSemitones.Select(tone => PitchNames.GetPitchAtOrAbove(lowest, tone)).Order().ToArray();
        return note.Kind switch
        {
            ScoreNoteKind.Bass => [PitchNames.GetPitchAtOrAbove(lowest, bassSemitone) + octaves],
            ScoreNoteKind.ChordTone => [GetTonePitch(upwards, note.PitchOrToneIndex) + octaves],
            ScoreNoteKind.WholeChord => upwards.Select(pitch => pitch + octaves),
            _ => [note.PitchOrToneIndex],
        };
    }

    // Indexes above the last tone go on with the same tones an octave higher.
    private static int GetTonePitch(int[] pitches, int index)
        => pitches[index % pitches.Length] + index / pitches.Length * PitchNames.SemitonesPerOctave;
}
