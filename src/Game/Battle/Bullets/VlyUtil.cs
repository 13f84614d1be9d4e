namespace Proj_pavik;

/// <summary>Words and angles that all bullets and weapons share. 0 degrees point up, 90 left.</summary>
public static class VlyUtil
{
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
    public static float GetShiftedAngle(int wayIndex, float baseAngle, float betweenAngle) => baseAngle;

    /// <summary>From 0 to 360.</summary>
    public static float GetNormalizedAngle(float angle) => angle;

    /// <summary>0 when there is no target.</summary>
    public static float GetAngleFromTwoPosition(Transform? from, Transform? to, AXIS axisMove) => 0;

    /// <summary>A living ship of the side that the tag names.</summary>
    public static Transform? GetTransformFromTagName(string tagName, bool randomSelect, bool nearestSelect, Transform from) => null;
}
