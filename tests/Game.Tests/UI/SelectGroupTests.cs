/*
 * Checks which elements of a SelectGroup stay chosen after clicks, and what the group reports
 * about them. AddAndClickElements sets up the group with its limit and callbacks, adds the
 * elements A to D and clicks them in the given order. The tests then read the group's list, or
 * recordedEvents, which the callbacks fill.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class SelectGroupTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly SelectGroup group = new SceneObject("group").AddComponent<SelectGroup>();
    private readonly List<string> recordedEvents = [];

    public void Dispose() => game.Dispose();

    [Theory]
    // How many elements can be chosen, clicks on the elements A to D, and which are chosen then, the oldest first.
    [InlineData(1, "AB", "B")]
    [InlineData(1, "AA", "")]
    [InlineData(3, "ABCD", "BCD")]
    [InlineData(3, "ABA", "B")]
    public void SelectingTooManyElementsDeselectsTheOldest(int most, string clicks, string chosen)
    {
        AddAndClickElements(most, canDoubleClick: false, clicks);
        Assert.Equal(chosen, string.Concat(group.selectedList.Select(static element => element.Name)));
        // The list and the elements' own flags must agree, also for an element that was pushed out
        // by a later click.
        Assert.All(group.selectElememts, element => Assert.Equal(group.selectedList.Contains(element), element.IsSelected));
    }

    [Fact]
    public void AnElementClickedTwiceCountsOnlyOnce()
    {
        AddAndClickElements(most: 2, canDoubleClick: true, "AAB");
        // The second click on A is reported again but fills no second place, so the group of two
        // is full only with B.
        Assert.Equal(["A False", "A False", "B True"], recordedEvents);
    }

    [Fact]
    public void APressElsewhereClearsTheSelection()
    {
        AddAndClickElements(most: 2, canDoubleClick: false, "AB");
        game.RunFrames(2);
        // This press arrives as input of a frame, while the helper calls the elements' click
        // handlers directly.
        game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(5)));
        Assert.Empty(group.selectedList);
    }

    private void AddAndClickElements(int most, bool canDoubleClick, string clicks)
    {
        // The second callback appends to the entry that the first has just added, so the group
        // must report the element before it reports whether it is full.
        group.InitComponent(most, fullCount: most, (_, element) => recordedEvents.Add(element.Name), isFull => recordedEvents[^1] += $" {isFull}");
        foreach (var name in "ABCD")
        {
            var element = new SceneObject($"{name}").AddComponent<SelectComponent>();
            element.canDoubleClick = canDoubleClick;
            group.AddElement(element);
        }

        // The letter gives the index, 'C' - 'A' = 2, which relies on the elements having been
        // added in alphabetical order.
        foreach (var click in clicks)
            group.selectElememts[click - 'A'].OnPointerClick(new PointerEvent());
    }
}
