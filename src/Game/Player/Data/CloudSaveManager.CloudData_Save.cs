using System.Text;
using System.Text.Json;
using Ferrox.Net;

namespace Proj_pavik;

/// <content>The record and its text.</content>
public sealed partial class CloudSaveManager
{
    /// <summary>All that outlives a run of one player; saved as packed JSON with a mark at its end.</summary>
    public sealed class CloudData_Save
    {
        public const string key = "#PAVIK1#";
        public const int key_len = 8;

        /// <summary>The version with which the player began.</summary>
        public int CreateVersion;

        /// <summary>The version that wrote it.</summary>
        public int GameVersion;

        /// <summary>How often that version has written it.</summary>
        public int VersionSaveTime;

        /// <summary>Whose it is, by the number of the account; empty before any login.</summary>
        public string Account = "";

        /// <summary>Which version it is for that account, as <see cref="GameDataVersionMgr"/> counts them; -1 for none.</summary>
        public int DataVersion = -1;

        public SetData_Save? setData;
        public UserSaveData? userData;
        public DailyData_Save? dailyData;
        public PlayData_Save? playData;
        public TempSaveData? tempData;
        public CountdownSaveData? countdownData;

        /// <summary>The exploration's own text.</summary>
        public string ExploreSave = "";

        /// <summary>None when there is no text, or a damaged one.</summary>
        public static CloudData_Save? Create(string? text)
        {
            try
            {
                return string.IsNullOrEmpty(text) ? null : Read(text, static _ => { });
            }
            catch (Exception failure) when (IsDamage(failure))
            {
                return null;
            }
        }

        /// <summary>Gathers everything from the stores.</summary>
        /// <returns>The text to save.</returns>
        public string SaveRuntime(int version)
        {
            setData = SetDataManager.Instance.OnSave();
            userData = UserDataManager.Instance.OnSave();
            dailyData = DailyDataManager.Instance.OnSave();
            playData = PlayDataManager.Instance.OnSave();
            tempData = TempDataManager.Instance.OnSave();
            countdownData = CountdownManager.Instance.OnSave();
            GameVersion = version;
            VersionSaveTime++;
            ExploreSave = ExploreDataManager.ExploreSave;
            var json = FieldJson.Write(this);
            DropParts();
            return Utils_GZipCompress.GZipCompressString(json) + key;
        }

        /// <summary>How many missions are won, on every track.</summary>
        public int CountWins()
            => playData?.stringIntKVList?.Count(static entry => entry is { n: { } name, v: >= (int)MissionFinishState.Pass } && name.StartsWith(StrConst.P_M2, StringComparison.Ordinal)) ?? 0;

        /// <summary>Between a load and a save only the stores hold what the player has.</summary>
        internal void DropParts()
        {
            (setData, userData, dailyData) = (null, null, null);
            (playData, tempData, countdownData) = (null, null, null);
            (ExploreSave, Account, DataVersion) = ("", "", -1);
        }

        /// <summary>Plain JSON is a record too. What it throws for a damaged text <see cref="IsDamage"/>.</summary>
        /// <param name="onUnfitting">Is told of each value that is left out, because it does not fit.</param>
        internal static CloudData_Save Read(string text, Action<string> onUnfitting)
        {
            if (text.Length <= key_len)
                throw new InvalidDataException("It is too short.");
            var json = text.EndsWith(key, StringComparison.Ordinal) ? Utils_GZipCompress.Decompress(Convert.FromBase64String(text[..^key_len])) : Encoding.UTF8.GetBytes(text);
            return FieldJson.Read<CloudData_Save>(json, onUnfitting) ?? throw new InvalidDataException("It is empty.");
        }

        internal static bool IsDamage(Exception failure) => failure is FormatException or InvalidDataException or JsonException;
    }
}
