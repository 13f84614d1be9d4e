using System.Text;
using System.Text.Json;
using Ferrox.Net;

namespace Proj_pavik;

/// <content>The class of the saved record.</content>
public sealed partial class CloudSaveManager
{
    /// <summary>The record: all saved data of a player. The game saves it as compressed JSON with the text "#PAVIK1#" at the end.</summary>
    public sealed class CloudData_Save
    {
        public const string key = "#PAVIK1#";
        public const int key_len = 8;

        /// <summary>The version of the game with which the player began.</summary>
        public int CreateVersion;

        /// <summary>The version of the game that has saved the record.</summary>
        public int GameVersion;

        /// <summary>How many times the record was saved since the game was last updated.</summary>
        public int VersionSaveTime;

        /// <summary>The account to which the record belongs; empty before the first login.</summary>
        public string Account = "";

        /// <summary>The number of this version of the record, which <see cref="GameDataVersionMgr"/> counts for each account; -1 for none.</summary>
        public int DataVersion = -1;

        public SetData_Save? setData;
        public UserSaveData? userData;
        public DailyData_Save? dailyData;
        public PlayData_Save? playData;
        public TempSaveData? tempData;
        public CountdownSaveData? countdownData;

        /// <summary>The data of the explore mode, which are stored as a text within the record.</summary>
        public string ExploreSave = "";

        /// <summary>Reads a record. Returns null if there is no text, or if it is damaged.</summary>
        public static CloudData_Save? Create(string? text)
        {
            try
            {
                return string.IsNullOrEmpty(text) ? null : Read(text, static _ => { });
            }
            catch (Exception failure) when (IsCorruptionError(failure))
            {
                return null;
            }
        }

        /// <summary>Collects the data of all features.</summary>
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
            var json = JsonFieldSerializer.Write(this);
            ClearFeatureData();
            return Utils_GZipCompress.GZipCompressString(json) + key;
        }

        /// <summary>Counts the missions that the player has won, on all tracks.</summary>
        public int CountWonMissions()
            => playData?.stringIntKVList?.Count(static entry =>
                entry is { n: { } name, v: >= (int)MissionFinishState.Pass } && name.StartsWith(StrConst.P_M2, StringComparison.Ordinal)) ?? 0;

        /// <summary>Clears the data in this object. Between a load and a save, only the data classes of the features contain the player's data.</summary>
        internal void ClearFeatureData()
        {
            setData = null;
            userData = null;
            dailyData = null;
            playData = null;
            tempData = null;
            countdownData = null;
            ExploreSave = "";
            Account = "";
            DataVersion = -1;
        }

        /// <summary>Reads a record, also from plain JSON. <see cref="IsCorruptionError"/> recognises the exceptions for damaged texts.</summary>
        /// <param name="onInvalidValue">A callback for each value that is left out because it doesn't fit its field, such as a text for a number.</param>
        internal static CloudData_Save Read(string text, Action<string> onInvalidValue)
        {
            if (text.Length <= key_len)
                throw new InvalidDataException("The text is too short.");
            var isCompressed = text.EndsWith(key, StringComparison.Ordinal);
            var json = isCompressed ? Utils_GZipCompress.Decompress(Convert.FromBase64String(text[..^key_len])) : Encoding.UTF8.GetBytes(text);
            return JsonFieldSerializer.Read<CloudData_Save>(json, onInvalidValue) ?? throw new InvalidDataException("The text holds no record.");
        }

        internal static bool IsCorruptionError(Exception failure) => failure is FormatException or InvalidDataException or JsonException;
    }
}
