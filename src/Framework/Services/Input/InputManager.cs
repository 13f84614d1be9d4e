/*
 * Turns the input state that is polled once per frame into calls of registered delegates. OnFrame
 * first handles the pointer, from the mouse on desktop and from touches elsewhere, and then the
 * key events. The mouse and a single finger share pointerPosition, pressPosition and the same
 * touch events, while two or more fingers take a separate path with their own events. MulTouchLen
 * carries the finger count from one frame to the next, and so decides when a gesture begins or
 * ends. The static add and remove methods change the one set of listeners that the instance holds.
 */
namespace Ferrox;

/// <summary>Calls the listeners for touches, the mouse and keys in each frame.</summary>
/// <remarks>A listener that was added twice is called twice, and has to be removed twice.</remarks>
public sealed class InputManager : Component
{
    /// <summary>If a touch ends nearer than this to its start, it is a click.</summary>
    public const int MoveStep = 50;

    /// <summary>
    /// The change in finger distance, in pixels, that counts as a scale of 1. The mouse wheel's
    /// delta is passed on without this division.
    /// </summary>
    private const float PixelsPerScale = 50;

    /// <summary>
    /// Keys in the order of their presses. KeyHold listeners receive this very list, so a listener
    /// that changes it also changes which keys count as held.
    /// </summary>
    private readonly List<string> heldKeys = [];
    /// <summary>
    /// Shutdown replaces the whole object, so removing a listener afterwards finds nothing and has
    /// no effect.
    /// </summary>
    private InputListeners listeners = new();
    /// <summary>
    /// The two lists swap roles in each frame with several touches, which avoids new allocations. A
    /// list given to listeners is therefore cleared and refilled two such frames later.
    /// </summary>
    private List<MulTouchData> touchList = [];
    private List<MulTouchData> previousTouchList = [];
    /// <summary>
    /// With the mouse, this only follows the cursor while the button is down or goes up, so MouseX
    /// and MouseY keep the last position between presses.
    /// </summary>
    private Vector2 pointerPosition;
    private Vector2 pressPosition;

    public static InputManager Instance => PersistentComponent<InputManager>.Instance;

    public float MouseX => pointerPosition.X;

    public float MouseY => pointerPosition.Y;

    /// <summary>The number of fingers on the screen.</summary>
    public int MulTouchLen { get; private set; }

    private static InputListeners Listeners => Instance.listeners;

    /// <summary>
    /// Delegates are immutable, so a listener that is added while its event is being called is
    /// first called the next time.
    /// </summary>
    public static void AddTouchBeginListener(OnTouchHandle listener) => Listeners.TouchBegin += listener;

    /// <summary>
    /// The listener has to equal the one that was added. A lambda must be kept in a variable for
    /// this, because writing it again creates a different delegate.
    /// </summary>
    public static void RemoveTouchBeginListener(OnTouchHandle listener) => Listeners.TouchBegin -= listener;

    public static void AddTouchHoldListener(OnTouchHandle listener) => Listeners.TouchHold += listener;

    public static void RemoveTouchHoldListener(OnTouchHandle listener) => Listeners.TouchHold -= listener;

    public static void AddTouchMoveListener(OnTouchHandle listener) => Listeners.TouchMove += listener;

    public static void RemoveTouchMoveListener(OnTouchHandle listener) => Listeners.TouchMove -= listener;

    public static void AddTouchEndListener(OnTouchHandle listener) => Listeners.TouchEnd += listener;

    public static void RemoveTouchEndListener(OnTouchHandle listener) => Listeners.TouchEnd -= listener;

    public static void AddClickListener(OnTouchHandle listener) => Listeners.Click += listener;

    public static void RemoveClickListener(OnTouchHandle listener) => Listeners.Click -= listener;

    public static void AddTouchDebugListener(OnTouchDebugHandle listener) => Listeners.TouchDebug += listener;

    public static void RemoveTouchDebugListener(OnTouchDebugHandle listener) => Listeners.TouchDebug -= listener;

