/*
 * Sums up the loaded objects by class name when the base class's button calls TakeSample, and
 * keeps the result as records. DrawMemorySample draws these stored records, so the table stays as
 * it was at the last press until the next one.
 */
namespace CommonGameModule.Debugger;

/// <summary>Shows how many objects of each class are loaded, and how much memory they take.</summary>
public sealed class RuntimeMemorySummaryWindow()
    : MemoryWindowBase("<b>Runtime Memory Summary</b>", "Take Sample", "<b>Please take sample first.</b>")
{
    private const float CountColumnWidth = 120;
    private const float SizeColumnWidth = 120;

    private TypeRecord[] records = [];

    protected override string TakeSample()
    {
        var loaded = LoadedObjects.Find<object>();
        var all = new TypeRecord("", loaded.Count, loaded.Sum(LoadedObjects.GetSizeInBytes));
        // GetType().Name has no namespace, so classes that share a name share a record. Among
        // groups of equal total size, the one with fewer objects comes first.
        records =
        [
            .. loaded.GroupBy(static one => one.GetType().Name)
                .Select(static group => new TypeRecord(group.Key, group.Count(), group.Sum(LoadedObjects.GetSizeInBytes)))
                .OrderByDescending(static record => record.Size).ThenBy(static record => record.Count)
                .ThenBy(static record => record.Name, StringComparer.Ordinal),
        ];
        return $"<b>{all.CountText} Objects ({all.SizeText}) obtained at {CurrentTimeText}.</b>";
    }

    protected override void DrawMemorySample()
    {
        DrawRow("<b>Type</b>", "<b>Count</b>", CountColumnWidth, "<b>Size</b>", SizeColumnWidth);
        foreach (var record in records)
            DrawRow(record.Name, record.CountText, CountColumnWidth, record.SizeText, SizeColumnWidth);
    }

    private sealed record TypeRecord(string Name, int Count, long Size)
    {
        /// <summary>
        /// The texts are made once with the record, because the rows are drawn again and again.
        /// </summary>
        public string CountText { get; } = $"{Count}";

        public string SizeText { get; } = GetByteLengthString(Size);
    }
}
