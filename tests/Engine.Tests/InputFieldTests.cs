/*
 * Plays typed text, keys and pointer events to an InputField and checks its content, its label and
 * the events that it raises. CreateField has to come first in a test, because it also creates the
 * EventSystem through which the field is selected. PerformStep and RunFrames then feed the input
 * in frame by frame, and the assertions read the result after those frames. The listeners that
 * CreateField adds write to recordedEvents, which keeps their order.
 */
namespace Pavik.Engine.Tests;

public sealed class InputFieldTests : IDisposable
{
    private readonly TestRun testRun = new();
    private readonly List<string> recordedEvents = [];

    public void Dispose() => testRun.Dispose();

    // Text in quotes is typed, everything else is a pressed key. "A+B" means that A is held while B is pressed.
    [Theory]
    [InlineData("'hello' Left Left 'y'", "helylo")]
    [InlineData("'hello' Home Delete End Backspace", "ell")]
    [InlineData("'hello' Left_Shift+Left Left_Shift+Left 'p'", "help")]
    [InlineData("'one' ' two' Left_Ctrl+Left 'no '", "one no two")]
    [InlineData("'one' ' two' Left_Ctrl+Backspace", "one ")]
    [InlineData("'ab' Left_Ctrl+A Left_Ctrl+X 'c' Left_Ctrl+V Left_Ctrl+V", "cabab")]
    [InlineData("'a😀' Left 'b' Right Backspace", "ab")]
    [InlineData("'a' Return 'b' Up 'c' Down 'd'", "ac\nbd")]
    [InlineData("'abc' Escape", "")]
    public void KeysEditTheText(string steps, string expected)
    {
        var field = CreateField();
        // Return adds a line only in a multiline field. In the case with Up and Down, Up puts the
        // caret behind "a", and "c" makes that line longer than the second one. Down therefore
        // stops at the end of "b", where "d" is added.
        field.IsMultiline = true;
        // Keys go to the selected object, so nothing would reach the field without this. Escape
        // brings back the text from the start of the editing, which is empty here.
        EventSystem.Current!.Select(field.SceneObject);
        foreach (var step in SplitSteps(steps))
            PerformStep(step);
        Assert.Equal(expected, field.Content);
    }

    [Theory]
    [InlineData(InputContentType.Any, 3, "abcd", "abc")]
    [InlineData(InputContentType.Any, 0, "a\nb", "ab")]
    [InlineData(InputContentType.Integer, 0, "-1a2.5-", "-125")]
    [InlineData(InputContentType.Decimal, 0, "1.2.3", "1.23")]
    public void AnInputFieldAcceptsOnlyAllowedCharacters(InputContentType kind, int limit, string typed, string expected)
    {
        var field = CreateField();
        field.ContentType = kind;
        field.CharacterLimit = limit;
        EventSystem.Current!.Select(field.SceneObject);
        // The whole text arrives as one event, so the field has to filter it character by
        // character. In "-1a2.5-" the letter, the point and the second minus are dropped, which
        // leaves "-125".
        testRun.RunFrames(1, new InputEvent(InputKind.Text, Text: typed));
        Assert.Equal(expected, field.Content);
        // Emptied first, so that the last check cannot pass on what was typed before. Content set
        // by code goes through the same filter as typing.
        field.Content = "";
        field.Content = typed;
        Assert.Equal(expected, field.Content);
    }

    [Fact]
    public void ListenersAreToldOfChangesAndOfTheEndOfEditing()
    {
        var field = CreateField();
        // The placeholder is a text of its own that is enabled only while the field is empty.
        field.Placeholder = new SceneObject("placeholder", field.Transform, hasRect: true).AddComponent<Text>();
        EventSystem.Current!.Select(field.SceneObject);
        testRun.RunFrames(1, new InputEvent(InputKind.Text, Text: "ab"));
        Assert.False(field.Placeholder.Enabled);
        // Return ends the editing of a field with a single line. The Backspace behind it in the
        // same frame comes too late and must not remove the "b", so no "changed a" is recorded.
        testRun.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Return"), new InputEvent(InputKind.KeyDown, Text: "Backspace"));
        Assert.False(field.IsTyping);
        // The field no longer takes text here, so "c" must leave no event behind.
        testRun.RunFrames(1, new InputEvent(InputKind.Text, Text: "c"));
        // Sets the text without telling the listeners, yet the placeholder has to come back.
        field.SetSilently("");
        Assert.True(field.Placeholder.Enabled);
        Assert.Equal(["changed ab", "ended ab"], recordedEvents);
    }