    public static void AddMulTouchBeginListener(OnMulTouchHandle listener) => Listeners.MulTouchBegin += listener;

    public static void RemoveMulTouchBeginListener(OnMulTouchHandle listener) => Listeners.MulTouchBegin -= listener;

    public static void AddMulTouchHoldListener(OnMulTouchHandle listener) => Listeners.MulTouchHold += listener;

    public static void RemoveMulTouchHoldListener(OnMulTouchHandle listener) => Listeners.MulTouchHold -= listener;

    public static void AddMulTouchMoveListener(OnMulTouchHandle listener) => Listeners.MulTouchMove += listener;

    public static void RemoveMulTouchMoveListener(OnMulTouchHandle listener) => Listeners.MulTouchMove -= listener;

    public static void AddMulTouchEndListener(OnMulTouchEndHandle listener) => Listeners.MulTouchEnd += listener;

    public static void RemoveMulTouchEndListener(OnMulTouchEndHandle listener) => Listeners.MulTouchEnd -= listener;

    public static void AddScaleListener(OnScaleHandle listener) => Listeners.Scale += listener;

    public static void RemoveScaleListener(OnScaleHandle listener) => Listeners.Scale -= listener;

    public static void AddKeyDownListener(OnKeyHandle listener) => Listeners.KeyDown += listener;

    public static void RemoveKeyDownListener(OnKeyHandle listener) => Listeners.KeyDown -= listener;

    public static void AddKeyUpListener(OnKeyHandle listener) => Listeners.KeyUp += listener;

    public static void RemoveKeyUpListener(OnKeyHandle listener) => Listeners.KeyUp -= listener;

    public static void AddKeyHoldListener(OnKeyHoldHandle listener) => Listeners.KeyHold += listener;

    public static void RemoveKeyHoldListener(OnKeyHoldHandle listener) => Listeners.KeyHold -= listener;

    /// <summary>Forgets all listeners.</summary>
    public void Shutdown() => listeners = new InputListeners();

    protected override void OnCreated() => GameLifetime.DestroyAtEnd(SceneObject);

    protected override void OnFrame()
    {
        if (Runtime.Current.Device.Platform == PlatformKind.Desktop)
            ProcessMouse();
        else
            ProcessTouches(Input.Touches);
        foreach (var key in Input.KeyEvents)
            ProcessKey(key);
    }

    private void ProcessMouse()
    {
        // Kept before the update, because the difference between move and hold is whether the
        // position changed since the last frame.
        var previous = pointerPosition;
        // The frame of the release is included so that the click test and the end event use the
        // final position.
        if (Input.IsMouseDown || Input.MouseWentUp)
            pointerPosition = Input.MousePosition;
        if (Input.MouseWentDown)
        {
            pressPosition = pointerPosition;
            NotifyTouch(listeners.TouchBegin, "begin");
        }
        else if (Input.MouseWentUp)
        {
            // With the mouse, the click comes before the end event; for a finger it comes after.
            NotifyIfClicked();
            NotifyTouch(listeners.TouchEnd, "end");
        }
        else if (Input.IsMouseDown)
        {
            NotifyMoveOrHold(pointerPosition != previous);
        }

        NotifyScale(Input.WheelDelta);
    }

    private void ProcessTouches(IReadOnlyList<Touch> touches)
    {
        if (touches.Count == 1)
        {
            ProcessSingleTouch(touches[0]);
        }
        else if (touches.Count > 1)
        {
            ProcessMultiTouch(touches);
        }
        else if (MulTouchLen > 0)
        {
            // Reset before the call, so that listeners already read 0 and the next empty frame
            // does not call them again. A single finger also sets the count to 1, so this event
            // follows a simple tap too.
            MulTouchLen = 0;
            listeners.MulTouchEnd?.Invoke();
        }
    }

