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
    private readonly List<InputEvent> input = [];
    private readonly FramePacer pacer;
    private readonly ManualResetEventSlim hasEnded = new();
    private readonly DataFolder data;
    private readonly Runtime runtime;
    private readonly GameWindow window;
    private readonly FramePainter painter;
    private readonly InputReader reader;
    private readonly InputPlayback? playback;
    private readonly SoundDevice? sound;
    private readonly PosixSignalRegistration[] signals;
    private PictureTaker? pictures;
    private PictureTaker? captures;
    private ServiceKeeper? service;

    public GameSession(ProgramOptions options)
    {
        SystemLibraries.Check();
        DriverMemory.GiveBackFreed();
        data = DataFolder.Open(options.DataFolder);
        if (data.IsSpare)
            options = options with { Server = IpConfig.None };
        this.options = options;
        pacer = new FramePacer(options.IsStepped);

        // Plays a hidden scene in the background while the window opens, so that the engine's code is compiled before the first frame.
        var rehearsal = Task.Run(Rehearsal.Run);
        var settings = new RuntimeOptions
        {
            StepsPerSecond = options.StepsPerSecond,
            Seed = options.Seed,
            ContentFolder = ProgramFolders.FindContent(),
            DataFolder = data.Location,
            IsDataTemporary = data.IsSpare,
        };
        if (options.InputFile is not null || options.IsStepped)
            playback = InputPlayback.Open(options.InputFile);
        else
            settings = settings with { Clipboard = new SystemClipboard(), LinkOpener = static address => SDL.SDL3.SDL_OpenURL(address) };
        if (!options.IsStepped)
            sound = new SoundDevice();

        window = new GameWindow(options.Size) { WaitsForDisplay = !options.IsStepped };
        rehearsal.Wait();
        runtime = new Runtime(settings);
        DeviceReport.Begin(runtime.Device, window);
        ChooseServer(options);
        DesktopBridge.IsForDevelopers = options.IsForDevelopers;
        CLog.SetIsShowLog(options.IsForDevelopers);
        TestBattle.Choose(options.Team, options.Weapons);
        if (options.IsHorde)
            TestBattle.ChooseHorde();
        // Begins to load the first scene now, so that it loads while the painter is made.
        GameStart.Begin();
        painter = new FramePainter(window.Graphics, window.Pixels);
        if (PackedAssets.Load<Texture>("Textures/Icon") is { } icon)
            window.Icon = icon;
        reader = new InputReader(window);
        signals = Array.ConvertAll([PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP], signal => PosixSignalRegistration.Create(signal, EndOrderly));
    }

    public void Run()
    {
        // A full garbage collection in the middle of a battle would make the picture stutter.
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        for (var number = 1; number <= options.Frames && !runtime.IsQuitting; number++)
        {
            ReadInput(number);
            var frame = runtime.RunFrame(CollectionsMarshal.AsSpan(input));
            pacer.Follow(runtime.IsLoading && !ConfirmTips.IsAsking, window.IsMinimized);
            Show(frame);
            // The server is started only now, so that the first picture is shown sooner.
            if (number == 1 && IpConfig.UsesOwnMachine)
                KeepService();
            TakePictures(frame, number);
            Capture(frame);
            sound?.Take(frame.Sounds, isSilent: window.IsMinimized);
            if (!options.IsStepped)
                pacer.AwaitFrame();
        }

        runtime.Quit();
        if (runtime.Failure is { } reason)
            throw new StartFailure(reason);
    }

    public void Dispose()
    {
        service?.Dispose();
        foreach (var signal in signals)
            signal.Dispose();
        window.Dispose();
        runtime.Dispose();
        data.Dispose();
        hasEnded.Set();
    }

    private static void ChooseServer(ProgramOptions options)
    {
        try
        {
            if (options.Server is { } named)
                IpConfig.Choose(named);
            else
                IpConfig.ChooseUsual(options.ServerOrDefault);
        }
        catch (ArgumentException failure)
        {
            throw new StartFailure(failure.Message);
        }

        if (IpConfig.UsesOwnMachine)
            (IpConfig.Local.Login!.Port, IpConfig.Local.Gateway!.Port) = ServicePorts.Choose(IpConfig.Local.Login.Port, IpConfig.Local.Gateway.Port);
    }

    private void KeepService()
    {
        service = new ServiceKeeper(IpConfig.Local.Login!.Port, IpConfig.Local.Gateway!.Port);
        IpConfig.Starting = service.Started;
    }

    /// <summary>Lets the game save before it ends, also when the terminal or the system ends the program.</summary>
    private void EndOrderly(PosixSignalContext signal)
    {
        signal.Cancel = true;
        runtime.MainThread.Post(runtime.Quit);
        // When its terminal is closed, Windows ends the program as soon as this method returns, so the method first waits for the game to end.
        if (OperatingSystem.IsWindows())
            hasEnded.Wait(TimeSpan.FromSeconds(5));
    }

    private void ReadInput(int number)
    {
        input.Clear();
        reader.Add(input);
        if (playback is null)
            return;
        // Real input, such as a mouse over the window, would make each run different; only closing the window counts.
        input.RemoveAll(static one => one.Kind != InputKind.Quit);
        playback.Add(number, input);
    }

    private void Show(FrameData frame)
    {
        painter.TakeTextures(frame);
        if (window.IsMinimized || !pacer.IsPictureDue)
            return;
        painter.Draw(frame, window.Pixels);
        window.Show();
        pacer.NotePicture();
    }

    private void TakePictures(FrameData frame, int number)
    {
        foreach (var shot in options.Shots)
        {
            if (shot.Frame != number)
                continue;
            pictures ??= new PictureTaker(window.Graphics, painter, options.Size is var (width, height) ? new PictureArea(width, height) : window.Pixels);
            pictures.Save(frame, shot.File);
        }
    }

    /// <summary>Takes a screenshot if the game has asked for one. It always has the size of the game's own picture, 1080 x 1920, whatever the size of the window is.</summary>
    private void Capture(FrameData frame)
    {
        if (frame.Capture is not { } wanted)
            return;
        captures ??= new PictureTaker(window.Graphics, painter, new PictureArea(FrameData.Width, FrameData.Height));
        var picture = captures.Take(frame);
        runtime.MainThread.Post(() => wanted.Finish(picture));
    }
}
