/*
 * Opens the game's windows with example data and collects what a player would stumble over, such
 * as missing outlets, buttons out of reach, cramped texts, pictures that are white at first, and
 * callbacks left behind. The constructor runs the game as far as the home screen and closes its
 * windows. FindErrors then takes a window through opening, all shipped languages, two refreshes
 * and closing, and FindTabErrors taps through its tabs. Both return lists of mistakes, so that one
 * run reports the faults of many windows together. FaultyUI has faults built in on purpose, to
 * prove that the checks notice them.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class WindowTemplateTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly UIModule module;

    public WindowTemplateTests()
    {
        // Switches the developers' console off, because players don't see it over the windows.
        game.Platform.Answers["isDebugVersion"] = false;
        // Offers for videos are shown, and bring their rewards without a video, as on a desktop.
        (game.Platform.Answers["isShowVideoStatic"], game.Platform.Answers["getRemoveAdsState"]) = (true, 1);
        GameStart.Begin();
        // Starts the whole game, because windows may show what the player has.
        game.RunUntilHome();
        module = FerroxEntry.GetModule<UIModule>();
        // Closes the windows that the game has opened by itself, because the test has to open them itself.
        module.CloseAllNow();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryWindowHasItsTemplateWithAllOutletsAndRoomForItsTexts()
    {
        // The query is lazy and opens one example after another. Each is closed again before the
        // next, so that no window lies over another.
        var mistakes = Utility.AssemblyUtility.LoadGameAssembly().FindTypesDerivedFrom<BaseUI>().SelectMany(WindowExamples.GetExamplesFor)
            .SelectMany(example => FindErrors(example.Open, example.Prepare, example.AfterOpen, example.FramesUntilShown)
                .Select(mistake => $"{example.WindowType.Name}, {example.Player}: {mistake}")).ToList();
        Assert.True(mistakes.Count == 0, string.Join('\n', mistakes));
    }

    [Fact]
    public void ATabAlwaysShowsTheSamePage()
    {
        // The last example of each window is used, and repeated mistakes are reported once.
        var mistakes = Utility.AssemblyUtility.LoadGameAssembly().FindTypesDerivedFrom<BaseUI>()
            .SelectMany(window => FindTabErrors(WindowExamples.GetExamplesFor(window)[^1])).Distinct().ToList();
        Assert.True(mistakes.Count == 0, string.Join('\n', mistakes));
    }

    [Fact]
    public void TheTemplateChecksFindEveryKindOfFault()
    {
        FerroxEntry.GetModule<ResourcesModule>().bundleServices = new TestBundleServices();
        SampleUI.WriteTemplate(nameof(FaultyUI));
        var mistakes = FindErrors(() => module.Show<FaultyUI>());
        // The mistakes found for a language begin with its name, so they are separated here from
        // those that don't depend on the language.
        var readings = Languages.Shipped
            .ToDictionary(static language => language, language => mistakes.FindAll(mistake => mistake.StartsWith($"{language}: ", StringComparison.Ordinal)));
        // Assert.Collection compares number and order, so this list follows the order of the
        // checks in FindErrors and WindowValidator. Moving a check means moving its line here.
        Assert.Collection(
            mistakes.Except(readings.Values.SelectMany(static found => found)),
            static outlet => Assert.EndsWith("nowhere", outlet),
            static page => Assert.EndsWith("FaultyUI is no UIOrderBase", page),
            static button => Assert.Equal("no finger reaches the button 'Buried'", button),
            static idle => Assert.Equal("a press on the button 'Idle' does nothing", idle),
            static button => Assert.Equal("only 80 wide or high to press: 'Small'", button),
            static mute => Assert.Equal("a press makes no sound: 'Buried'", mute),
            static mute => Assert.EndsWith("'Small'", mute),
            static picture => Assert.StartsWith("'Late' is white", picture),
            static growth => Assert.Equal("Refresh adds 1 objects each time.", growth),
            static left => Assert.EndsWith("hears wave, 1 times", left));
        Assert.All(readings.Values, static found => Assert.Collection(
            found,
            static title => Assert.Contains("no room for 'A title", title),
            static remark => Assert.EndsWith("a word is broken in two in 'Lamplighters' in 'Remark'", remark),
            static remark => Assert.EndsWith("'Lamplighters' in 'Remark' lies over 'Tiny' in 'Note'", remark),
            static note => Assert.EndsWith("in 'Note' is no larger than 29", note)));
    }

    /// <summary>
    /// Returns the mistakes of one window, which is closed again at the end. The prepare action
    /// runs before the opening, and the other action runs on the shown window before its last
    /// frames.
    /// </summary>
    private List<string> FindErrors(Func<BaseUI?> open, Action? prepare = null, Action<BaseUI>? then = null, int frames = 45)
    {
        // Both logs are emptied first, so that the window isn't blamed for messages of the one
        // before it.
        game.LogLines.Clear();
        game.Errors.Clear();
        prepare?.Invoke();
        // The list of callbacks is taken after the preparation but before the opening. Thus a
        // listener that the window's constructor adds counts as the window's own.
        var callbacks = RegisteredCallbacks.DescribeAll().ToHashSet();
        var window = open()!;
        var white = new WhiteSquareFinder(window);
        // The frames run one at a time, because an image without its picture may be white for a
        // single frame.
        for (var frame = 0; frame < 10; frame++)
        {
            game.RunFrames();
            white.CheckFrame();
        }

        if (window.isInstance)
            then?.Invoke(window);
        game.RunFrames(frames);
        var mistakes = game.Errors.Concat(game.LogLines.Where(WindowValidator.IsSeriousWarning)).ToList();
        if (window.isInstance)
            mistakes.AddRange(WindowValidator.FindInteractionErrors(window).Concat(white.DescribeWhiteSquares()));
        else
            mistakes.Add($"{window.UIPath} cannot be shown.");
        // The game doesn't shrink the texts of a window that opens in Chinese. This window was opened in English, so the test switches the shrinking off
        // itself.
        var shrinking = FindShrinkingTexts(window);
        foreach (var language in Languages.Shipped)
        {
            // The texts change while the window is open, and the two frames let the layout follow
            // before they are measured.
            Languages.Choose(language);
            shrinking.ForEach(text => text.BestFit = language is not (ELangType.ZH_CN or ELangType.ZH_TW));
            game.RunFrames(2);
            if (window.isInstance)
                mistakes.AddRange(WindowValidator.FindTextErrors(window).Select(mistake => $"{language}: {mistake}"));
        }

        if (window.isInstance)
            mistakes.AddRange(FindRefreshLeaks(window));
        module.CloseAllNow();
        // The cells disappear with the window's object, at the end of the frame.
        game.RunFrames(2);
        // Callbacks are compared by their descriptions, which include a count. One more listener
        // on a known event therefore appears as a new line.
        mistakes.AddRange(RegisteredCallbacks.DescribeAll().Where(left => !callbacks.Contains(left)).Select(left => $"{window.UIPath} is gone, and {left}"));
        return mistakes;
    }

    // Switches from each tab to each other tab.
    private List<string> FindTabErrors(WindowExample example)
    {
        // Unlike FindErrors, this needs a preparation in each example and calls it without a null
        // check.
        example.Prepare();
        var window = example.Open()!;
        game.RunFrames(20);
        var (mistakes, pages) = (new List<string>(), new Dictionary<string, string>());
        // Toggles without a ToggleGroup above them are plain switches, not tabs. Inactive tabs are
        // kept, because another tab may bring them into view.
        var tabs = window.isInstance
            ? window.gameObject.GetComponentsInChildren<Toggle>(includeInactive: true)
                .FindAll(static tab => tab.GetComponentInParent<ToggleGroup>(includeInactive: true) is not null)
            : [];
        // Yields a flat list of taps in pairs. Two tabs A and B give A A, A B, B A, B B, so each
        // page is reached from each tab and also by tapping its own tab again.
        foreach (var tab in tabs.SelectMany(from => tabs.SelectMany(to => (Toggle[])[from, to])))
        {
            // An earlier tap may have destroyed, locked or covered this tab, so its state is
            // checked right before the tap.
            if (!tab.IsAlive() || !tab.IsUsable || TapHitTest.FindTapPosition(tab.SceneObject) is null)
                continue;
            game.Tap(tab.SceneObject);
            game.RunFrames(10);
            // The lit tabs identify the page. The index is part of the text because several tabs
            // may bear the same name.
            var lit = string.Join(", ", tabs.Index()
                .Where(static tab => tab.Item is { IsRunning: true, IsOn: true })
                .Select(static tab => $"{tab.Item.Name} ({tab.Index})"));
            var page = string.Join(' ', window.objectList.Where(static part => part.Value is { ActiveInHierarchy: true }).Select(static part => part.Key));
            // The first page seen with these tabs lit becomes the measure. A later visit that
            // shows other outlets is a mistake.
            if (!pages.TryAdd(lit, page) && pages[lit] != page)
                mistakes.Add($"{example.WindowType.Name} with {lit} shows {page}, and at first {pages[lit]}");
        }

        module.CloseAllNow();
        game.RunFrames(2);
        return mistakes;
    }

    // If a window shows its data again, it must not get more cells or listeners.
    private IEnumerable<string> FindRefreshLeaks(BaseUI window)
    {
        // Both sizes are taken after a refresh, because the first one may rightly add objects.
        // Only growth from the first to the second counts: if FaultyUI has n objects, it has n + 1
        // and then n + 2, and 1 is reported.
        var sizes = new (int Objects, int Listeners)[2];
        for (var i = 0; i < sizes.Length; i++)
        {
            window.Refresh();
            game.RunFrames(10);
            // Some windows have nothing to show and close by themselves.
            if (module.GetUI(window.GetType().Name) != window)
                yield break;
            var objects = window.gameObject.GetComponentsInChildren<Transform>(includeInactive: true);
            sizes[i] = (objects.Count, RegisteredCallbacks.CountWindowListeners(window.gameObject));
        }

        if (sizes[1].Objects > sizes[0].Objects)
            yield return $"Refresh adds {sizes[1].Objects - sizes[0].Objects} objects each time.";
        else if (sizes[1].Listeners > sizes[0].Listeners)
            yield return $"Refresh adds {sizes[1].Listeners - sizes[0].Listeners} listeners each time, so that a press counts more than once.";
    }

    /// <summary>
    /// Must be called before the languages are tried, because the loop there changes BestFit, by
    /// which these texts are recognised.
    /// </summary>
    private static List<Text> FindShrinkingTexts(BaseUI window)
        => !window.isInstance ? [] : [.. from words in window.gameObject.GetComponentsInChildren<LangText>()
                                         where words.AutoBestFit && words.GetComponent<Text>() is { BestFit: true }
                                         select words.GetComponent<Text>()!];

    private sealed class FaultyUI : BaseUI
    {
        /// <summary>
        /// This listener is not removed when the window closes, which gives the expected line about
        /// "wave".
        /// </summary>
        public FaultyUI() => MsgDispatcher.AddEventListener("wave", static _ => { });

        /// <summary>
        /// Adds a row without removing the old one, which is the growth that FindRefreshLeaks must
        /// report.
        /// </summary>
        public override void Refresh() => _ = new SceneObject("Row", transform, hasRect: true);

        /// <summary>
        /// Puts in the faults one by one. Cover is created after Buried in the same place and so
        /// lies over it, while Small comes later still and can be reached, but is just 80 high.
        /// Idle is moved away from them and has no click action. Note has a font size of 29, one
        /// below what is accepted, and Remark has 30 but lies over Note. Late gets its sprite in a
        /// frame callback, so it is white before that.
        /// </summary>
        protected override void InitializeComponent()
        {
            Get<Text>("title").Content = "A title that is far too long for any single line of such a window, whatever the language may be";
            Get("nowhere");
            gameObject.AddComponent<KitPageMarker>();
            AddPart("Buried").AddComponent<Button>();
            AddPart("Cover");
            AddPart("Small").AddComponent<Button>().SceneObject.RectTransform.SizeDelta = new Vector2(200, 80);
            AddPart("Idle").AddComponent<KitButton>().SceneObject.AddComponent<ButtonPressEffect>().Transform.LocalPosition = new Vector3(0, 400, 0);
            var note = new SceneObject("Note", transform, hasRect: true).AddComponent<Text>();
            note.Content = "Tiny";
            note.FontSize = 29;
            note.IsPointerTarget = false;
            var remark = new SceneObject("Remark", transform, hasRect: true).AddComponent<Text>();
            remark.Content = "Lamplighters";
            remark.FontSize = 30;
            remark.IsPointerTarget = false;
            var late = new SceneObject("Late", transform, hasRect: true).AddComponent<Image>();
            CallEveryFrame(() => late.Sprite ??= new Sprite("Late", new Texture("Late", 1, 1), new Rect(0, 0, 1, 1)));
            new FaultlessItem().InstantiateNoNewItem(AddPart("Cell").AddComponent<UIOutlet>().SceneObject);
        }

        /// <summary>
        /// The EmptyGraphic gives a part an area that a finger can hit, which lets Cover block
        /// Buried.
        /// </summary>
        private SceneObject AddPart(string name)
        {
            var part = new SceneObject(name, transform, hasRect: true);
            part.AddComponent<EmptyGraphic>();
            return part;
        }
    }

    /// <summary>
    /// A counterexample without a fault: its frame callback must end with the window's object, so
    /// the test expects no line about it.
    /// </summary>
    private sealed class FaultlessItem : BaseItem
    {
        protected override void Awake() => CallEveryFrame(static () => { });
    }
}
