namespace Proj_pavik;

/// <content>Compares copies of the record: that of the server, earlier ones on this device, and the present one.</content>
public sealed partial class CloudSaveManager
{
    // The earlier copy that has replaced a lost record; empty if none was lost.
    private string restoredSaveText = "";

    protected override int ReadVersion(string text)
        => CloudData_Save.Create(text) is { } record && record.Account == GlobalData.LoginUserID ? record.DataVersion : -1;

    protected override string RemoveVersion(string text)
    {
        if (CloudData_Save.Create(text) is not { } record)
            return "";
        record.DataVersion = -1;
        restoredSaveText = JsonFieldSerializer.Write(record);
        return restoredSaveText;
    }

    protected override int GetPlayerProgress(string text) => CloudData_Save.Create(text)?.CountWonMissions() ?? -1;

    protected override bool IsServerDataUsable(string serverText)
    {
        if (serverText.Length == 0)
            return false;
        try
        {
            // The server's copy would replace the one on this device, so it is refused if even one of its values is damaged.
            CloudData_Save.Read(serverText, static failure => throw new InvalidDataException(failure));
            return true;
        }
        catch (Exception failure) when (CloudData_Save.IsCorruptionError(failure))
        {
            var key = DataKey + "_server";
            FileCryptoHelper.SaveLocalDataFile(key, serverText, AutoSyn);
            Log.Error("The game cannot read the server's copy of the player's record. "
                + $"It uses the copy on this device, and keeps the other as '{key}': {failure.Message}");
            return false;
        }
    }
}
