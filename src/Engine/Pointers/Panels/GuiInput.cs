using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>Separates input for panels from input for the game. A press belongs to the panels from its beginning to its end if it began on a panel.</summary>
internal sealed class GuiInput(GuiTree tree, GuiTyping typing)
{
    private readonly List<InputEvent> panelEvents = [];
    private readonly List<InputEvent> gameEvents = [];
    private readonly List<int> heldFingerIds = [];
    private readonly List<string> heldTypingKeys = [];

    /// <summary>The input that belongs to panels.</summary>
    public InputState State { get; } = new();

    public bool HasMouseCapture => heldFingerIds.Contains(InputState.MouseFingerId);

    /// <summary>Takes the events that are meant for panels, and returns the others.</summary>
    public ReadOnlySpan<InputEvent> FilterEvents(ReadOnlySpan<InputEvent> events)
    {
        panelEvents.Clear();
        gameEvents.Clear();
        foreach (var one in events)
            RouteEvent(one);
        State.ProcessEvents(CollectionsMarshal.AsSpan(panelEvents));
        return CollectionsMarshal.AsSpan(gameEvents);
    }

    private void RouteEvent(in InputEvent one)
    {
        switch (one.Kind)
        {
            case InputKind.PointerDown:
                RoutePress(one);
                break;
            case InputKind.PointerMove when !heldFingerIds.Contains(one.FingerId):
            case InputKind.Focus:
                panelEvents.Add(one);
                gameEvents.Add(one);
                if (one is { Kind: InputKind.Focus, IsOn: false })
                    ForgetHeldInput();
                break;
            case InputKind.PointerMove:
                panelEvents.Add(one);
                break;
            case InputKind.PointerUp or InputKind.PointerCancel:
                (heldFingerIds.Remove(one.FingerId) ? panelEvents : gameEvents).Add(one);
                break;
            case InputKind.Wheel:
                (tree.FindFrontmost(State.HoverPosition) is null ? gameEvents : panelEvents).Add(one);
                break;
            case InputKind.KeyDown or InputKind.KeyUp:
                RouteKey(one);
                break;
            case InputKind.Text:
                (typing.FocusedField is null ? gameEvents : panelEvents).Add(one);
                break;
            default:
                gameEvents.Add(one);
                break;
        }
    }

    // Called when the window loses the focus: the releases of held fingers and keys will not arrive, so the panels forget them.
    private void ForgetHeldInput()
    {
        heldFingerIds.Clear();
        heldTypingKeys.Clear();
    }

    private void RoutePress(in InputEvent one)
    {
        typing.EndTyping();
        // The release of this finger's last press may have been lost. If the new press goes to the other side (panels or game),
        // the side that got the last one is told that it is over.
        var lost = new InputEvent(InputKind.PointerCancel, FingerId: one.FingerId);
        var wasOwn = heldFingerIds.Remove(one.FingerId);
        if (tree.FindFrontmost(InputState.ToLowerLeftOrigin(one.Position)) is null)
        {
            if (wasOwn)
                panelEvents.Add(lost);
            gameEvents.Add(one);
            return;
        }

        gameEvents.Add(lost);
        heldFingerIds.Add(one.FingerId);
        panelEvents.Add(one);
    }

    // A key that is pressed while the player types into a panel is kept from the game as long as it is held.
    private void RouteKey(in InputEvent one)
    {
        panelEvents.Add(one);
        if (one.Kind == InputKind.KeyUp)
            heldTypingKeys.Remove(one.Text);
        else if (typing.FocusedField is not null && !heldTypingKeys.Contains(one.Text))
            heldTypingKeys.Add(one.Text);
        if (!heldTypingKeys.Contains(one.Text))
            gameEvents.Add(one);
    }
}
