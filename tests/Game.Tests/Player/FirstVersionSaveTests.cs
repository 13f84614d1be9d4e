using System.IO.Compression;
using Pavik.LocalService.Tests;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests whole data folders that version 1.0.0 has left. They can't be made again, and every later version has to read them.</summary>
public sealed class FirstVersionSaveTests
{
    // A time shortly after the last save, so that nothing new is due yet.
    private static readonly DateTime ReturnTime = new(2026, 12, 31, 10, 14, 0, DateTimeKind.Utc);

    /// <param name="hasAccount">Whether the player has an account. It belongs to a service on the same machine, whose data is in the same folder.</param>
    /// <param name="isLost">Whether the device has lost the record since then, so that only the service has it.</param>
    [Theory]
    [InlineData("Owner", false, false)]
    [InlineData("Midway", true, false)]
    [InlineData("Midway", true, true)]
    public async Task ASaveOfTheFirstVersionIsLoadedCompletely(string name, bool hasAccount, bool isLost)
    {
        await using var service = await TestService.Start(settings =>
        {
            ExtractZip(name, settings.DataFolder);
            return settings with { DataFolder = Path.Combine(settings.DataFolder, "Service"), Clock = new StoppedClock(ReturnTime) };
        });
        using var player = new PlayerRun(ReturnTime, UnpackSave, hasAccount ? service : null);
        Assert.Equal(hasAccount, !LoginControl.IsOffLine());
        AssertTotalsKept();
        player.CloseAndRestart();
        AssertTotalsKept();
        // Version 1.0.0 never gave the player this free box, so the player must be able to open it now.
        Assert.True(StoreControl.I.IsBoxFree(SupplyType.Ultimate));
        Assert.Empty(player.Game.Errors);

        void UnpackSave()
        {
            var folder = Runtime.Current.Options.DataFolder;
            ExtractZip(name, folder);
            if (isLost)
                Directory.Delete(Path.Combine(folder, "LocalFile", "Proj_pavik"), recursive: true);
        }

        // Beside each folder lies a text file with the totals that version 1.0.0 counted after a start with the same data. Further totals may have been added.
        void AssertTotalsKept()
        {
            TempDataManager.Instance.ObtainSaveData();
            var has = CountTotals();
            Assert.All(
                File.ReadLines(GetSavedFilePath(name + ".txt")),
                total => Assert.Equal(total, $"{total.Split('=')[0]}={has.GetValueOrDefault(total.Split('=')[0])}"));
        }
    }

    private static string GetSavedFilePath(string file) => Path.Combine(AppContext.BaseDirectory, "Player", "FirstVersionSaves", file);

    private static void ExtractZip(string name, string folder) => ZipFile.ExtractToDirectory(GetSavedFilePath(name + ".zip"), folder, overwriteFiles: true);

    private static Dictionary<string, string> CountTotals()
    {
        var progress = PlayDataManager.Instance;
        var totals = PlayerTotals.CountAll();
        // Version 1.0.0 had no goals, so the rewards for goals are subtracted before the totals are compared.
        foreach (var goal in GameHistoryDictionary.GetParamList().Where(static goal => GameHistoryControl.GetGoalState(goal) == TaskState.Claimed))
        {
            var name = PlayerTotals.GetShortName(STRItemDictionary.GetParam(goal.reward[0])!.Name);
            totals[name] = $"{int.Parse(totals[name]) - goal.reward[1]}";
        }

        totals["missions"] = $"{CareerSimulator.Missions.Count(mission => progress.GetStarCount(mission) > 0)}";
        totals["stars"] = $"{CareerSimulator.Missions.Sum(progress.GetStarCount)}";
        totals["rewards"] = $"{CareerSimulator.Missions.Count(mission => progress.HasCanGetRwd(mission.id))}";
        totals["ladder"] = $"{NewInfinityControl.I.GetNIMaxLevel()}";
        totals["lane"] = $"{progress.GetTotalPassLevelCount()}";
        // Only mails from the time of version 1.0.0 are counted, because newer mails bring what this version still owed the player.
        var endOfThatTime = new DateTimeOffset(ReturnTime).ToUnixTimeMilliseconds();
        totals["mails"] = $"{TempDataManager.Instance.GetUserMailData().Values.Count(mail => mail.timeCreated < endOfThatTime)}";
        totals["name"] = UserDataManager.Instance.UserNickName;
        totals["picture"] = $"{UserDataManager.Instance.GetUserAvatar()}";
        totals["vibration"] = $"{GlobalData.Vibration}";
        foreach (var choice in (string[])["Music_", "Sound_", "TouchCheck"])
            totals[choice] = $"{SetDataManager.Instance.GetData(choice)}";
        return totals;
    }
}
