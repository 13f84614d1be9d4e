using System.Diagnostics.CodeAnalysis;

namespace Proj_pavik;

/// <summary>Words and angles that all bullets and weapons share. 0 degrees point up, 90 left.</summary>
public static class VlyUtil
{
    private const float FullCircle = 360;

    /// <summary>The planes in which bullets move.</summary>
    public enum AXIS
    {
        X_AND_Y = 0,
        X_AND_Z = 1,
    }

    /// <summary>The clocks that bullets can follow.</summary>
    public enum TIME
    {
        DELTA_TIME = 0,
        UNSCALED_DELTA_TIME = 1,

        /// <summary>The same step each frame, by the rate of the display.</summary>
        FIXED_DELTA_TIME = 2,
    }

    /// <summary>The angles of a fan: the middle, then one to the left and one to the right, and so on.</summary>
    public static float GetShiftedAngle(int wayIndex, float baseAngle, float betweenAngle)
        => wayIndex % 2 == 0 ? baseAngle - wayIndex / 2 * betweenAngle : baseAngle + (wayIndex + 1) / 2 * betweenAngle;

    /// <summary>From 0 to 360.</summary>
    public static float GetNormalizedAngle(float angle)
    {
        if (angle is >= 0 and <= FullCircle)
            return angle;
        var rest = angle % FullCircle;
        return rest < 0 || rest == 0 && angle > 0 ? rest + FullCircle : rest;
    }

    /// <summary>How far it is from one angle to another the shorter way, from -180 to 180.</summary>
    public static float GetTurn(float from, float to)
    {
        var turn = GetNormalizedAngle(to - from);
        return turn > 180 ? turn - 360 : turn;
    }

    /// <summary>The angle after a turn the shorter way.</summary>
    /// <param name="most">Of the turn, in degrees.</param>
    public static float TurnTowards(float from, float to, float most) => from + Math.Clamp(GetTurn(from, to), -most, most);

    /// <summary>0 when there is no target.</summary>
    public static float GetAngleFromTwoPosition(Transform? from, Transform? to, AXIS axisMove)
        => from.IsAlive() && to.IsAlive() ? GetAngle(from.Position, to.Position, axisMove) : 0;

    /// <summary>A living ship of the side that the tag names: the first, unless any or the nearest is asked for.</summary>
    public static Transform? GetTransformFromTagName(string tagName, bool randomSelect, bool nearestSelect, Transform from)
    {
        if (tagName == GlobalConst.PlayerTag)
            return StageDataManager.PlayerTrans is { } player && IsInPlay(player) ? player : null;
        var enemies = Stage_EnemyControl.GetAliveEnemy();
        if (tagName != GlobalConst.EnemyTag || enemies.Count == 0)
            return null;
        if (randomSelect)
            return enemies[Randomness.Shared.Range(0, enemies.Count)].Transform;
        return nearestSelect ? Nearest(enemies, from.Position) : enemies[0].Transform;
    }

    /// <summary>Whether a target can still be aimed at: ships that have gone rest in their pool.</summary>
    internal static bool IsInPlay([NotNullWhen(true)] Transform? target) => target.IsAlive() && target.SceneObject.ActiveInHierarchy;

    /// <summary>From 0 to 360.</summary>
    internal static float GetAngle(Vector3 from, Vector3 to, AXIS axisMove)
    {
        var way = to - from;
        var ahead = axisMove == AXIS.X_AND_Z ? way.Z : way.Y;
        return GetNormalizedAngle(float.RadiansToDegrees(MathF.Atan2(ahead, way.X)) - 90);
    }

    private static Transform Nearest(List<ShipView_Enemy> enemies, Vector3 from)
    {
        var nearest = enemies[0].Transform;
        var least = float.PositiveInfinity;
        foreach (var enemy in enemies)
        {
            var distance = Vector3.DistanceSquared(enemy.Transform.Position, from);
            if (distance >= least)
                continue;
            (nearest, least) = (enemy.Transform, distance);
        }

        return nearest;
    }
}
