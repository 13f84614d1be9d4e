/*
 * Checks how text components break lines, read tags, replace colours, measure, align, fit and
 * truncate themselves, and what they draw. Layouts and preferred sizes are read directly, without
 * running a frame. Drawn letters are read through GetCorners, which puts a MeshRecorder on the
 * text, runs a frame and returns the recorded vertices. Each drawn letter takes four corners in a
 * row, so the tests walk these arrays in steps of four.
 */
namespace Pavik.Engine.Tests;

/// <summary>Tests texts. Their sizes are compared with each other, never with numbers, so that the tests hold for the fonts of any system.</summary>
public sealed class TextTests : IDisposable
{
    private readonly TestRun testRun = new();

    public void Dispose() => testRun.Dispose();

    /// <summary>
    /// A bar in the expected text marks a line break. Trailing spaces stay on their line without
    /// counting towards its width, and a no-break space holds its words together. A word wider than
    /// the rectangle is split between letters. A Chinese comma may not start a line, so 得 moves
    /// down with it, and 《 may not end one. A number moves down whole when it would be cut.
    /// </summary>
    [Theory]
    [InlineData("one two three", "one two", "one two |three")]
    [InlineData("one two three", "one tw", "one |two |three")]
    [InlineData("one  one", "one", "one  |one")]
    [InlineData("aaaaaaaaaa", "aaaa", "aaaa|aaaa|aa")]
    [InlineData("aaa aaa\u00A0aaa", "aaa aaa", "aaa |aaa\u00A0aaa")]
    [InlineData("one\n\ntwo\n", "one two", "one\n|\n|two\n|")]
    [InlineData("获得深空奖励", "获得深", "获得深|空奖励")]
    [InlineData("获得，奖励", "获得", "获|得，|奖励")]
    [InlineData("获得《深空》奖励", "获得《", "获得|《深|空》奖|励")]
    [InlineData("攻击力1000", "攻击力10", "攻击力|1000")]
    public void LinesBreakWhereTheirLanguageAllows(string content, string widest, string expected)
    {
        var text = CreateText(content);
        // Both texts have the same default font and size, so the widest sample fits exactly and
        // anything wider must wrap.
        text.RectTransform.Width = CreateText(widest).PreferredWidth;
        var lines = new List<string>();
        // The range of a line includes its trailing space or newline, so the joined pieces contain
        // the whole content.
        foreach (var line in text.Layout.Lines)
            lines.Add(content[line.FirstIndex..line.EndIndex]);
        Assert.Equal(expected, string.Join('|', lines));
    }

    /// <summary>
    /// Each expected part is a drawn letter and its colour as RRGGBBAA. Closing an inner colour
    /// brings back the outer one with its opacity. In the third row, the early &lt;/b&gt; leaves
    /// red in force and the unmatched &lt;/i&gt; is swallowed. A tag with an unknown name, an
    /// unknown colour or no closing bracket is drawn as plain letters.
    /// </summary>
    [Theory]
    [InlineData("a<color=#ff0000>b</color>c", "a:FFFFFFFF b:FF0000FF c:FFFFFFFF")]
    [InlineData("<color=\"#ff000080\">a<color=green>b</color>c", "a:FF000080 b:008000FF c:FF000080")]
    [InlineData("<b><color=red>a</b>b</color></i>c", "a:FF0000FF b:FF0000FF c:FFFFFFFF")]
    [InlineData("a<d>", "a:FFFFFFFF <:FFFFFFFF d:FFFFFFFF >:FFFFFFFF")]
    [InlineData("<color=none>",
        "<:FFFFFFFF c:FFFFFFFF o:FFFFFFFF l:FFFFFFFF o:FFFFFFFF r:FFFFFFFF =:FFFFFFFF n:FFFFFFFF o:FFFFFFFF n:FFFFFFFF e:FFFFFFFF >:FFFFFFFF")]
    [InlineData("<size=-1", "<:FFFFFFFF s:FFFFFFFF i:FFFFFFFF z:FFFFFFFF e:FFFFFFFF =:FFFFFFFF -:FFFFFFFF 1:FFFFFFFF")]
    public void ColourTagsColourTheirTextAndInvalidTagsAreShown(string content, string expected)
    {
        var text = CreateText(content);
        var plain = string.Concat(expected.Split(' ').Select(part => part[0]));
        // Takes the first corner of each letter. The packed colour has red in its lowest byte, so
        // the bytes are reversed for reading: 0xFF008000 becomes 008000FF. A surplus letter fails
        // the test by running past the end of plain.
        var colors = GetCorners(text).Where((_, index) => index % 4 == 0)
            .Select((corner, index) => $"{plain[index]}:{System.Buffers.Binary.BinaryPrimitives.ReverseEndianness(corner.Color):X8}");
        Assert.Equal(expected, string.Join(' ', colors));
    }

