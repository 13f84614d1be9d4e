namespace Pavik.Bench;

/// <summary>Measures how a player's progress is saved with its version, from the text to the disk.</summary>
internal static class SaveBenchmark
{
    private const int RecordLength = 200_000;

    public static Action Prepare()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "saves");
        _ = new Runtime(new RuntimeOptions { Seed = 1, DataFolder = folder });
        var record = new string('x', RecordLength);
        var version = 0;
        return () => FileManager.Instance.SaveAtomically(() =>
        {
            FileCryptoHelper.SaveGameDataFile(Path.Combine(folder, "Record.txt"), record);
            FileCryptoHelper.SaveGameDataFile(Path.Combine(folder, "Version.txt"), $"{++version}");
        });
    }
}
