using Proj_pavik.UI.MainMenu;

namespace Pavik.Players;

/// <summary>Closes the offers of a battle by taps, or takes one of their buffs if they can't be closed.</summary>
public sealed class OfferDismisser
{
    // The frames to wait between two taps, because windows need time to open, and to close after a tap.
    private const int FramesBetweenTaps = 30;

    private int frameCount;

    public InputEvent[] GetNextInput()
    {
        if (FerroxEntry.GetModule<UIModule>().GetUI<BattleBuffUI>() is not { isInstance: true } offer
            || offer.gameObject.GetComponentsInChildren<Button>() is not [.., var last])
            return [];
        frameCount++;
        return (frameCount % FramesBetweenTaps) switch
        {
            FramesBetweenTaps - 2 => [new InputEvent(InputKind.PointerDown, GetButtonScreenPosition(last))],
            FramesBetweenTaps - 1 => [new InputEvent(InputKind.PointerUp)],
            _ => [],
        };
    }

    private static Vector2 GetButtonScreenPosition(Button button)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        button.SceneObject.RectTransform.GetWorldCorners(corners);
        var place = FerroxEntry.GetModule<UIModule>().UICamera!.WorldToScreen((corners[0] + corners[2]) / 2);
        return new Vector2(place.X, Screen.Height - place.Y);
    }
}
