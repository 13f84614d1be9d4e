namespace Pavik.ContentBuilder;

/// <summary>Chords as text, one for each bar, or several with commas between them: "Am F C,G".</summary>
[TemplateRecord]
internal sealed class ChordProgression : ITextSerializable
{
    private string text = "";
    private Chord[][] bars = [];

    public ChordProgression() => SetFromText("C");

    public int BarCount => bars.Length;

    public void SetFromText(string newText)
    {
        bars = [.. newText.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(bar => bar.Split(',').Select(name => new Chord(name)).ToArray())];
        if (bars.Length == 0)
            throw new FormatException("There are no chords.");
        text = newText;
    }

    public string ToText() => text;

    /// <param name="time">The time in bars. After the last chord, the chords begin again.</param>
    public Chord GetChordAt(double time)
    {
        var bar = bars[(int)time % bars.Length];
        return bar[(int)(time % 1 * bar.Length)];
    }
}
