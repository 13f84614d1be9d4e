using System.Runtime;
using System.Runtime.InteropServices;
using Ferrox;
using Pavik.Game;
using Proj_pavik;
using VexaSDK;

namespace Pavik.Desktop;

/// <summary>One run of the game in its window, from the first frame to the last.</summary>
internal sealed class GameSession : IDisposable
{
    private readonly ProgramOptions options;
    private readonly List<InputEvent> inputEvents = [];
    private readonly FramePacer pacer;
    private readonly ManualResetEventSlim endedEvent = new();
    private readonly DataFolder dataFolder;
    private readonly Runtime runtime;
    private readonly GameWindow window;
    private readonly FrameRenderer renderer;
    private readonly InputReader inputReader;
    private readonly InputPlayback? inputPlayback;
    private readonly SoundDevice? soundDevice;
    private readonly PosixSignalRegistration[] signalRegistrations;
    private ScreenshotRenderer? screenshotRenderer;
    private ScreenshotRenderer? requestedScreenshotRenderer;
    private ServiceWatchdog? serviceWatchdog;

    public GameSession(ProgramOptions options)
    {
        SystemLibraries.Check();
        AllocatorSettings.Apply();
        dataFolder = DataFolder.Open(options.DataFolder);
        if (dataFolder.IsTemporary)
            options = options with { ServerName = IpConfig.None };
        this.options = options;
        pacer = new FramePacer(options.HasFixedFrameRate);

        // Plays a hidden scene in the background while the window opens, so that the engine's code is compiled before the first frame.
        var warmUp = Task.Run(EngineWarmUp.Run);
        var settings = new RuntimeOptions
        {
            FixedFrameRate = options.FixedFrameRate,
            Seed = options.Seed,
            ContentFolder = ProgramFolders.FindContentFolder(),
            DataFolder = dataFolder.Location,
            IsDataTemporary = dataFolder.IsTemporary,
        };
        if (options.InputPlaybackFile is not null || options.HasFixedFrameRate)
            inputPlayback = InputPlayback.Open(options.InputPlaybackFile);
        else
            settings = settings with { Clipboard = new SystemClipboard(), LinkOpener = static address => SDL.SDL3.SDL_OpenURL(address) };
        if (!options.HasFixedFrameRate)
            soundDevice = new SoundDevice();

        window = new GameWindow(options.WindowSize) { UsesVerticalSync = !options.HasFixedFrameRate };
        warmUp.Wait();
        runtime = new Runtime(settings);
        DeviceInfoReader.InitializeDeviceInfo(runtime.Device, window);
        ChooseServer(options);
        DesktopBridge.IsDeveloperMode = options.IsDeveloperMode;
        CLog.SetIsShowLog(options.IsDeveloperMode);
        TestBattle.ChooseEnemyTeam(options.EnemyTeamId, options.WeaponIds);
        if (options.StartsHordeBattle)
            TestBattle.ChooseHorde();
        // Begins to load the first scene now, so that it loads while the painter is made.
        GameStart.Begin();
        renderer = new FrameRenderer(window.OpenGL, window.PictureAreaInPixels);
        if (PackedAssets.Load<Texture>("Textures/Icon") is { } icon)
            window.Icon = icon;
        inputReader = new InputReader(window);
        PosixSignal[] endSignals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        signalRegistrations = Array.ConvertAll(endSignals, signal => PosixSignalRegistration.Create(signal, ShutDownGracefully));
    }

