using Pavik.Desktop;
using Pavik.Game;

namespace Pavik.Gallery;

/// <summary>Runs the game in a window that nobody sees, and takes pictures of it.</summary>
internal sealed class Studio : IDisposable
{
    private const int MaxWaitFrames = 1800;
    private const int NoSaveLoadType = 4;
    private const float Scale = 0.5f;

    private static readonly LetterboxArea PictureArea = new((int)(FrameData.Width * Scale), (int)(FrameData.Height * Scale));

    private readonly HashSet<string> loggedErrors = [];
    private readonly Runtime runtime;
    private readonly GameWindow window;
    private readonly FrameRenderer frameRenderer;
    private readonly ScreenshotRenderer screenshotRenderer;
    private ScreenshotRenderer? largeScreenshotRenderer;
    private FrameData frame = null!;

    public Studio(string dataFolder)
    {
        // On Linux, this lets the window exist without a screen.
        if (OperatingSystem.IsLinux())
            SDL.SDL3.SDL_SetHint(SDL.SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        window = new GameWindow((PictureArea.TargetWidth, PictureArea.TargetHeight));
        frameRenderer = new FrameRenderer(window.OpenGL, window.PictureAreaInPixels);
        screenshotRenderer = new ScreenshotRenderer(window.OpenGL, frameRenderer, PictureArea);
        var content = Path.Combine(AppContext.BaseDirectory, "content");
        runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1, ContentFolder = content, DataFolder = dataFolder });
        Log.Written += OnLogMessage;
        Proj_pavik.PavikMainControl.NewPlayersBeginAtHome = Proj_pavik.PavikMainControl.BeginsWithoutGuides = true;
        GameStart.Begin();
        var isHome = RunUntil(static () => HomeArrival.IsHomeReady);
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        ConsoleExhibit.HideConsole();
        RunFrames();
        if (!isHome)
            throw new StartupException("The game did not reach its home screen; './play' may show why.");
    }

    public bool HasFoundErrors { get; private set; }

    /// <summary>The orders that the frame that ran last gives to the sound device.</summary>
    public List<SoundCommand> SoundCommands => frame.SoundCommands;

    /// <summary>Takes the exhibit's pictures. Everything that goes wrong meanwhile is reported under the exhibit's name.</summary>
    public List<Picture> TakePicturesOf(Exhibit exhibit)
    {
        var taken = new List<Picture>();
        loggedErrors.Clear();
        SamplePlayer.Beginner.LoadAndDisableSaving();
        try
        {
            foreach (var picture in exhibit.TakePictures(this))
            {
                taken.Add(picture);
                foreach (var fault in picture.Errors)
                    ReportError($"{picture.Name}, {picture.Detail}", fault);
                Worker.ReportExhibit(exhibit);
            }
        }
        catch (Exception failure)
        {
            loggedErrors.Add($"{failure.Message} {failure.StackTrace?.Split('\n')[0].Trim()}");
        }

        foreach (var fault in DrainLoggedErrors())
            ReportError(exhibit.Name, fault);
        return taken;
    }

    /// <summary>The faults that were logged since the last call.</summary>
    public string[] DrainLoggedErrors()
    {
        lock (loggedErrors)
        {
            string[] taken = [.. loggedErrors];
            loggedErrors.Clear();
            return taken;
        }
    }

    public void ReportError(string name, string fault)
    {
        HasFoundErrors = true;
        Console.WriteLine($"{name}: {fault.ReplaceLineEndings(" | ")}");
    }

    public FrameData RunFrames(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            RunFrame([]);
        return frame;
    }

    /// <summary>Runs one frame with that input.</summary>
    public void RunFrame(InputEvent[] input)
    {
        frame = runtime.RunFrame(input);
        frameRenderer.UploadTextures(frame);
    }

    /// <summary>Runs frames until the condition holds. Returns false after this number of frames, by default half a minute of the game's time.</summary>
    public bool RunUntil(Func<bool> condition, int frames = MaxWaitFrames)
    {
        for (var i = 0; i < frames && !condition(); i++)
            RunFrames();
        return condition();
    }

    /// <summary>Goes home from wherever the game is, as after a battle; nothing is saved.</summary>
    public void ComeHome()
    {
        Proj_pavik.LoadingControl.Instance.StartNormalLoading(NoSaveLoadType);
        Proj_pavik.HomeControl.I.ClearHome();
        RunUntil(static () => HomeArrival.IsHomeReady);
    }

    /// <summary>Refreshes the home screen, which doesn't refresh itself behind a window: in the game, language and player never change there.</summary>
    public void RefreshHomeScreen()
    {
        if (Proj_pavik.SpecialUIManager.Instance.SelectMissionView is not { } home)
            return;
        foreach (var words in home.SceneObject.GetComponentsInChildren<IUILang>(includeInactive: true))
            words.Refresh();
        home.SwitchToNew();
    }

    /// <summary>Taps the object as a finger does.</summary>
    public void Tap(SceneObject target)
    {
        var place = TapHitTest.FindTapPosition(target) ?? throw new FerroxException($"No finger reaches '{target.Name}'.");
        RunFrame([new InputEvent(InputKind.PointerDown, new Vector2(place.X, FrameData.Height - place.Y), 1)]);
        RunFrame([new InputEvent(InputKind.PointerUp, FingerId: 1)]);
    }

    /// <summary>A picture of the frame that ran last.</summary>
    public Texture TakePicture() => screenshotRenderer.Take(frame);

    /// <summary>A picture of a part of that frame. The part is given in the screen's units, from the lower left.</summary>
    public Texture TakePicture(Rect part)
    {
        var whole = TakePicture();
        var low = Vector2.Max(Vector2.Round(part.Min * Scale), Vector2.Zero);
        var high = Vector2.Min(Vector2.Round(part.Max * Scale), new Vector2(whole.Width, whole.Height));
        return new Sprite(whole.Name, whole, new Rect(low.X, whole.Height - high.Y, high.X - low.X, high.Y - low.Y)).CopyToTexture();
    }

    /// <summary>A picture of the upper part of the screen, with a pixel for each of its units.</summary>
    public Texture TakeLargePicture(float height)
    {
        largeScreenshotRenderer ??= new ScreenshotRenderer(window.OpenGL, frameRenderer, new LetterboxArea(FrameData.Width, FrameData.Height));
        var whole = largeScreenshotRenderer.Take(frame);
        return new Sprite(whole.Name, whole, new Rect(0, 0, whole.Width, Math.Min((int)height, whole.Height))).CopyToTexture();
    }

    public void Dispose()
    {
        Log.Written -= OnLogMessage;
        runtime.Dispose();
        window.Dispose();
    }

    private void OnLogMessage(string text, string stack, LogLevel level)
    {
        if (level is not (LogLevel.Error or LogLevel.Exception or LogLevel.Assert) && !WindowValidator.IsSeriousWarning(text))
            return;
        lock (loggedErrors)
            loggedErrors.Add(level == LogLevel.Exception ? $"{text} {stack.Split('\n')[0].Trim()}" : text);
    }
}