    private void ProcessSingleTouch(Touch touch)
    {
        MulTouchLen = 1;
        pointerPosition = touch.Position;
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                pressPosition = pointerPosition;
                NotifyTouch(listeners.TouchBegin, "begin");
                break;
            case TouchPhase.Ended:
                NotifyTouch(listeners.TouchEnd, "end");
                NotifyIfClicked();
                break;
            case TouchPhase.Moved or TouchPhase.Stationary:
                NotifyMoveOrHold(touch.Phase == TouchPhase.Moved);
                break;
        }
    }

    private void ProcessMultiTouch(IReadOnlyList<Touch> touches)
    {
        (touchList, previousTouchList) = (previousTouchList, touchList);
        // After the swap this is the older list; the previous frame's fingers stay in
        // previousTouchList for the pinch.
        touchList.Clear();
        var hasMoved = false;
        for (var i = 0; i < touches.Count; i++)
        {
            // Skipped fingers leave gaps in the ids: if the first of three touches has ended, the
            // ids are 1 and 2.
            if (touches[i].HasEnded)
                continue;
            touchList.Add(new MulTouchData(i, touches[i].Position.X, touches[i].Position.Y));
            hasMoved |= touches[i].Phase == TouchPhase.Moved;
        }

        // Has to be read before MulTouchLen is overwritten with the new count.
        var isNew = MulTouchLen < 2;
        MulTouchLen = touchList.Count;
        if (MulTouchLen < 2)
            return;
        // The first frame of a gesture calls MulTouchBegin and then also the move or hold event.
        if (isNew)
            listeners.MulTouchBegin?.Invoke(MulTouchLen, touchList);
        (hasMoved ? listeners.MulTouchMove : listeners.MulTouchHold)?.Invoke(MulTouchLen, touchList);
        // Only the first two fingers count. If their distance grows from 200 to 250 pixels, the
        // scale is 1. Both lists need two entries, or GetFingerDistance would throw.
        if (hasMoved && previousTouchList.Count > 1)
            NotifyScale((GetFingerDistance(touchList) - GetFingerDistance(previousTouchList)) / PixelsPerScale);
    }

    private void ProcessKey(KeyEvent key)
    {
        if (!key.IsDown)
        {
            // The released key leaves the list only after KeyUp, but before KeyHold. If A and B
            // are held and A is released, KeyHold gets only B.
            listeners.KeyUp?.Invoke(key.Key);
            heldKeys.Remove(key.Key);
        }
        else if (!heldKeys.Contains(key.Key))
        {
            heldKeys.Add(key.Key);
            listeners.KeyDown?.Invoke(key.Key);
        }

        // Runs once per key event. A repeated down event of a held key skips KeyDown and only
        // arrives here.
        if (heldKeys.Count > 0)
            listeners.KeyHold?.Invoke(heldKeys);
    }

    private void NotifyMoveOrHold(bool hasMoved)
    {
        if (hasMoved)
            NotifyTouch(listeners.TouchMove, "move");
        else
            NotifyTouch(listeners.TouchHold, "hold");
    }

    private void NotifyIfClicked()
    {
        // Compares only start and end, so a drag that returns to its start is still a click. A
        // shift by 30 and 40 pixels is exactly 50 away and is not.
        if (Vector2.Distance(pressPosition, pointerPosition) < MoveStep)
            NotifyTouch(listeners.Click, "click");
    }

    private void NotifyTouch(OnTouchHandle? listener, string what)
    {
        listener?.Invoke(pointerPosition.X, pointerPosition.Y);
        // The text is only built if there is a debug listener, but it is sent even if the event
        // itself has none.
        listeners.TouchDebug?.Invoke($"{what} {pointerPosition.X} {pointerPosition.Y}");
    }

    private void NotifyScale(float delta)
    {
        if (delta != 0)
            listeners.Scale?.Invoke(delta);
    }

    private static float GetFingerDistance(List<MulTouchData> touches)
        => Vector2.Distance(new Vector2(touches[0].x, touches[0].y), new Vector2(touches[1].x, touches[1].y));
}