    [Fact]
    public void TheColourTableReplacesTextColoursButKeepsOpacity()
    {
        var text = CreateText("a<color=#ff0000>b</color><color=#0000ff80>c</color><color=#ff0001>d</color>");
        text.Color = Color.FromBytes(0, 255, 0, 128);
        // The packed values read as AABBGGRR. A tag replaces the text's colour, but its alpha is
        // multiplied with the text's: 0x80 * 0x80 / 255 gives 0x40 for the third letter.
        Assert.Equal([0x8000FF00, 0x800000FF, 0x40FF0000, 0x800100FF], GetShownColors());

        TextColors.Current = new TextColors
        {
            Colors =
            [
                new TextColorReplacement
                {
                    DisplayedColor = Color.FromBytes(1, 2, 3),
                    ReplacedColors = [Color.FromBytes(0, 255, 0), Color.FromBytes(0, 0, 255)],
                },
                new TextColorReplacement { DisplayedColor = Color.White, ReplacedColors = [Color.FromBytes(255, 0, 0)] },
            ],
        };
        // The text has already been drawn, so assigning the table must itself lead to a new mesh.
        // Matching ignores alpha but is otherwise exact: #ff0001 is one step away from the listed
        // red and stays as it is.
        Assert.Equal([0x80030201, 0x80FFFFFF, 0x40030201, 0x800100FF], GetShownColors());
        Assert.Equal((Color.White, Color.Black), (TextColors.GetDisplayedColor(Color.FromBytes(255, 0, 0)), TextColors.GetDisplayedColor(Color.Black)));
        Assert.Equal(Color.White.WithAlpha(0.5f), TextColors.GetDisplayedColor(new Color(1, 0, 0, 0.5f)));

        uint[] GetShownColors() => [.. GetCorners(text).Where(static (_, index) => index % 4 == 0).Select(static corner => corner.Color)];
    }

    [Fact]
    public void WideLettersAreDrawnNarrowerWithoutTheFirstFamily()
    {
        // The limits 0 and 9 must give equal widths: 0 means no limit, and 9 is more than the
        // letters reach. Only 0.2 narrows them.
        var widths = ((float[])[0, 9, 0.2f]).Select(letterWidth =>
        {
            var text = CreateText("Level up");
            text.FontSize = 100;
            text.Font = new Font { Families = [new LanguageFontFamilies("", "none")], MaxAverageLetterWidth = letterWidth };
            var corners = GetCorners(text);
            // Compares the drawn extent with the measured width, so that narrowing cannot apply to
            // one without the other. The tolerance leaves room for the blank margins beside the
            // outer letters.
            Assert.Equal(text.PreferredWidth, corners.Max(static corner => corner.Position.X) - corners.Min(static corner => corner.Position.X), 20f);
            return text.PreferredWidth;
        }).ToList();
        Assert.Equal(widths[0], widths[1]);
        Assert.InRange(widths[2], widths[0] * 0.2f, widths[0] * 0.6f);
    }

    [Fact]
    public void PreferredSizesAreRightAsSoonAsATextChanges()
    {
        var text = CreateText("short");
        var oneLine = text.PreferredHeight;
        var width = text.PreferredWidth;
        // The content holds a backslash and an n, not a newline character, and must still break
        // the line. The width stays the same because the widest line decides it.
        text.Content = "short\\nshort";
        Assert.Equal(width, text.PreferredWidth);
        Assert.Equal(2 * oneLine, text.PreferredHeight, 0.01f);

        text.Content = "a text of some length in one line";
        // A rectangle exactly as wide as the preferred width must not wrap, so rounding may not
        // push the last word down.
        text.RectTransform.Width = text.PreferredWidth;
        Assert.Equal(oneLine, text.PreferredHeight, 0.01f);
        text.RectTransform.Width /= 2;
        Assert.True(text.PreferredHeight > oneLine);
        text.Content = "a <size=56>large</size> word";
        Assert.True(text.PreferredHeight > 2 * oneLine);
    }

