/*
 * Checks how toggles, sliders and buttons react to property changes and pointer calls. Listeners
 * write what they hear into recordedEvents, which belongs to the test instance and so starts empty
 * for each test; AddToggle attaches such a listener to every toggle it makes. Most tests change a
 * control and compare the list or the control's state at once. The test of the button's look runs
 * frames in between, because its tint fades over several of them.
 */
namespace Pavik.Engine.Tests;

public sealed class ControlTests : IDisposable
{
    private readonly TestRun testRun = new();
    private readonly List<string> recordedEvents = [];

    public void Dispose() => testRun.Dispose();

    // Each step switches one toggle on (+) or off (-). The last text lists the changes that were reported, in their order.
    [Theory]
    [InlineData(false, "a+", "a+")]
    [InlineData(false, "a+ a+", "a+")]
    [InlineData(false, "a+ b+", "a+ a- b+")]
    [InlineData(false, "a+ a-", "a+")]
    [InlineData(true, "a+ a- a+", "a+ a- a+")]
    public void AToggleGroupKeepsOneToggleOn(bool allowsAllOff, string steps, string expected)
    {
        var group = new SceneObject("group").AddComponent<ToggleGroup>();
        group.AllowsAllOff = allowsAllOff;
        // The toggles are keyed by the first character, because a step such as a+ holds the name
        // at index 0 and the new state at index 1.
        var toggles = new[] { "a", "b", "c" }.ToDictionary(name => name[0], name => AddToggle(name, group));
        foreach (var step in steps.Split(' '))
            toggles[step[0]].IsOn = step[1] == '+';
        Assert.Equal(expected, string.Join(' ', recordedEvents));
    }

    [Fact]
    public void AToggleThatJoinsAGroupSwitchesTheOthersOff()
    {
        var group = new SceneObject("group").AddComponent<ToggleGroup>();
        var first = AddToggle("a", group);
        // SetSilently changes the state without calling the listeners, so the one entry expected
        // below comes from joining the group.
        first.SetSilently(true);
        var second = AddToggle("b", null);
        second.SetSilently(true);
        second.Group = group;
        Assert.False(first.IsOn);
        Assert.True(second.IsOn);
        Assert.Equal(["a-"], recordedEvents);
    }

    // Hidden toggles keep their state until they are shown again.
    [Theory]
    [InlineData("hide b, a+, show b")]
    [InlineData("hide a, hide b, a+, show a, show b")]
    [InlineData("hide a, hide b, a+, show b, show a")]
    public void TheToggleSwitchedOnLastWinsEvenIfTogglesWereHidden(string steps)
    {
        var group = new SceneObject("group").AddComponent<ToggleGroup>();
        var toggles = new[] { "a", "b" }.ToDictionary(static name => name, name => AddToggle(name, group));
        // With b on first, a is the toggle switched on last in each sequence, so a must win
        // whichever is shown first.
        toggles["b"].IsOn = true;
        foreach (var step in steps.Split(", "))
        {
            // This step must be singled out, since the others end in the toggle's name and this
            // one ends in a plus sign.
            if (step == "a+")
                toggles["a"].IsOn = true;
            else
                toggles[step[^1..]].SceneObject.SetActive(step.StartsWith("show", StringComparison.Ordinal));
        }

        Assert.Equal((true, false), (toggles["a"].IsOn, toggles["b"].IsOn));
    }

    [Fact]
    public void ASliderReportsRealChangesAndPlacesItsHandle()
    {
        var track = new SceneObject("track", hasRect: true).RectTransform;
        track.Width = 200;
        var slider = track.SceneObject.AddComponent<Slider>();
        slider.Handle = new SceneObject("handle", track, hasRect: true).RectTransform;
        slider.Handle.SizeDelta = Vector2.One;
        // The listener is added before any setting changes, so reports caused by UsesWholeNumbers
        // or Max would be recorded too.
        slider.Changed.Add(value => recordedEvents.Add($"{value}"));
        slider.UsesWholeNumbers = true;
        slider.Max = 10;
        // 2.6 is rounded to 3 and reported, and setting 3 again is no change. 12 is limited to 10,
        // and lowering Max to 5 pulls the value along, which is reported as well.
        slider.Value = 2.6f;
        slider.Value = 3;
        slider.Value = 12;
        slider.Max = 5;
        Assert.Equal(["3", "10", "5"], recordedEvents);
        // The value equals Max, so the handle is anchored at the far end of the track.
        Assert.Equal(1, slider.Handle.AnchorMin.X);

        // The press at the screen's corner hits the track at six tenths of its length.
        track.Position = new Vector3(-20, 0, 0);
        slider.OnPointerDown(new PointerEvent());
        // Six tenths of the range from 0 to 5 is 3. With the direction reversed, the same press
        // counts from the other end and gives four tenths, which is 2.
        Assert.Equal(3, slider.Value);
        slider.Direction = SliderDirection.Left;
        slider.OnPointerDown(new PointerEvent());
        Assert.Equal(2, slider.Value);
    }

