namespace Ferrox.Net;

/// <summary>Which data has to be downloaded and which uploaded, so that the device and the account have the same data.</summary>
internal sealed record SyncPlan(List<string> DownloadKeys, List<string> UploadKeys)
{
    /// <summary>
    /// Compares the versions on the device and in the account. The copy with the higher version replaces the other one.
    /// If both copies have changed, the account's copy is downloaded, so that the data's manager can choose between them.
    /// </summary>
    /// <param name="local">The records of all synchronised data, even if it was never saved.</param>
    public static SyncPlan Create(IReadOnlyList<DataVersionRecord> local, IReadOnlyDictionary<string, int> cloud)
    {
        var plan = new SyncPlan([], []);
        foreach (var (key, version) in cloud)
        {
            var record = local.FirstOrDefault(record => record.dataKey == key);
            if (record is null || record.versionNumber < version || record.HasConflict(version))
                plan.DownloadKeys.Add(key);
            else if (record.versionNumber > version)
                plan.UploadKeys.Add(key);
        }

        plan.UploadKeys.AddRange(local.Select(static record => record.dataKey).Where(key => !cloud.ContainsKey(key)));
        return plan;
    }
}
