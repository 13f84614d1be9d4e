/*
 * Checks the windows that take a sample of the objects in memory. Each test creates known objects,
 * draws a window with Show, presses its sample button and reads the panel's texts in the order
 * they are drawn, so a text's place after a heading tells its row and column.
 */
using CommonGameModule.Debugger;

namespace Pavik.Game.Tests;

public sealed class MemoryWindowTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheMemoryWindowMarksDuplicatesAndListsTheLargestFirst()
    {
        for (var i = 0; i < 3; i++)
            _ = new SceneObject("twin", hasRect: true).AddComponent<Image>();
        // One object carries an Image and a Text, which makes five graphics with the three twins.
        // The 50,000 characters make the Text the largest.
        new SceneObject("words", hasRect: true).AddComponent<Image>().SceneObject.AddComponent<Text>().Content = new string('x', 50_000);
        Show(new RuntimeMemoryInformationWindow<Graphic>());
        Assert.Contains("<b>Please take sample for Graphic first.</b>", ConsoleActions.ReadPanelTexts());

        game.PressPanelButton("Take Sample for Graphic");
        Assert.Contains(
            ConsoleActions.ReadPanelTexts(),
            static text => text.StartsWith("<b>5 Graphics (", StringComparison.Ordinal) && text.Contains("while 2 Graphics ("));
        Assert.Equal(["words", "Text"], ConsoleActions.ReadPanelTexts().SkipWhile(static text => text != "<b>Size</b>").Skip(1).Take(2));
        Assert.Single(ConsoleActions.ReadPanelTexts(), static text => text == "twin");
        // The first twin counts as the original and stays plain; only the other two are marked,
        // which matches the "2 Graphics" above.
        Assert.Equal(2, ConsoleActions.ReadPanelTexts().Count(static text => text == "<color=yellow>twin</color>"));
    }

    [Fact]
    public void TheSummaryHasARowForEachClass()
    {
        for (var i = 0; i < 7; i++)
            _ = new SceneObject("body").AddComponent<Body2D>();
        Show(new RuntimeMemorySummaryWindow());
        game.PressPanelButton("Take Sample");
        // The cell after the class name holds the number of its objects.
        Assert.Equal("7", ConsoleActions.ReadPanelTexts().SkipWhile(static text => text != nameof(Body2D)).ElementAt(1));
    }

    private void Show(IDebuggerWindow window)
    {
        ConsolePanel.Show(window);
        game.RunFrames(2);
    }
}
