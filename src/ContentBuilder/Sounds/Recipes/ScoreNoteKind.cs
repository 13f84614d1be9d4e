namespace Pavik.ContentBuilder;

internal enum ScoreNoteKind
{
    /// <summary>The instrument's own sound without a pitch, such as a drum. It always plays to its end.</summary>
    Strike,

    /// <summary>A named note.</summary>
    Pitch,

    /// <summary>The lowest note of the chord.</summary>
    Bass,

    /// <summary>One of the chord's tones, counted upwards.</summary>
    ChordTone,

    /// <summary>All tones of the chord.</summary>
    WholeChord,
}
