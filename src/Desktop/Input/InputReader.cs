using SDL;
using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>Turns what happens to the window into the engine's input events.</summary>
internal sealed unsafe class InputReader(GameWindow window)
{
    private const int MouseIndex = 0;

    // If more time than this passes between two frames, the machine has slept and may have locked its screen.
    private static readonly TimeSpan MachineSleepThreshold = TimeSpan.FromSeconds(10);

    // The fingers on the screen. As long as a finger touches, its number is its place in this list, counted from 1.
    private readonly List<SDL_FingerID> fingerIds = [];
    private readonly List<PointerTracker> pointerTrackers = [new PointerTracker()];

    // Where the picture was in the window at the time of the event that is being read; the window may have moved or changed its size since.
    private LetterboxArea pictureArea;
    private bool isWindowMinimized;
    private DateTime? lastReadTime;

    // Whether the window has the focus; stays true on desktops that do not report this.
    private bool hasFocus = true;

    /// <summary>The wall clock, because other clocks stand still while the machine sleeps.</summary>
    public Func<DateTime> Clock { private get; init; } = static () => DateTime.UtcNow;

    public void AddNewEvents(List<InputEvent> input)
    {
        var hasSlept = Clock() - lastReadTime > MachineSleepThreshold;
        if (hasSlept)
            input.Add(new InputEvent(InputKind.Focus, IsOn: false));
        pictureArea = window.PictureAreaInPoints;
        SDL_Event one;
        while (SDL_PollEvent(&one))
            if (ConvertEvent(one) is { } read)
                input.Add(read);
        // After a sleep, the game was only told above that the focus is lost. The window still has it, so no event will give it back.
        if (hasSlept && hasFocus)
            input.Add(new InputEvent(InputKind.Focus, IsOn: true));
        // Read after the loop: on Windows, the loop lasts as long as the player drags the window, which must not count as sleep.
        lastReadTime = Clock();
    }

    private InputEvent? ConvertEvent(in SDL_Event one)
    {
        switch (one.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                return ConvertMouseEvent(InputKind.PointerMove, one.motion.x, one.motion.y);
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when one.button.Button == SDLButton.SDL_BUTTON_LEFT:
                return ConvertMouseEvent(InputKind.PointerDown, one.button.x, one.button.y);
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when one.button.Button == SDLButton.SDL_BUTTON_LEFT:
                return ConvertMouseEvent(InputKind.PointerUp, one.button.x, one.button.y);
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                return new InputEvent(InputKind.Wheel, new Vector2(one.wheel.x, one.wheel.y));

            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                return ConvertFingerEvent(InputKind.PointerDown, one.tfinger);
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                return ConvertFingerEvent(InputKind.PointerMove, one.tfinger);
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                return ConvertFingerEvent(InputKind.PointerUp, one.tfinger);
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                return ConvertFingerEvent(InputKind.PointerCancel, one.tfinger);

            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(one.key):
                if (!one.key.repeat)
                    window.ToggleFullScreen();
                return null;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                return new InputEvent(InputKind.KeyDown, Text: SDL_GetKeyName(one.key.key) ?? "");
            case SDL_EventType.SDL_EVENT_KEY_UP:
                return new InputEvent(InputKind.KeyUp, Text: SDL_GetKeyName(one.key.key) ?? "");
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                return new InputEvent(InputKind.Text, Text: one.text.GetText() ?? "");

            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                hasFocus = one.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED;
                return new InputEvent(InputKind.Focus, IsOn: hasFocus);
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED when !isWindowMinimized:
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED when isWindowMinimized:
                isWindowMinimized = !isWindowMinimized;
                return new InputEvent(InputKind.Pause, IsOn: isWindowMinimized);
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED:
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                pictureArea = window.PictureAreaInPoints;
                pointerTrackers.ForEach(static tracker => tracker.OnWindowMoved());
                return null;
            case SDL_EventType.SDL_EVENT_QUIT:
                return new InputEvent(InputKind.Quit);
            default:
                return null;
        }
    }

    private InputEvent ConvertMouseEvent(InputKind kind, float x, float y) => CreatePointerEvent(kind, new Vector2(x, y), MouseIndex);

    private InputEvent ConvertFingerEvent(InputKind kind, SDL_TouchFingerEvent touch)
    {
        var index = fingerIds.IndexOf(touch.fingerID);
        if (index < 0)
            index = fingerIds.IndexOf(default);
        if (index < 0)
        {
            index = fingerIds.Count;
            fingerIds.Add(default);
            pointerTrackers.Add(new PointerTracker());
        }

        fingerIds[index] = kind is InputKind.PointerDown or InputKind.PointerMove ? touch.fingerID : default;
        return CreatePointerEvent(kind, new Vector2(touch.x * pictureArea.TargetWidth, touch.y * pictureArea.TargetHeight), index + 1);
    }

    private InputEvent CreatePointerEvent(InputKind kind, Vector2 point, int finger)
    {
        // SDL keeps only the last event about the window's place and size. Until that is read, it is unknown where the window was at this input.
        if (SDL_HasEvent((uint)SDL_EventType.SDL_EVENT_WINDOW_MOVED) || SDL_HasEvent((uint)SDL_EventType.SDL_EVENT_WINDOW_RESIZED))
            pointerTrackers[finger].OnWindowMoved();
        return new InputEvent(kind, pointerTrackers[finger].UpdatePosition(kind, pictureArea.ToPicturePoint(point)), finger);
    }

    private static bool IsFullScreenKey(in SDL_KeyboardEvent key)
        => key.key == SDL_Keycode.SDLK_F11 || (key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);
}
