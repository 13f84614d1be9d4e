namespace Ferrox.Net;

/// <summary>Which data goes which way, so that device and account hold the same afterwards.</summary>
internal sealed record DataTransfers(List<string> DownloadKeys, List<string> UploadKeys)
{
    /// <summary>The higher version wins. Where both have changed, the data's owner chooses, and needs the account's copy for that.</summary>
    /// <param name="local">Of all data that is kept in step, whether it was ever saved or not.</param>
    public static DataTransfers Decide(IReadOnlyList<DataVersionRecord> local, IReadOnlyDictionary<string, int> cloud)
    {
        var transfers = new DataTransfers([], []);
        foreach (var (key, version) in cloud)
        {
            var record = local.FirstOrDefault(record => record.dataKey == key);
            if (record is null || record.versionNumber < version || record.HasParted(version))
                transfers.DownloadKeys.Add(key);
            else if (record.versionNumber > version)
                transfers.UploadKeys.Add(key);
        }

        transfers.UploadKeys.AddRange(local.Select(static record => record.dataKey).Where(key => !cloud.ContainsKey(key)));
        return transfers;
    }
}
