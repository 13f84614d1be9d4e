namespace CommonGameModule.Debugger;

/// <summary>Lists the loaded objects of one class, the largest first. Yellow objects may be copies of another one.</summary>
public sealed class RuntimeMemoryInformationWindow<T>() : MemoryWindowBase(
    $"<b>{TypeName} Runtime Memory Information</b>", $"Take Sample for {TypeName}", $"<b>Please take sample for {TypeName} first.</b>")
    where T : class
{
    private const int ShowSampleCount = 300;
    private const float TypeColumnWidth = 240;
    private const float SizeColumnWidth = 80;

    private static readonly Row HeadingRow = new($"<b>{TypeName} Name</b>", "<b>Type</b>", "<b>Size</b>");

    private Row[] rows = [];

    private static string TypeName => typeof(T).Name;

    protected override string TakeSample()
    {
        var samples = LoadedObjects.Find<T>()
            .Select(static one => new ObjectSample(LoadedObjects.GetName(one), one.GetType().Name, LoadedObjects.GetSizeInBytes(one)))
            .OrderByDescending(static sample => sample.Size)
            .ThenBy(static sample => sample.Type, StringComparer.Ordinal).ThenBy(static sample => sample.Name, StringComparer.Ordinal).ToArray();

        // After the sorting equal samples are neighbours; all but the first of them count as copies.
        var copies = samples.Skip(1).Where((sample, i) => sample == samples[i]).ToHashSet<ObjectSample>(ReferenceEqualityComparer.Instance);
        rows = [HeadingRow, .. samples.Take(ShowSampleCount).Select(sample => CreateRow(sample, isCopy: copies.Contains(sample)))];

        var text = $"{samples.Length} {TypeName}s ({GetTotalSizeText(samples)}) obtained at {CurrentTimeText}";
        return copies.Count == 0 ? $"<b>{text}.</b>" : $"<b>{text}, while {copies.Count} {TypeName}s ({GetTotalSizeText(copies)}) might be duplicated.</b>";
    }

    protected override void DrawMemorySample()
    {
        // The first row is the heading, so there is nothing to show if it is the only one.
        if (rows.Length == 1)
            return;
        foreach (var row in rows)
            DrawRow(row.Name, row.Type, TypeColumnWidth, row.Size, SizeColumnWidth);
    }

    private static Row CreateRow(ObjectSample sample, bool isCopy)
    {
        var look = isCopy ? "<color=yellow>{0}</color>" : "{0}";
        return new Row(string.Format(look, sample.Name), string.Format(look, sample.Type), string.Format(look, GetByteLengthString(sample.Size)));
    }

    private static string GetTotalSizeText(IEnumerable<ObjectSample> samples) => GetByteLengthString(samples.Sum(static sample => sample.Size));

    private sealed record ObjectSample(string Name, string Type, long Size);

    private sealed record Row(string Name, string Type, string Size);
}
