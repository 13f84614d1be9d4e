/*
 * Checks the life of a window in the UI module: opening, order on the screen, animation, closing,
 * and what remains after failures. The constructor writes templates for most of the sample
 * windows, starts the module and records four global events in the window's Calls list, where they
 * mix with the entries of the window's own methods. The tests show windows, run a counted number
 * of frames and compare the calls, the module's list and the children of the layer. Loading takes
 * several frames, so a window exists as an object before isInstance is true. The small window
 * classes at the end fail at chosen steps or count their clicks.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Pavik.Game.Tests;

public sealed class WindowTests : IDisposable
{
    // Windows must open in less than a tenth of a second.
    private const int FramesToOpen = 5;

    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly UIModule module;

    public WindowTests()
    {
        // WithoutTemplateUI is left out on purpose, since its tests need a window that can't be
        // loaded. ThrowingUI and GiftUI get their templates in their own tests.
        foreach (var name in (string[])[nameof(SampleUI), nameof(SecondUI), nameof(ThirdUI), nameof(FailingCloseUI), nameof(MissingOutletUI)])
            SampleUI.WriteTemplate(name);
        module = TestUi.Start(game);
        // The entry is the name of the event followed by its other arguments, such as
        // "FX_VisibleUITrue". Events of windows that are no SampleUI are passed over.
        foreach (var name in (string[])[GlobalEventType.OpenUI, GlobalEventType.CloseUI, GlobalEventType.FX_VisibleUI, GlobalEventType.FX_LoadUIOver])
            MsgDispatcher.AddEventListener(name, args => (args![0] as SampleUI)?.Calls.Add(name + string.Concat(args[1..])));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void WindowLifecycleMethodsAreCalledInOrder()
    {
        var window = module.Show<SampleUI>(7, "seven", null)!;
        // Showing a window that is still loading returns the same object, and the new argument
        // doesn't replace the old ones, as the next check of the 7 shows.
        Assert.Same(window, module.Show<SampleUI>("other"));
        Assert.Same(window, module.GetUI<SampleUI>());
        Assert.False(window.isInstance);
        // An argument that is null, missing or of another type gives the default value: index 2
        // holds null, index 3 doesn't exist, and the 7 is an int and not a long.
        Assert.Equal(
            (7, "seven", 0, 0, 0L),
            (window.GetArg<int>(), window.GetArg<string>(1), window.GetArg<int>(2), window.GetArg<int>(3), window.GetArg<long>()));
        _ = window.Await();
        game.RunFrames(10);
        Assert.Equal(
            ["InitializeComponent Title", "Initialize", "FX_VisibleUITrue", "InitializeSkin", "Awake", "Refresh", "FX_LoadUIOver", "OpenLater", "OpenUI"],
            window.Calls);

        window.Calls.Clear();
        // Kept in a variable, so that the object can still be examined after the window has
        // closed.
        var shown = window.gameObject;
        window.CloseAction = () => window.Calls.Add("CloseAction");
        window.CloseSelf();
        // The module forgets the window at once, although its object is removed in the frames that
        // follow.
        Assert.Null(module.GetUI<SampleUI>());
        game.RunFrames(10);
        Assert.Equal(["CloseAction", "CloseBefore", "FX_VisibleUIFalse", "Dispose", "CloseUI"], window.Calls);
        Assert.False(shown.IsAlive());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AWindowClosedWhileItLoadsLeavesNothing()
    {
        var layer = module._GetUINode("UIWindow")!;
        // Closes the window after 0, 1, 2, 3 and 4 frames, so that loading is interrupted at
        // different stages. A window that was stopped like this still sends CloseUI, but no
        // OpenUI.
        for (var frames = 0; frames < FramesToOpen; frames++)
        {
            var window = module.Show<SampleUI>()!;
            _ = window.Await();
            game.RunFrames(frames);
            Assert.False(window.isInstance);
            module.Close<SampleUI>();
            game.RunFrames(10);
            Assert.DoesNotContain("OpenUI", window.Calls);
            Assert.Equal(0, layer.ChildCount);
            Assert.Equal("CloseUI", window.Calls[^1]);
        }
    }

    [Fact]
    public void OpeningAWindowAThousandTimesLeaksNothing()
    {
        // Weak references let the list watch the windows without keeping them in memory itself.
        var windows = new List<WeakReference>();
        // The first opening loads what stays in memory afterwards, so the objects are counted
        // after it and not before.
        OpenAndClose();
        var loaded = LoadedObjects.Find<object>().Count;
        for (var i = 0; i < 1000; i++)
            OpenAndClose();
        // A listener, routine or animation that is left over would keep its window alive.
        GC.Collect();
        // The latest window is exempt from the check, but the 1000 before it must have been
        // collected.
        Assert.DoesNotContain(windows.SkipLast(1), static window => window.IsAlive);
        Assert.Equal(loaded, LoadedObjects.Find<object>().Count);
        Assert.Empty(game.Errors);

        // Being a function of its own, it leaves no local variable in the test that could still
        // hold a window during the collection.
        void OpenAndClose()
        {
            var window = module.Show<SampleUI>()!.SetAnimations(EUIAnim.ScaleIn, EUIAnim.FadeOut);
            windows.Add(new WeakReference(window));
            game.RunFrames(FramesToOpen);
            Assert.True(window.isInstance);
            module.Close<SampleUI>();
            // Leaves time for the fade to end, which takes about 22 frames.
            game.RunFrames(25);
            Assert.Equal("CloseUI", window.Calls[^1]);
        }
    }

    [Fact]
    public void NewerWindowsAreDrawnAboveOlderWindows()
    {
        module.Show<SampleUI>();
        module.Show<SecondUI>();
        game.RunFrames(10);
        var third = module.Show<ThirdUI>()!;
        game.RunFrames(10);
        // Sample was the lowest window. Opened again, it must go above ThirdUI and not back to its
        // old place.
        module.Close<SampleUI>();
        module.Show<SampleUI>();
        game.RunFrames(10);
        // The list follows the order of opening, and the sorting orders rise by 3 from window to
        // window.
        Assert.Equal([("SecondUI", 13), ("ThirdUI", 16), ("SampleUI", 19)], module.UIList.Select(static open => (open.Key, GetSortingOrder(open.Value))));
        Assert.Equal(SortingLayers.Windows, third.gameObject.GetComponent<Canvas>()!.SortingLayer);

        static int GetSortingOrder(BaseUI window) => window.gameObject.GetComponent<Canvas>()!.SortingOrder;
    }

    [Fact]
    public void AllWindowsCloseInReverseOrderOfOpening()
    {
        var closed = new List<string>();
        MsgDispatcher.AddEventListener(GlobalEventType.CloseUI, args => closed.Add(args![0]!.GetType().Name));
        var first = module.Show<SampleUI>();
        module.Show<SecondUI>();
        module.Show<ThirdUI>();
        game.RunFrames(10);
        module.CloseAllExclude<SecondUI>();
        game.RunFrames(10);
        // ThirdUI was opened last and closes first. SecondUI, between the two, is spared.
        Assert.Equal(["ThirdUI", "SampleUI"], closed);
        Assert.Equal(["SecondUI"], module.UIList.Keys);

        module.CloseAll();
        Assert.Empty(module.UIList);
        // A window that is still closing is not revived; showing its class again creates a new
        // one.
        Assert.NotSame(first, module.Show<SampleUI>());
        game.RunFrames(10);
        module.CloseAllNow();
        game.RunFrames(10);
        // SecondUI was added by CloseAll. The second SampleUI is missing from the list because
        // CloseAllNow removes a window without sending CloseUI.
        Assert.Equal(["ThirdUI", "SampleUI", "SecondUI"], closed);
        Assert.Equal(0, module._GetUINode("UIWindow")!.ChildCount);
    }

    [Fact]
    public void AClosingWindowTakesNoMoreTaps()
    {
        // The layout group divides the height between the two buttons, so that 480 and 1440 lie in
        // different halves. The second button has a canvas of its own, which must be blocked as
        // well when the window closes.
        TestBundle.WriteTemplate("ui/tests/giftui", """
            <Object Name="Window" Rect="stretch" Layer="UI">
              <VerticalLayoutGroup/>
              <Object Name="Take" Outlet="take" Rect="stretch"> <Image/> <Button/> </Object>
              <Object Name="InFront" Outlet="front" Rect="stretch">
                <Canvas OverridesSorting="true" SortingLayer="UIWindow" SortingOrder="12"/> <Image/> <Button/>
              </Object>
            </Object>
            """);
        var window = module.Show<GiftUI>()!;
        game.RunFrames(10);
        // A finger and the mouse press two buttons at once.
        game.RunFrames(
            1,
            new InputEvent(InputKind.PointerDown, new Vector2(540, 480), FingerId: 1),
            new InputEvent(InputKind.PointerDown, new Vector2(540, 1440)));
        // Both releases arrive in the same frame. The first click closes the window, so the second
        // must already be refused.
        game.RunFrames(1, new InputEvent(InputKind.PointerUp, FingerId: 1), new InputEvent(InputKind.PointerUp));
        Tap(480);
        Tap(1440);
        // The keyboard must not press a button of the closing window either.
        game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Return"));
        // Proves that the fade was still running, so that the taps met a window that was there and
        // not an empty screen.
        Assert.True(window.isInstance);
        Assert.Equal(1, window.GivenCount);

        void Tap(float y)
        {
            game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(540, y)));
            game.RunFrames(1, new InputEvent(InputKind.PointerUp));
        }
    }

    [Fact]
    public void AWindowFailingToCloseDoesNotKeepOthersOpen()
    {
        module.Show<SecondUI>();
        // Opened last and therefore closed first, so its exception comes before SecondUI has had
        // its turn.
        module.Show<FailingCloseUI>();
        game.RunFrames(10);
        module.CloseAllNow();
        game.RunFrames();
        Assert.Equal(0, module._GetUINode("UIWindow")!.ChildCount);
        // Both overridden closing methods of this window throw the same exception, but one error
        // is expected.
        Assert.Single(game.Errors);
    }

    /// <summary>Tests that a window that fails while it opens is closed; otherwise it could cover the screen without a button that works.</summary>
    [Theory]
    [InlineData("Awake", false)]
    [InlineData("Refresh", false)]
    [InlineData("CloseAnimCustomize", true)]
    [InlineData("Dispose", true)]
    public void AWindowThatThrowsIsStillRemoved(string mistake, bool opens)
    {
        SampleUI.WriteTemplate(nameof(ThrowingUI));
        var window = module.Show<ThrowingUI>(mistake)!;
        game.RunFrames(10);
        // A failure in Awake or Refresh leaves neither an instance nor an entry in the module. The
        // two closing steps fail later, so the window opens normally first.
        Assert.Equal((opens, opens), (window.isInstance, module.GetUI<ThrowingUI>() == window));
        // For the windows that failed to open, this call finds nothing to close and must cause no
        // second error.
        module.Close<ThrowingUI>();
        game.RunFrames(10);
        Assert.Equal(0, module._GetUINode("UIWindow")!.ChildCount);
        Assert.Contains(mistake, Assert.Single(game.Errors));
        Assert.NotSame(window, module.Show<ThrowingUI>());
    }

    /// <summary>
    /// Runs both ways of closing while the window is still loading. The exception must not let the
    /// loading go on to show the window.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWindowThatFailsToCloseWhileItLoadsNeverAppears(bool atOnce)
    {
        var window = module.Show<FailingCloseUI>()!;
        if (atOnce)
            module.CloseAllNow();
        else
            module.CloseAll();
        game.RunFrames(10);
        Assert.False(window.isInstance);
        Assert.Equal(0, module._GetUINode("UIWindow")!.ChildCount);
        Assert.Contains("Not now.", Assert.Single(game.Errors));
    }

    [Fact]
    public void OnlyWindowClassesOpenByName()
    {
        // UIModule exists but is no window, and "Nothing" doesn't exist. Each gives null and one
        // error instead of an exception.
        Assert.Null(module.Open("Ferrox", nameof(UIModule)));
        Assert.Null(module.Open("Ferrox", "Nothing"));
        Assert.Equal(2, game.Errors.Count);
        Assert.Empty(module.UIList);
    }

    /// <summary>Tests that the cover, which blocks taps while a window loads, goes if the window can't be shown.</summary>
    [Fact]
    public void TheLoadingCoverDisappearsIfAWindowFailsToOpen()
    {
        // The two windows fail at different stages: one has no template to load, and the other has
        // a template but asks for an outlet that isn't in it.
        foreach (var open in (Func<BaseUI?>[])[() => module.Show<WithoutTemplateUI>(), () => module.Show<MissingOutletUI>()])
        {
            open();
            // The cover must appear directly with the call, before any frame has run.
            Assert.True(module.Loading!.ActiveInHierarchy);
            game.RunFrames(10);
            Assert.False(module.Loading.ActiveInHierarchy);
        }

        Assert.Contains(game.Errors, line => line.Contains("未找到GameObject对象,请在UIOutlet中设置:nowhere"));
    }

    [Fact]
    public void AWindowThatCannotBeLoadedMayBeTriedAgain()
    {
        var failed = module.Show<WithoutTemplateUI>()!;
        var wait = failed.Await();
        game.RunFrames(20);
        // Waiting must also end for a window that failed, or the caller would wait forever.
        Assert.True(wait.IsCompletedSuccessfully);
        // The failed window must be forgotten, because Show would otherwise return it again
        // instead of starting a new attempt.
        Assert.Null(module.GetUI<WithoutTemplateUI>());

        SampleUI.WriteTemplate(nameof(WithoutTemplateUI));
        var second = module.Show<WithoutTemplateUI>()!;
        game.RunFrames(20);
        Assert.True(second.isInstance);
    }

    [Fact]
    public void WindowsAlsoLoadWithThePackageLoader()
    {
        // These settings choose the other loader and must be in place before LoadUI is called.
        AppSetting.UseNewRes = true;
        AppSetting.MineGameName = BundleManifest.BundleName;
        FerroxEntry.GetModule<YOResourcesModule>().Init([PackagePlayMode.Simulated, TeamType.Team3]);
        SceneObject? loaded = null;
        module.LoadUI("UIRoot", "UIWindow", copy => loaded = copy);
        game.RunFrames(10);
        // The copy is delivered inactive, already placed under the layer that was named.
        Assert.Equal((false, "UIWindow"), (loaded!.ActiveSelf, loaded.Transform.Parent!.Name));
    }

    [Fact]
    public void AnUnknownLayerIsReportedOnce()
    {
        // A layer with an unknown name falls back to the canvas itself. The second request gets
        // the same answer but adds no error.
        Assert.Same(module.canvas!.Transform, module._GetUINode("UINowhere"));
        Assert.Same(module.canvas.Transform, module._GetUINode("UINowhere"));
        Assert.Single(game.Errors, line => line.EndsWith("未找到UI节点:UINowhere", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(EUIAnim.FadeIn, EUIAnim.FadeOut, 31, 22)]
    [InlineData(EUIAnim.ScaleIn, EUIAnim.ScaleOut, 31, 13)]
    public void AnimationsRunWhileTheGameIsPaused(EUIAnim open, EUIAnim close, int openFrames, int closeFrames)
    {
        // A time scale of 0 stops scaled time, so the animations have to run on real time.
        Time.Scale = 0;
        var window = module.Show<SampleUI>()!.SetAnimations(open, close);
        // The frames of the animation are counted from the moment the window has its object, not
        // from the call of Show.
        while (!window.isInstance)
            game.RunFrames();
        // The expected length has a little room on both sides. With 31 frames, OpenUI must be
        // missing after 29 and present after 32; when closing in 22, Dispose must be missing after
        // 20 and CloseUI present after 24.
        game.RunFrames(openFrames - 2);
        Assert.DoesNotContain("OpenUI", window.Calls);
        game.RunFrames(3);
        Assert.Contains("OpenUI", window.Calls);
        Assert.Equal((Vector3.One, 1), (window.transform.LocalScale, window.gameObject.GetComponent<Image>()!.Color.A));

        module.Close<SampleUI>();
        game.RunFrames(closeFrames - 2);
        Assert.DoesNotContain("Dispose", window.Calls);
        game.RunFrames(4);
        Assert.Contains("CloseUI", window.Calls);
    }

    private sealed class SecondUI : SampleUI;

    private sealed class ThirdUI : SampleUI;

    private sealed class GiftUI : BaseUI
    {
        /// <summary>
        /// The fade keeps the window on the screen for some frames after CloseSelf, which is the
        /// time in which further taps could reach it.
        /// </summary>
        public GiftUI() => CloseAnim = EUIAnim.FadeOut;

        public int GivenCount { get; private set; }

        protected override void InitializeComponent()
        {
            foreach (var button in (string[])["take", "front"])
                Get<Button>(button).AddClick(Give);
        }

        /// <summary>
        /// Counts before closing, so that each click that gets through is seen, even if the window
        /// is already closing.
        /// </summary>
        private void Give()
        {
            GivenCount++;
            CloseSelf();
        }
    }

    /// <summary>
    /// Fails in the one step whose method name was passed to Show, so a single class serves all
    /// cases of the theory.
    /// </summary>
    private sealed class ThrowingUI : BaseUI
    {
        /// <summary>
        /// Without this setting, closing would not run CloseAnimCustomize, and that case could not
        /// fail.
        /// </summary>
        public ThrowingUI() => CloseAnim = EUIAnim.Customize;

        public override void Refresh() => ThrowIfChosenStep();

        /// <summary>
        /// Throws before the base method, so the module must remove the window even though the base
        /// clean-up didn't run.
        /// </summary>
        public override void Dispose()
        {
            ThrowIfChosenStep();
            base.Dispose();
        }

        protected override void Awake() => ThrowIfChosenStep();

        /// <summary>
        /// As an iterator, it throws when the routine takes its first step and not when the method
        /// is called.
        /// </summary>
        protected override IEnumerator CloseAnimCustomize()
        {
            ThrowIfChosenStep();
            yield break;
        }

        /// <summary>
        /// The compiler fills in the name of the calling method, which must therefore match the
        /// text in the test data.
        /// </summary>
        private void ThrowIfChosenStep([CallerMemberName] string step = "")
        {
            if (GetArg<string>() == step)
                throw new InvalidOperationException(step);
        }
    }

    private sealed class FailingCloseUI : SampleUI
    {
        public override void Dispose() => throw new InvalidOperationException("Not now.");

        protected override void CloseBefore() => throw new InvalidOperationException("Not now.");
    }

    private sealed class WithoutTemplateUI : BaseUI
    {
        /// <summary>
        /// Asks for the loading cover, which must then disappear although no template is found.
        /// </summary>
        public WithoutTemplateUI() => EnableLoading = true;
    }

    private sealed class MissingOutletUI : BaseUI
    {
        public MissingOutletUI() => EnableLoading = true;

        /// <summary>
        /// The outlet is missing from the template, so the window fails after its object has been
        /// loaded.
        /// </summary>
        protected override void InitializeComponent() => Get("nowhere").SetActive(false);
    }
}