    [Fact]
    public void AButtonShowsWhetherItIsPressedAndUsable()
    {
        var window = new SceneObject("window", hasRect: true);
        var group = window.AddComponent<CanvasGroup>();
        var image = new SceneObject("button", window.Transform, hasRect: true).AddComponent<Image>();
        var button = image.SceneObject.AddComponent<Button>();
        button.PressedSprite = new Sprite("pressed", new Texture("", 1, 1), new Rect(0, 0, 1, 1));
        button.OnPointerEnter(new PointerEvent());
        button.OnPointerDown(new PointerEvent());
        testRun.RunFrames(3);
        // After three frames the tint must have left white without having reached the pressed
        // tint; the five frames that follow complete the fade.
        Assert.InRange(image.Tint.R, button.PressedTint.R + 0.01f, 0.99f);
        testRun.RunFrames(5);
        Assert.Equal((button.PressedTint, button.PressedSprite), (image.Tint, image.StateSprite));

        // The group sits on the parent, so the button must take its usability from above. The fade
        // to the disabled tint again gets eight frames.
        group.IsInteractable = false;
        testRun.RunFrames(8);
        Assert.Equal((button.DisabledTint, null), (image.Tint, image.StateSprite));
        Assert.False(button.IsUsable);
        button.Enabled = false;
        // Disabling the component resets the tint at once, with no frame run and no fade.
        Assert.Equal(Color.White, image.Tint);
    }

    [Fact]
    public void AClonedButtonCallsTheClonesComponents()
    {
        var template = SceneObject.CreateTemplate("window", hasRect: true);
        template.AddComponent<Window>();
        // The bindings name the template's own Window. In a clone they must lead to the clone's
        // Window, which the two OpenedPage checks tell apart.
        template.AddComponent<Button>().Clicked.Targets =
        [
            new EventBinding { Component = template.GetComponent<Window>(), Method = nameof(Window.Open), Argument = "shop" },
            new EventBinding { Component = template.GetComponent<Window>(), Method = "Missing" },
        ];
        // A listener added in code is not part of what a clone copies, so a click on the clone
        // must leave recordedEvents empty.
        template.GetComponent<Button>()!.Clicked.Add(() => recordedEvents.Add("listener of the template"));

        var window = template.Clone();
        EventSystem.Click(window, new PointerEvent());
        Assert.Equal("shop", window.GetComponent<Window>()!.OpenedPage);
        Assert.Null(template.GetComponent<Window>()!.OpenedPage);
        Assert.Empty(recordedEvents);
        Assert.Contains(testRun.LoggedTexts, line => line.Contains("'Missing'"));

        window.GetComponent<Button>()!.IsInteractable = false;
        // Replacing the page first makes a click that still gets through visible, as it would put
        // the shop page back.
        window.GetComponent<Window>()!.Open("");
        EventSystem.Click(window, new PointerEvent());
        Assert.Equal("", window.GetComponent<Window>()!.OpenedPage);
    }

    private Toggle AddToggle(string name, ToggleGroup? group)
    {
        var toggle = new SceneObject(name).AddComponent<Toggle>();
        // The group is set before the listener is added, so a toggle's own entries begin after it
        // has joined.
        toggle.Group = group;
        toggle.Changed.Add(on => recordedEvents.Add(name + (on ? '+' : '-')));
        return toggle;
    }

    private sealed class Window : Component
    {
        public string? OpenedPage { get; private set; }

        /// <summary>
        /// The button reaches this method by its name, and the binding's Argument arrives as page.
        /// </summary>
        public void Open(string page) => OpenedPage = page;
    }
}
