namespace Proj_pavik;

/// <content>What tells one copy of the record from another: the server's, an earlier one, and the one that is played.</content>
public sealed partial class CloudSaveManager
{
    // What took the place of a record that was lost.
    private string earlier = "";

    protected override int VersionIn(string text)
        => CloudData_Save.Create(text) is { } record && record.Account == GlobalData.LoginUserID ? record.DataVersion : -1;

    protected override string WithoutVersion(string text)
    {
        if (CloudData_Save.Create(text) is not { } record)
            return "";
        record.DataVersion = -1;
        return earlier = FieldJson.Write(record);
    }

    protected override int ProgressIn(string text) => CloudData_Save.Create(text)?.CountWins() ?? -1;

    protected override bool IsOfUse(string serverText)
    {
        if (serverText.Length == 0)
            return false;
        try
        {
            // It must be better than the one here, so nothing may be wrong with it.
            CloudData_Save.Read(serverText, static failure => throw new InvalidDataException(failure));
            return true;
        }
        catch (Exception failure) when (CloudData_Save.IsDamage(failure))
        {
            var key = DataKey + "_server";
            FileCryptoHelper.SaveLocalDataFile(key, serverText, AutoSyn);
            Log.Error($"The server's copy of the player's record cannot be read: {failure.Message} It is kept as '{key}', and the one on this device counts.");
            return false;
        }
    }
}
