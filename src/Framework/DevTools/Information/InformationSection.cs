namespace CommonGameModule.Debugger;

/// <summary>Lines of information under one heading, with their values as of the last look.</summary>
public sealed class InformationSection(string title, InformationRow[] rows)
{
    private readonly string?[] values = new string?[rows.Length];

    public string Heading { get; } = $"<b>{title}</b>";

    public int Count => rows.Length;

    /// <summary>No value leaves the line out.</summary>
    public (string Title, string? Value) this[int index] => (rows[index].Title, values[index]);

    public void Look()
    {
        for (var i = 0; i < rows.Length; i++)
            values[i] = rows[i].ReadText();
    }
}