    [Fact]
    public void TheLabelShowsTheTextAroundTheCaret()
    {
        var field = CreateField();
        field.TextComponent!.Content = "01234";
        // Makes the label just wide enough for five digits, so that ten typed ones cannot fit. The
        // checks allow 4 to 6 because digits may differ in width.
        field.TextComponent.RectTransform.Width = field.TextComponent.PreferredWidth;
        EventSystem.Current!.Select(field.SceneObject);
        testRun.RunFrames(1, new InputEvent(InputKind.Text, Text: "0000000123"));
        // The label holds only the visible part of the text. With the caret at the end that is the
        // last few digits, and after Home it is the first few.
        Assert.EndsWith("123", field.TextComponent.Content);
        Assert.InRange(field.TextComponent.Content.Length, 4, 6);
        PerformStep("Home");
        Assert.StartsWith("0000", field.TextComponent.Content);
        Assert.InRange(field.TextComponent.Content.Length, 4, 6);

        field.ContentType = InputContentType.Password;
        field.Content = "12";
        // The label shows one dot for each character in place of the password.
        Assert.Equal("••", field.TextComponent.Content);
    }

    [Fact]
    public void ThePointerSetsTheCaretAndSelects()
    {
        var canvas = new SceneObject("canvas", hasRect: true);
        // The pointer finds its target through a canvas, so the field is moved below one. The
        // tests that select the field by code do without it.
        canvas.AddComponent<Canvas>();
        var field = CreateField();
        field.Transform.SetParent(canvas.Transform, keepWorld: false);
        field.Content = "bc";
        // The left end of the label, which stands in the middle of the screen.
        var start = new Vector2(FrameData.Width - field.TextComponent!.RectTransform.Width, FrameData.Height) / 2;
        field.TextComponent.Alignment = Alignment.MiddleLeft;
        // One unit inside the left end puts the caret in front of "b". The button stays down until
        // the end of the test, so the later move counts as a drag.
        testRun.RunFrames(1, new InputEvent(InputKind.PointerDown, start + Vector2.UnitX));
        PerformStep("'a'");
        Assert.Equal("abc", field.Content);

        // Drags far beyond the end of the text. The selection runs from the caret behind "a" to
        // the end, so "d" replaces "bc".
        testRun.RunFrames(1, new InputEvent(InputKind.PointerMove, start + new Vector2(500, 0)));
        PerformStep("'d'");
        testRun.RunFrames(1, new InputEvent(InputKind.PointerUp));
        Assert.Equal("ad", field.Content);
    }

    /// <summary>
    /// Cuts the steps at spaces, but keeps the spaces inside quotes. "'a' Return" gives "'a'" and
    /// then "Return". The quotes stay on, as PerformStep tells text from keys by them.
    /// </summary>
    private static IEnumerable<string> SplitSteps(string steps)
    {
        for (var rest = steps; rest.Length > 0;)
        {
            var isQuoted = rest[0] == '\'';
            // The search starts at 1 to pass over the opening quote.
            var end = rest.IndexOf(isQuoted ? '\'' : ' ', 1);
            if (end < 0)
                end = rest.Length;
            else if (isQuoted)
                end++;
            yield return rest[..end];
            rest = rest[end..].TrimStart(' ');
        }
    }

    /// <summary>
    /// Creates the event system and a field with a label of 600 x 200, and records both kinds of
    /// events. The label must be set before a test reads or resizes it.
    /// </summary>
    private InputField CreateField()
    {
        new SceneObject("events").AddComponent<EventSystem>();
        var field = new SceneObject("field", hasRect: true).AddComponent<InputField>();
        field.TextComponent = new SceneObject("label", field.Transform, hasRect: true).AddComponent<Text>();
        field.TextComponent.RectTransform.SizeDelta = new Vector2(600, 200);
        field.Changed.Add(text => recordedEvents.Add($"changed {text}"));
        field.EditEnded.Add(text => recordedEvents.Add($"ended {text}"));
        return field;
    }

    /// <summary>
    /// Plays one step. Text takes one frame; keys take two, one in which they all go down in the
    /// written order and one in which they all go up. A modifier has to be written first so that it
    /// is already held when the next key arrives.
    /// </summary>
    private void PerformStep(string step)
    {
        if (step[0] == '\'')
        {
            testRun.RunFrames(1, new InputEvent(InputKind.Text, Text: step[1..^1]));
            return;
        }

        // Key names may contain spaces, but spaces separate the steps, so an underscore stands for
        // them: "Left_Shift+Left" becomes "Left Shift" and "Left".
        var keys = step.Replace('_', ' ').Split('+');
        testRun.RunFrames(1, [.. keys.Select(key => new InputEvent(InputKind.KeyDown, Text: key))]);
        testRun.RunFrames(1, [.. keys.Select(key => new InputEvent(InputKind.KeyUp, Text: key))]);
    }
}
