using Proj_pavik;

namespace Pavik.Players;

/// <summary>Holds out against the horde: it turns to the nearest enemy, and when enemies come too near, it flees to where the crowd is thinnest.</summary>
public sealed class HordePilot
{
    private const int Directions = 16;
    private const float Sight = 90;
    private const float TooNear = 26;
    private const float PixelsToTurn = 24;
    private const float PixelsToFlee = 400;

    private static readonly Vector2 Middle = new(540, 960);

    private readonly float[] crowd = new float[Directions];
    private bool isTouching;

    public InputEvent[] Play()
    {
        if (!StageConstData.CheckPlayerAbleControl() || StageDataManager.RuntimePlayer is not { shipAlive: ShipAliveEnum.Alive })
            return isTouching ? Release() : [];
        var begins = !isTouching;
        isTouching = true;
        return [new InputEvent(begins ? InputKind.Down : InputKind.Move, Middle + Choose() * new Vector2(1, -1))];
    }

    /// <summary>Where to hold the finger, measured from the middle of the screen.</summary>
    private Vector2 Choose()
    {
        Array.Clear(crowd);
        var ship = StageDataManager.GetPlayerPos().AsVector2();
        var (nearest, distance) = (Vector2.UnitY, Sight);
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy())
        {
            var way = enemy.GetPos().AsVector2() - ship;
            var length = way.Length();
            if (length >= Sight)
                continue;
            var turn = MathF.Atan2(way.Y, way.X) / MathF.Tau * Directions + Directions;
            crowd[(int)turn % Directions] += 1 - length / Sight;
            if (length < distance)
                (nearest, distance) = (way / Math.Max(length, 0.1f), length);
        }

        if (distance > TooNear)
            return nearest * PixelsToTurn;
        var best = 0;
        for (var i = 1; i < Directions; i++)
            if (Around(i) < Around(best))
                best = i;
        var (sin, cos) = MathF.SinCos((best + 0.5f) * MathF.Tau / Directions);
        return new Vector2(cos, sin) * PixelsToFlee;

        float Around(int i) => crowd[i] + (crowd[(i + 1) % Directions] + crowd[(i + Directions - 1) % Directions]) / 2;
    }

    private InputEvent[] Release()
    {
        isTouching = false;
        return [new InputEvent(InputKind.Up)];
    }
}
