namespace VexaSDK;

/// <summary>Writes the statistics of a desktop to the <see cref="ReportFile"/>. Events that count only once are written only once.</summary>
internal static class DesktopStatistics
{
    /// <param name="arguments">The event's name, then a label and a number, of which either may be missing.</param>
    /// <param name="unit">The name of the number in the report. If the arguments have no number, it is 1.</param>
    public static void ReportCount(object?[] arguments, string unit)
    {
        var label = GetLabel(arguments);
        var number = arguments[^1] as int? ?? 1;
        ReportFile.AddEvent((string)arguments[0]!, writer =>
        {
            if (label.Length > 0)
                writer.WriteString("label", label);
            writer.WriteNumber(unit, number);
        });
    }

    public static void ReportCountOnce(object?[] arguments)
    {
        if (ReportManager.Instance.CheckWebGLEventOnce($"{arguments[0]} {GetLabel(arguments)}"))
            ReportCount(arguments, "count");
    }

    /// <param name="arguments">The event's name, then its properties as JSON, if it has any.</param>
    public static void Report(object?[] arguments)
    {
        var properties = GetLabel(arguments);
        ReportFile.AddEvent((string)arguments[0]!, writer =>
        {
            if (properties.Length == 0)
                return;
            writer.WritePropertyName("properties");
            writer.WriteRawValue(properties);
        });
    }

    public static void ReportOnce(object?[] arguments)
    {
        if (ReportManager.Instance.CheckWebGLEventOnce((string)arguments[0]!))
            Report(arguments);
    }

    private static string GetLabel(object?[] arguments) => arguments.Length > 1 && arguments[1] is string label ? label : "";
}
