/*
 * Steers the ship in horde battles by holding a finger at an offset from the middle of the screen.
 * Each frame, GetNextInput sends the offset that ChooseFingerOffset works out from the enemies in
 * sight. isTouchingScreen carries over between frames, so a touch begins once, then moves, and is
 * lifted once when control is lost.
 */
using Proj_pavik;

namespace Pavik.Players;

/// <summary>Holds out against the horde: it turns to the nearest enemy, and when enemies come too near, it flees to where the crowd is thinnest.</summary>
public sealed class HordePilot
{
    private const int DirectionCount = 16;
    private const float SightDistance = 90;
    private const float FleeDistance = 26;
    private const float TurnDragPixels = 24;
    private const float FleeDragPixels = 400;

    private static readonly Vector2 ScreenCenter = new(540, 960);

    private readonly float[] crowdByDirection = new float[DirectionCount];
    private bool isTouchingScreen;

    public InputEvent[] GetNextInput()
    {
        if (!StageConstData.CheckPlayerAbleControl() || StageDataManager.RuntimePlayer is not { shipAlive: ShipAliveEnum.Alive })
            return isTouchingScreen ? LiftFinger() : [];
        var begins = !isTouchingScreen;
        isTouchingScreen = true;
        // Screen heights grow downwards, so Y is flipped.
        return [new InputEvent(begins ? InputKind.PointerDown : InputKind.PointerMove, ScreenCenter + ChooseFingerOffset() * new Vector2(1, -1))];
    }

    /// <summary>Where to hold the finger, measured from the middle of the screen.</summary>
    private Vector2 ChooseFingerOffset()
    {
        Array.Clear(crowdByDirection);
        var ship = StageDataManager.GetPlayerPos().AsVector2();
        // With no enemy in sight these defaults remain, and the finger points straight up.
        var (nearest, distance) = (Vector2.UnitY, SightDistance);
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy())
        {
            var way = enemy.GetPos().AsVector2() - ship;
            var length = way.Length();
            if (length >= SightDistance)
                continue;
            // Atan2 gives -8 to 8 sectors; adding 16 keeps the number positive, so the cast rounds
            // down. Straight down is -4 + 16 = 12.
            var turn = MathF.Atan2(way.Y, way.X) / MathF.Tau * DirectionCount + DirectionCount;
            crowdByDirection[(int)turn % DirectionCount] += 1 - length / SightDistance;
            if (length < distance)
                (nearest, distance) = (way / Math.Max(length, 0.1f), length);
        }

        if (distance > FleeDistance)
            return nearest * TurnDragPixels;
        var best = 0;
        for (var i = 1; i < DirectionCount; i++)
            if (GetCrowdAround(i) < GetCrowdAround(best))
                best = i;
        // The half aims at the middle of the sector, which for sector 0 is 11.25 degrees.
        var (sin, cos) = MathF.SinCos((best + 0.5f) * MathF.Tau / DirectionCount);
        return new Vector2(cos, sin) * FleeDragPixels;

        // Neighbours count half, so a gap beside a crowd is less attractive.
        float GetCrowdAround(int i)
            => crowdByDirection[i] + (crowdByDirection[(i + 1) % DirectionCount] + crowdByDirection[(i + DirectionCount - 1) % DirectionCount]) / 2;
    }

    private InputEvent[] LiftFinger()
    {
        isTouchingScreen = false;
        return [new InputEvent(InputKind.PointerUp)];
    }
}
