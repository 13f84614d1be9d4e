namespace CommonGameModule.Debugger;

/// <summary>A line of information: its title, and how its value is found; without a value it is left out.</summary>
public sealed record InformationRow(string Title, Func<object?> Find)
{
    /// <summary>For what stays as it is and costs something to find out.</summary>
    public static InformationRow Once(string title, Func<object?> find)
    {
        object? found = null;
        return new InformationRow(title, () => found ??= find());
    }

    /// <summary>Lines whose value never changes.</summary>
    public static IEnumerable<InformationRow> Always(object value, params string[] titles)
        => titles.Select(title => new InformationRow(title, () => value));

    public string? ReadText()
    {
        try
        {
            return Find()?.ToString();
        }
        catch (FerroxException failure)
        {
            return failure.Message;
        }
    }
}
