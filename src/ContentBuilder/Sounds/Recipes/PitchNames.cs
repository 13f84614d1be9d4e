namespace Pavik.ContentBuilder;

/// <summary>Reads the names of notes, such as C, F# and Bb.</summary>
internal static class PitchNames
{
    public const int SemitonesPerOctave = 12;

    private const string NaturalNotes = "C D EF G A B";

    /// <summary>Returns the semitones between C and the note with this name.</summary>
    public static int Parse(string name)
    {
        var natural = NaturalNotes.IndexOf(name[0]);
        if (name.Length == 1)
            return natural;
        return name[1] == '#' ? natural + 1 : natural - 1;
    }

    /// <summary>The lowest note with this name that is not below the given one.</summary>
    public static int GetPitchAtOrAbove(int lowest, int name) => lowest + (((name - lowest) % SemitonesPerOctave) + SemitonesPerOctave) % SemitonesPerOctave;
}
