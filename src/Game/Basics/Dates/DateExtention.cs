namespace Proj_pavik;

/// <summary>Extension methods that turn dates into seconds since 1970.</summary>
public static class DateExtention
{
    /// <inheritdoc cref="DateTools.ConvertDateTimeToLong_Local"/>
    public static long ToTimestampLong_Local(this DateTime date) => DateTools.ConvertDateTimeToLong_Local(date);

    /// <inheritdoc cref="DateTools.ConvertDateTimeToLong_UTC"/>
    public static long ToTimestampLong_UTC(this DateTime date) => DateTools.ConvertDateTimeToLong_UTC(date);
}