    /// <summary>
    /// The numbers are shares of the free space to the left of and below the block. Y grows
    /// upwards, so 1 puts the block at the top and 0 at the bottom.
    /// </summary>
    [Theory]
    [InlineData(Alignment.UpperLeft, 0, 1)]
    [InlineData(Alignment.MiddleCenter, 0.5f, 0.5f)]
    [InlineData(Alignment.LowerCenter, 0.5f, 0)]
    [InlineData(Alignment.MiddleRight, 1, 0.5f)]
    public void TheAlignmentPlacesTheBlockOfLines(Alignment alignment, float x, float y)
    {
        var text = CreateText("first\nsecond line");
        text.Alignment = alignment;
        var area = text.RectTransform.Rect;
        var layout = text.Layout;
        // The second line is both the longest and the last. Its left edge therefore shows the
        // horizontal placement, and its bottom is the bottom of the whole block.
        var longest = layout.Lines[1];
        Assert.Equal(area.X + (area.Width - longest.Width) * x, layout.CharacterPlacements[longest.FirstIndex].CursorPosition.X, 0.01f);
        Assert.Equal(area.Y + (area.Height - text.PreferredHeight) * y, longest.Top - longest.Height, 0.01f);
    }

    [Fact]
    public void BestFitTakesTheLargestSizeThatFits()
    {
        var text = CreateText("several words to fit");
        text.BestFit = true;
        text.FontSize = 40;
        text.RectTransform.SizeDelta = new Vector2(1000, 200);
        Assert.Equal(40, text.Layout.FontSize);
        // Raising the maximum lets the fitted size grow past FontSize, which stays at 40.
        text.MaxFontSize = 60;
        Assert.Equal(60, text.Layout.FontSize);

        text.RectTransform.SizeDelta = new Vector2(150, 60);
        var fitted = text.Layout.FontSize;
        Assert.InRange(fitted, 11, 39);
        Assert.NotEqual(1, text.Layout.Lines.Length);
        text.PrefersOneLine = true;
        Assert.Equal(1, text.Layout.Lines.Length);
        // Checks the fitted size from outside: with fitting off, that size must stay within the
        // height of 60, and the next whole size must exceed it.
        text.PrefersOneLine = false;
        text.BestFit = false;
        text.FontSize = fitted;
        Assert.True(text.PreferredHeight <= 60.5f);
        text.FontSize = fitted + 1;
        Assert.True(text.PreferredHeight > 60);

        text.BestFit = true;
        // Nothing fits into 5 by 5, so the minimum size is used even though the text overflows.
        text.RectTransform.SizeDelta = new Vector2(5, 5);
        Assert.Equal(text.MinFontSize, text.Layout.FontSize);
    }

    [Fact]
    public void TruncatingLeavesOutTheLinesBelowTheRectangle()
    {
        var text = CreateText("a\nb\nc");
        var height = text.PreferredHeight;
        text.Truncates = true;
        // Three lines times 0.7 leaves room for 2.1 lines, so two remain. Line breaks have no
        // corners, which leaves four for each of the two letters.
        text.RectTransform.Height = height * 0.7f;
        Assert.Equal(2, text.Layout.Lines.Length);
        Assert.Equal(2 * 4, GetCorners(text).Length);
        // The first line is kept even when it is taller than the rectangle.
        text.RectTransform.Height = 1;
        Assert.Equal(1, text.Layout.Lines.Length);
    }

    [Fact]
    public void LettersStayInTheRectangleWhenItsPivotMoves()
    {
        var text = CreateText("a");
        var before = GetCorners(text)[0].Position.X;
        text.RectTransform.Pivot = Vector2.Zero;
        // Corner positions are relative to the pivot. Moving it from the centre to the left edge
        // adds half the width, here 250, and the letter stays where it was on the screen.
        Assert.Equal(before + text.RectTransform.Width / 2, GetCorners(text)[0].Position.X);
    }

