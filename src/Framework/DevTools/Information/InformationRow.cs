namespace CommonGameModule.Debugger;

/// <summary>A line of information: its title, and a function that finds its value. If the function returns null, the line is not shown.</summary>
public sealed record InformationRow(string Title, Func<object?> GetValue)
{
    /// <summary>Finds the value only once, for values that never change but take time to find.</summary>
    public static InformationRow CreateCachedRow(string title, Func<object?> find)
    {
        object? found = null;
        return new InformationRow(title, () => found ??= find());
    }

    /// <summary>Creates lines whose value never changes.</summary>
    public static IEnumerable<InformationRow> CreateConstantRows(object value, params string[] titles)
        => titles.Select(title => new InformationRow(title, () => value));

    public string? GetValueText()
    {
        try
        {
            return GetValue()?.ToString();
        }
        catch (FerroxException failure)
        {
            return failure.Message;
        }
    }
}
