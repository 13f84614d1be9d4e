namespace CommonGameModule.Debugger;

/// <summary>Lines of information under one heading, with the values that were read last.</summary>
public sealed class InformationSection(string title, InformationRow[] rows)
{
    private readonly string?[] values = new string?[rows.Length];

    public string Heading { get; } = $"<b>{title}</b>";

    public int RowCount => rows.Length;

    /// <summary>The title and the value of the line with this index. If the value is null, the line is not shown.</summary>
    public (string Title, string? Value) this[int index] => (rows[index].Title, values[index]);

    public void RefreshValues()
    {
        for (var i = 0; i < rows.Length; i++)
            values[i] = rows[i].GetValueText();
    }
}
