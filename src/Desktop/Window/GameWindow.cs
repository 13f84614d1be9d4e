using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>The window with its OpenGL context.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private const string GameName = "Pavik";
    private const float DefaultHeightRatio = 0.9f;

    private readonly SDL_Window* window;

    /// <param name="size">If this is null, the window takes most of the screen's height.</param>
    public GameWindow((int Width, int Height)? size)
    {
        // For taskbars that do not show the window's title; otherwise they would show the name of the executable.
        SDL_SetAppMetadata(GameName, null, GameName);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        // Lets the computer lock its screen and sleep as usual, which SDL would prevent by default.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);

        // GLX, the older way to OpenGL on Linux, ends the whole program when a driver is missing.
        if (OperatingSystem.IsLinux())
            SDL_SetHint(SDL_HINT_VIDEO_FORCE_EGL, "1"u8);
        if (OperatingSystem.IsLinux() && !IsWaylandAvailable)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,kmsdrm"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new StartupException($"There is no screen to open the game's window on ({SDL_GetError()}). "
                + "Start it from a desktop session, or without a screen through 'xvfb-run'.");

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var (width, height) = size ?? GetDefaultSize();
        window = SDL_CreateWindow(GameName, width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window == null || SDL_GL_CreateContext(window) == null)
            throw new StartupException($"The game needs a graphics driver with OpenGL 3.3 ({SDL_GetError()}). "
                + "Install your graphics card's driver; on Debian and Ubuntu the package libgl1-mesa-dri serves every machine.");
        OpenGL = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
        SDL_StartTextInput(window);
    }

    public GL OpenGL { get; }

    /// <summary>Where the game's picture lies in the window, in the display's own pixels; for drawing.</summary>
    public LetterboxArea PictureAreaInPixels
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new LetterboxArea(width, height);
        }
    }

    /// <summary>Where the game's picture lies in the window, in the units of mouse positions.</summary>
    public LetterboxArea PictureAreaInPoints
    {
        get
        {
            int width, height;
            SDL_GetWindowSize(window, &width, &height);
            return new LetterboxArea(width, height);
        }
    }

    public bool IsMinimized => HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    /// <summary>The scale factor that the desktop has set for this display, such as 2 for displays with very small pixels.</summary>
    public float DisplayScale => SDL_GetWindowDisplayScale(window) is > 0 and var scale ? scale : 1;

    public WindowInfo Info
    {
        get
        {
            var display = SDL_GetDisplayForWindow(window);
            using var modes = SDL_GetFullscreenDisplayModes(display);
            var others = new DisplayMode[modes?.Count ?? 0];
            for (var i = 0; i < others.Length; i++)
                others[i] = ConvertDisplayMode(modes![i]);
            var current = SDL_GetCurrentDisplayMode(display);
            return new WindowInfo
            {
                HasFocus = HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS),
                IsFullScreen = HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN),
                DisplayMode = current == null ? default : ConvertDisplayMode(*current),
                OtherDisplayModes = others,
            };
        }
    }

    /// <summary>The icon that the taskbar shows beside the window's name.</summary>
    public Engine.Texture Icon
    {
        set
        {
            fixed (byte* pixels = GetStraightAlphaPixels(value))
            {
                var surface = SDL_CreateSurfaceFrom(value.Width, value.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, value.Width * 4);
                SDL_SetWindowIcon(window, surface);
                SDL_DestroySurface(surface);
            }
        }
    }

    /// <summary>Whether each picture waits for the display, which avoids torn pictures.</summary>
    public bool UsesVerticalSync
    {
        set => SDL_GL_SetSwapInterval(value ? 1 : 0);
    }

    /// <summary>Whether a Wayland desktop can be reached. If none of these variables is set, trying it would only write an error to the terminal.</summary>
    private static bool IsWaylandAvailable
        => Environment.GetEnvironmentVariable("WAYLAND_SOCKET") is not null
            || Path.IsPathRooted(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR"))
            || Path.IsPathRooted(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"));

    /// <summary>Shows an error message in a small window of the system's own, because the game has no window then.</summary>
    public static void ShowMessage(string text) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, GameName, text, null);

    public void SwapBuffers() => SDL_GL_SwapWindow(window);

    public void ToggleFullScreen()
        => SDL_SetWindowFullscreen(window, !HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));

    public void Dispose() => SDL_Quit();

    private bool HasFlag(SDL_WindowFlags flag) => (SDL_GetWindowFlags(window) & flag) != 0;

    private static DisplayMode ConvertDisplayMode(in SDL_DisplayMode mode) => new(mode.w, mode.h, (int)MathF.Round(mode.refresh_rate));

    // A window's icon needs straight alpha, but textures have premultiplied colours.
    private static byte[] GetStraightAlphaPixels(Engine.Texture picture)
    {
        var pixels = picture.Pixels.ToArray();
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var alpha = pixels[i + 3];
            if (alpha == 0)
                continue;
            foreach (ref var color in pixels.AsSpan(i, 3))
                color = (byte)Math.Min(255, color * 255 / alpha);
        }

        return pixels;
    }

    private static (int Width, int Height) GetDefaultSize()
    {
        SDL_Rect usable;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &usable))
            return (FrameData.Width / 2, FrameData.Height / 2);
        var height = (int)(usable.h * DefaultHeightRatio);
        return (height * FrameData.Width / FrameData.Height, height);
    }
}
