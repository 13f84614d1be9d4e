using System.Globalization;
using System.Security.Cryptography;

namespace Pavik.Engine;

/// <summary>One running game: it owns all state of the engine and turns input into frames of plain data.</summary>
public sealed class Runtime : IDisposable
{
    private static Runtime? current;

    private readonly FrameData frameData = new();
    private readonly SynchronizationContext? previousSynchronizationContext;

    /// <summary>Starts a run of the engine. There can only be one run at a time, so this ends the previous one if it still goes on.</summary>
    public Runtime(RuntimeOptions? options = null)
    {
        current?.Dispose();
        previousSynchronizationContext = SynchronizationContext.Current;
        Options = options ?? new RuntimeOptions();
        Assets = new AssetStore(Options.IsHeadless);
        current = this;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CreateCulture();
        Clock = new Clock(Options.FixedFrameRate);
        SeedSource = new SeededRandom(Options.Seed ?? BitConverter.ToUInt64(RandomNumberGenerator.GetBytes(8)));
        Random = new SeededRandom(SeedSource.NextBits());
        SynchronizationContext.SetSynchronizationContext(MainThread);
        SavedFiles = new SavedFiles(Options.DataFolder);
        Scenes = new SceneList();
    }

    public static Runtime Current => current ?? throw new InvalidOperationException("No game is running; make a Runtime first.");

    public static bool HasCurrent => current is not null;

    /// <summary>False once this run is over; any thread may read this.</summary>
    public bool IsCurrent => current == this;

    public RuntimeOptions Options { get; }

    public SceneList Scenes { get; }

    public MainThread MainThread { get; } = new();

    public BackgroundWork BackgroundWork { get; } = new();

    public DeviceInfo Device { get; } = new();

    public SavedFiles SavedFiles { get; }

    /// <summary>
    /// Whether the player only waits for something to load, as at the start. The program that shows the frames may then run them faster.
    /// The game switches this off and on.
    /// </summary>
    public bool IsLoading { get; set; } = true;

    /// <summary>True from the moment the program was asked to end.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>Why the program has to end, as told to <see cref="Fail"/>; null otherwise.</summary>
    public string? FailureReason { get; private set; }

    internal AssetStore Assets { get; }

    internal bool IsSeeded => Options.Seed is not null;

    internal SeededRandom SeedSource { get; }

    internal SeededRandom Random { get; set; }

    internal Clock Clock { get; }

    internal ComponentCallLists CallLists { get; } = new();

    internal ObjectDestruction ObjectDestruction { get; } = new();

    internal RoutineRunner RoutineRunner { get; } = new();

    internal ScreenSettings ScreenSettings { get; } = new();

    internal InputState InputState { get; } = new();

    internal PointerSystem PointerSystem { get; } = new();

    internal GuiSystem GuiSystem { get; } = new();

    internal TransformTable Transforms { get; } = new();

    internal ContactSystem ContactSystem { get; } = new();

    internal MotionSystem MotionSystem { get; } = new();

    internal LayoutQueue LayoutQueue { get; } = new();

    internal CanvasSystem CanvasSystem { get; } = new();

    internal TextSystem TextSystem { get; } = new();

    internal GpuTextureTracker GpuTextureTracker { get; } = new();

    internal DrawingSystem DrawingSystem { get; } = new();

    internal SoundSystem SoundSystem { get; } = new();

    internal PreferenceStore Preferences { get; } = new();

    /// <summary>Runs one frame; the data belongs to the engine and is written anew by the next call.</summary>
    public FrameData RunFrame(ReadOnlySpan<InputEvent> input)
    {
        BackgroundWork.DeliverResults(MainThread, waitForAll: Clock.HasFixedFrameRate);
        Clock.BeginFrame();
        SoundSystem.BeginFrame(Clock.UnscaledDelta);
        InputState.BeginFrame(GuiSystem.FilterInput(input));
        MainThread.RunQueued();
        PointerSystem.RunFrame();
        while (Clock.TryConsumeFixedStep())
            CallLists.RunFixedStep();
        if (Clock.Scale > 0)
            ContactSystem.RunFrame();

        CallLists.RunFrame();
        RoutineRunner.RunFrame();
        MotionSystem.RunFrame();
        CallLists.RunLateFrame();
        GuiSystem.RunFrame();
        RoutineRunner.RunEndOfFrame();
        CallLists.StartNewComponents();
        ObjectDestruction.EndFrame();

        frameData.Clear();
        LayoutQueue.RunFrame();
        TextSystem.RunFrame();
        DrawingSystem.DrawFrame(frameData);
        TextSystem.EndFrame();
        GpuTextureTracker.EndFrame(frameData);
        SoundSystem.RunFrame(frameData);
        return frameData;
    }

    /// <summary>Asks the program to end after this frame.</summary>
    public void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        CallLists.Notify(ComponentCalls.Quitting, static component => component.OnQuitting());
    }

    /// <summary>Asks the program to end because it cannot go on.</summary>
    /// <param name="reason">A sentence for the player that says what to do about it.</param>
    public void Fail(string reason)
    {
        FailureReason ??= reason;
        Quit();
    }

    public void Dispose()
    {
        if (current != this)
            return;
        Preferences.Save();
        Scenes.DestroyAllObjects();
        BackgroundWork.ShutDown(waitForAll: Clock.HasFixedFrameRate);
        SynchronizationContext.SetSynchronizationContext(previousSynchronizationContext);
        current = null;
    }

    // The time formats are set here, because systems put different kinds of blanks before AM and PM, and some fonts lack these characters.
    private static CultureInfo CreateCulture()
    {
        var culture = new CultureInfo("en-US", useUserOverride: false);
        culture.DateTimeFormat.LongTimePattern = "h:mm:ss tt";
        culture.DateTimeFormat.ShortTimePattern = "h:mm tt";
        // On machines where .NET's globalization is turned off, dates would otherwise be written in another way.
        culture.DateTimeFormat.LongDatePattern = "dddd, MMMM d, yyyy";
        culture.DateTimeFormat.ShortDatePattern = "M/d/yyyy";
        return culture;
    }
}