    [Fact]
    public void ShownTextsStayIntactWhenTheGlyphAtlasRunsFull()
    {
        const string Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
        var passing = CreateText(Alphabet);
        var kept = new List<(Text Text, MeshRecorder Probe, byte[] Picture)>();
        // Draws several times as many letters as the atlas has room for. Some letters of each size and style stay on the screen.
        for (var size = 60; size <= 180; size += 12)
        {
            foreach (var style in Enum.GetValues<TextStyle>())
            {
                var text = CreateText("Key");
                text.FontSize = passing.FontSize = size;
                text.Style = passing.Style = style;
                // The recorder has to be there before the frame runs, or the first mesh would go
                // unrecorded.
                var probe = text.AddComponent<MeshRecorder>();
                testRun.RunFrames();
                kept.Add((text, probe, GetGlyphAlphas(text, probe.Corners)));
            }
        }

        // With some fonts, the last alphabet and all kept letters together are too large for the atlas.
        passing.Content = "";
        testRun.RunFrames();
        // A second build shows that a kept text had to be drawn anew. Without one, the atlas never
        // ran full and the comparison below would prove nothing.
        Assert.Contains(kept, one => one.Probe.BuildCount > 1);
        // Rules out that the pictures are equal only because they are blank.
        Assert.All(kept, one => Assert.Contains(one.Picture, alpha => alpha > 200));
        Assert.All(kept, one => Assert.Equal(one.Picture, GetGlyphAlphas(one.Text, one.Probe.Corners)));
    }

    [Fact]
    public void AShadowIsDrawnBehindTheLetters()
    {
        var text = CreateText("ab c");
        // This adds a first recorder ahead of the shadow, so it sees the letters alone. The space
        // has no corners, which leaves three letters.
        var letters = GetCorners(text);
        Assert.Equal(3 * 4, letters.Length);
        text.AddComponent<Shadow>().Color = Color.Black;
        // Effects change the mesh in the order in which they stand on the object. This probe stands after the shadow.
        var all = text.AddComponent<MeshRecorder>();
        testRun.RunFrames();
        // The shadow's corners come first in the mesh and the unchanged letters follow, so the
        // letters are drawn over it.
        Assert.Equal(letters, all.Corners[letters.Length..]);
        Assert.Equal(letters.Length * 2, all.Corners.Length);
        Assert.Equal(Color.Black.PackedRgba, all.Corners[0].Color);
    }

    private static Text CreateText(string content)
    {
        var text = new SceneObject("text", hasRect: true).AddComponent<Text>();
        text.RectTransform.SizeDelta = new Vector2(500, 300);
        text.Content = content;
        return text;
    }

    /// <summary>
    /// Reads the alpha of each letter's pixels from the atlas. Corners 1 and 3 of a letter are
    /// opposite each other, with the smaller and the larger texture coordinates. Comparing pixels
    /// instead of coordinates lets a glyph move within the atlas as long as its picture stays the
    /// same.
    /// </summary>
    private static byte[] GetGlyphAlphas(Text text, UiVertex[] corners)
    {
        var texture = text.MainTexture;
        var alphas = new List<byte>();
        for (var i = 0; i < corners.Length; i += 4)
        {
            var size = new Vector2(texture.Width, texture.Height);
            var (from, to) = (corners[i + 1].Uv * size, corners[i + 3].Uv * size);
            for (var y = (int)from.Y; y < (int)to.Y; y++)
                for (var x = (int)from.X; x < (int)to.X; x++)
                    alphas.Add(texture.Pixels[(y * texture.Width + x) * 4 + 3]);
        }

        return [.. alphas];
    }

    /// <summary>
    /// Uses a recorder that is already on the text, so repeated calls do not stack them. If the
    /// frame does not rebuild the mesh, the corners of the last build are returned.
    /// </summary>
    private UiVertex[] GetCorners(Text text)
    {
        var probe = text.GetComponent<MeshRecorder>() ?? text.AddComponent<MeshRecorder>();
        testRun.RunFrames();
        return probe.Corners;
    }

    /// <summary>Remembers the text's mesh as it will be drawn.</summary>
    private sealed class MeshRecorder : MeshEffect
    {
        public UiVertex[] Corners { get; private set; } = [];

        public int BuildCount { get; private set; }

        public override void ModifyMesh(UiMesh mesh)
        {
            // Takes a copy, because effects after this one may still change the mesh.
            Corners = mesh.Corners.ToArray();
            BuildCount++;
        }
    }
}