    public void Run()
    {
        // A full garbage collection in the middle of a battle would make the picture stutter.
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        for (var number = 1; number <= options.MaxFrameCount && !runtime.IsQuitting; number++)
        {
            ReadInput(number);
            var frame = runtime.RunFrame(CollectionsMarshal.AsSpan(inputEvents));
            pacer.UpdateState(runtime.IsLoading && !ConfirmTips.IsOpen, window.IsMinimized);
            ShowFrame(frame);
            // The server is started only now, so that the first picture is shown sooner.
            if (number == 1 && IpConfig.UsesLocalServer)
                StartServiceWatchdog();
            SaveScreenshots(frame, number);
            TakeRequestedScreenshot(frame);
            soundDevice?.Update(frame.SoundCommands, isSilent: window.IsMinimized);
            if (!options.HasFixedFrameRate)
                pacer.WaitForNextFrame();
        }

        runtime.Quit();
        if (runtime.FailureReason is { } reason)
            throw new StartupException(reason);
    }

    public void Dispose()
    {
        serviceWatchdog?.Dispose();
        foreach (var signal in signalRegistrations)
            signal.Dispose();
        window.Dispose();
        runtime.Dispose();
        dataFolder.Dispose();
        endedEvent.Set();
    }

    private static void ChooseServer(ProgramOptions options)
    {
        try
        {
            if (options.ServerName is { } named)
                IpConfig.ChooseServer(named);
            else
                IpConfig.ChooseDefaultServer(options.ServerNameOrDefault);
        }
        catch (ArgumentException failure)
        {
            throw new StartupException(failure.Message);
        }

        if (IpConfig.UsesLocalServer)
            (IpConfig.Local.Login!.Port, IpConfig.Local.Gateway!.Port) = ServicePorts.Choose(IpConfig.Local.Login.Port, IpConfig.Local.Gateway.Port);
    }

    private void StartServiceWatchdog()
    {
        serviceWatchdog = new ServiceWatchdog(IpConfig.Local.Login!.Port, IpConfig.Local.Gateway!.Port);
        IpConfig.ServerStartTask = serviceWatchdog.StartupTask;
    }

    /// <summary>Lets the game save before it ends, also when the terminal or the system ends the program.</summary>
    private void ShutDownGracefully(PosixSignalContext signal)
    {
        signal.Cancel = true;
        runtime.MainThread.Post(runtime.Quit);
        // When its terminal is closed, Windows ends the program as soon as this method returns, so the method first waits for the game to end.
        if (OperatingSystem.IsWindows())
            endedEvent.Wait(TimeSpan.FromSeconds(5));
    }

    private void ReadInput(int number)
    {
        inputEvents.Clear();
        inputReader.AddNewEvents(inputEvents);
        if (inputPlayback is null)
            return;
        // Real input, such as a mouse over the window, would make each run different; only closing the window counts.
        inputEvents.RemoveAll(static one => one.Kind != InputKind.Quit);
        inputPlayback.AddDueEvents(number, inputEvents);
    }

    private void ShowFrame(FrameData frame)
    {
        renderer.UploadTextures(frame);
        if (window.IsMinimized || !pacer.IsDrawDue)
            return;
        renderer.Draw(frame, window.PictureAreaInPixels);
        window.SwapBuffers();
        pacer.ScheduleNextDraw();
    }

    private void SaveScreenshots(FrameData frame, int number)
    {
        foreach (var shot in options.ScreenshotRequests)
        {
            if (shot.FrameNumber != number)
                continue;
            screenshotRenderer ??= new ScreenshotRenderer(
                window.OpenGL, renderer, options.WindowSize is var (width, height) ? new LetterboxArea(width, height) : window.PictureAreaInPixels);
            screenshotRenderer.Save(frame, shot.File);
        }
    }

    /// <summary>Takes a screenshot if the game has asked for one. It always has the size of the game's own picture, not that of the window.</summary>
    private void TakeRequestedScreenshot(FrameData frame)
    {
        if (frame.CaptureOperation is not { } wanted)
            return;
        requestedScreenshotRenderer ??= new ScreenshotRenderer(window.OpenGL, renderer, new LetterboxArea(FrameData.Width, FrameData.Height));
        var picture = requestedScreenshotRenderer.Take(frame);
        runtime.MainThread.Post(() => wanted.Finish(picture));
    }
}
