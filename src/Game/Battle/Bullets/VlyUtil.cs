using System.Diagnostics.CodeAnalysis;

namespace Proj_pavik;

/// <summary>Helper functions for all bullets and weapons: angles and targets. 0 degrees point up, 90 left.</summary>
public static class VlyUtil
{
    private const float FullCircleDegrees = 360;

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

        /// <summary>The same time step in each frame, calculated from the refresh rate of the display or the target frame rate.</summary>
        FIXED_DELTA_TIME = 2,
    }

    /// <summary>Returns the angle of a bullet in a fan: the first flies in the middle, the next one left of it, then one right of it, and so on.</summary>
    public static float GetShiftedAngle(int wayIndex, float baseAngle, float betweenAngle)
        => wayIndex % 2 == 0 ? baseAngle - wayIndex / 2 * betweenAngle : baseAngle + (wayIndex + 1) / 2 * betweenAngle;

    /// <summary>Returns the same angle as a number from 0 to 360.</summary>
    public static float GetNormalizedAngle(float angle)
    {
        if (angle is >= 0 and <= FullCircleDegrees)
            return angle;
        var rest = angle % FullCircleDegrees;
        return rest < 0 || rest == 0 && angle > 0 ? rest + FullCircleDegrees : rest;
    }

    /// <summary>Returns the shorter turn from one angle to another, from -180 to 180 degrees.</summary>
    public static float GetAngleDifference(float from, float to)
    {
        var turn = GetNormalizedAngle(to - from);
        return turn > 180 ? turn - 360 : turn;
    }

    /// <summary>Turns one angle towards another, the shorter way round, and returns the new angle.</summary>
    /// <param name="most">The largest turn, in degrees.</param>
    public static float TurnTowards(float from, float to, float most) => from + Math.Clamp(GetAngleDifference(from, to), -most, most);

    /// <summary>Returns the direction from one object to another, or 0 if one of them is missing.</summary>
    public static float GetAngleFromTwoPosition(Transform? from, Transform? to, AXIS axisMove)
        => from.IsAlive() && to.IsAlive() ? GetAngle(from.Position, to.Position, axisMove) : 0;

    /// <summary>Returns a living ship of the side that the tag names: a random one, the nearest one, or otherwise the first.</summary>
    public static Transform? GetTransformFromTagName(string tagName, bool randomSelect, bool nearestSelect, Transform from)
    {
        if (tagName == GlobalConst.PlayerTag)
            return StageDataManager.PlayerTrans is { } player && IsTargetable(player) ? player : null;
        var enemies = Stage_EnemyControl.GetAliveEnemy();
        if (tagName != GlobalConst.EnemyTag || enemies.Count == 0)
            return null;
        if (randomSelect)
            return enemies[Randomness.Shared.Range(0, enemies.Count)].Transform;
        return nearestSelect ? FindNearest(enemies, from.Position) : enemies[0].Transform;
    }

    /// <summary>Returns whether weapons can still aim at a target. A ship that has ended is inactive, because it is back in its pool.</summary>
    internal static bool IsTargetable([NotNullWhen(true)] Transform? target) => target.IsAlive() && target.SceneObject.ActiveInHierarchy;

    /// <summary>Returns the direction from one point to another, as an angle from 0 to 360.</summary>
    internal static float GetAngle(Vector3 from, Vector3 to, AXIS axisMove)
    {
        var way = to - from;
        var ahead = axisMove == AXIS.X_AND_Z ? way.Z : way.Y;
        return GetNormalizedAngle(float.RadiansToDegrees(MathF.Atan2(ahead, way.X)) - 90);
    }

    private static Transform FindNearest(List<ShipView_Enemy> enemies, Vector3 from)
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
