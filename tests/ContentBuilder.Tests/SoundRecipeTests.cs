/*
 * Builds recipes for sounds and music and measures the samples of the clip that comes out. Tests
 * that need a clip go through BuildClip, which writes the recipe into a temporary folder, builds
 * that folder and loads the result. The phrase test needs no build: it asks an InstrumentPart
 * directly which notes it would play.
 */
namespace Pavik.ContentBuilder.Tests;

public sealed class SoundRecipeTests : IDisposable
{
    private readonly TemporaryContentFolder content = new();

    public void Dispose() => content.Dispose();

    [Theory]
    [InlineData("Sine", "A4", 440)]
    [InlineData("Triangle", "A3", 220)]
    [InlineData("Pulse", "E5", 659)]
    [InlineData("Saw", "C#6", 1109)]
    public void AWaveHasThePitchOfItsNote(string wave, string note, int frequency)
    {
        var clip = BuildClip("sound", $"<Sound Notes='{note}---'><Tones Wave='{wave}'/></Sound>");
        var swings = 0;
        // Rises through zero within one second give the frequency in hertz, so the clip must last
        // at least a second. C#6 has 1108.7 Hz, hence 1109, and the tolerance of 1 allows for a
        // wave that is cut at either end.
        for (var i = 1; i < clip.SampleRate; i++)
            if (clip.Samples[i - 1] < 0 && clip.Samples[i] >= 0)
                swings++;
        Assert.Equal(frequency, swings, tolerance: 1);
    }

    [Fact]
    public void ASoundEndsWithItsVolumeCurveAndWithoutAClick()
    {
        var clip = BuildClip("sound", "<Sound><Tones Pitch='69' Volume='0:1 0.5:0'/></Sound>");
        Assert.Equal(1, clip.ChannelCount);
        Assert.InRange(clip.LengthSeconds, 0.4f, 0.5f);
        Assert.InRange(clip.Samples[^1], -10, 10);
        Assert.True(clip.Samples.Max() > 1000);
    }

    [Fact]
    public void MusicLoopsWithoutAClick()
    {
        content.AddFile("orchestra.xml",
            "<Orchestra><Instruments Name='Bell' EchoVolume='0.5' ReverbVolume='0.5'><Tones Volume='0:1 1:0'/></Instruments></Orchestra>");
        var clip = BuildClip("music",
            "<Music Tempo='240'><Patterns Name='Last' Instrument='Bell' Notes='...A4'/><Sections PatternNames='Last' Chords='Am F'/></Music>");
        // 240 beats a minute are 4 a second, so two bars of four beats, one for each chord, last 2
        // seconds.
        Assert.Equal(2, clip.LengthSeconds, 0.001);

        // If the end of the music didn't meet its beginning, the wave would bend there more sharply than anywhere else.
        var left = clip.Samples.Where((_, i) => i % 2 == 0).ToArray();
        // Computes the second difference: 10, 20, 30 gives 0, but 10, 20, 10 gives 20. The index
        // after the last wraps to 0, as in a loop; i must be at least 1.
        int CurvatureAt(int i) => Math.Abs(left[(i + 1) % left.Length] + left[i - 1] - 2 * left[i]);
        Assert.True(left.Take(1000).Max() > 1000);
        Assert.InRange(Math.Max(CurvatureAt(left.Length - 1), CurvatureAt(left.Length - 2)), 0, Enumerable.Range(1, left.Length - 3).Max(CurvatureAt));
    }

    /// <summary>
    /// Chord notes are counted upwards from LowestNote, so 1234 over F/A gives 57 60 65 69. The
    /// signs ' and , shift a note by 12, and a dot is a rest.
    /// </summary>
    [Theory]
    [InlineData("RR'.R", "Am", "57 69 57")]
    [InlineData("1234", "F/A", "57 60 65 69")]
    [InlineData("*.1,.", "G", "59+62+67 47")]
    [InlineData("* | *", "C Fmaj7", "60+64+67 57+60+64")]
    [InlineData("**", "C,Dm", "60+64+67 57+62+65")]
    [InlineData("A4Bb4F#5x", "C", "69 70 78 0")]
    public void PhrasesFollowTheChords(string notes, string chords, string expected)
    {
        var phrase = new MusicPhrase();
        phrase.SetFromText(notes);
        var progression = new ChordProgression();
        progression.SetFromText(chords);
        var part = new InstrumentPart(new Instrument { LowestNote = 57 });
        part.AddPattern(new MusicPattern { Notes = phrase }, new Tempo(120), 0, phrase.BarCount, progression);
        // Notes that start together form one step, joined by '+'; rests leave no trace.
        var steps = part.Notes.GroupBy(played => played.StartSeconds).Select(step => string.Join('+', step.Select(played => played.Note.Pitch)));
        Assert.Equal(expected, string.Join(' ', steps));
    }

    private AudioClip BuildClip(string ending, string recipe)
    {
        // A music recipe also ends up in a bundle with the ending .sound, so one path serves both
        // endings.
        content.AddFile($"bundles/Audio/Test.{ending}.xml", recipe);
        Assert.True(content.Build(), string.Join('\n', content.PrintedLines));
        using var run = new TestRun(new RuntimeOptions { ContentFolder = content.BuiltFolder });
        return Bundle.Open("Audio/Test.sound.strova3d")!.Load<AudioClip>("Test")!;
    }
}
