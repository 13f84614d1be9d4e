using Proj_pavik;

namespace Pavik.Players;

/// <summary>Plays battles by touches: it drags the ship with a finger, and taps offers away.</summary>
public abstract class Pilot(DelayedVision eyes)
{
    /// <summary>Where the ship rests: low on the field, so that there is time to see what comes.</summary>
    protected static readonly Vector2 HomePosition = new(0, -62);

    private const float PixelsPerUnit = 10;

    private readonly OfferDismisser offerDismisser = new();
    private Vector2 fingerPosition;
    private bool isTouchingScreen;

    /// <summary>A pilot that can win that battle.</summary>
    public static Pilot CreateFor(Mission mission, DelayedVision eyes)
        => BattleStarter.GetMode(mission) == BattleMode.RS_Maze ? new MazePilot(eyes) : new Bot(eyes);

    /// <summary>The pilot's input for this frame.</summary>
    public InputEvent[] GetNextInput()
    {
        var sights = eyes.Observe();
        if (GlobalConstData.IsPause || !StageConstData.CheckPlayerAbleControl() || !StageDataManager.PlayerTrans.IsAlive())
            return isTouchingScreen ? LiftFinger() : offerDismisser.GetNextInput();
        var ship = StageDataManager.PlayerTrans.Position.AsVector2();
        var step = ChooseFingerMovement(ship, sights);
        fingerPosition = isTouchingScreen ? fingerPosition + step : ship;
        var kind = isTouchingScreen ? InputKind.PointerMove : InputKind.PointerDown;
        isTouchingScreen = true;
        var fromTopLeft = new Vector2(fingerPosition.X + GlobalConstData.MoveRectSize.X, GlobalConstData.MoveRectSize.Y - fingerPosition.Y);
        return [new InputEvent(kind, fromTopLeft * PixelsPerUnit)];
    }

    /// <summary>How far the finger goes in this frame.</summary>
    protected abstract Vector2 ChooseFingerMovement(Vector2 ship, List<SeenObject> sights);

    private InputEvent[] LiftFinger()
    {
        isTouchingScreen = false;
        return [new InputEvent(InputKind.PointerUp)];
    }
}
