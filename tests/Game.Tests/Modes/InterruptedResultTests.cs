using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>The program ends while the result of a battle stands on the screen.</summary>
public sealed class InterruptedResultTests : IDisposable
{
    private const int Mission = 1001;
    private const int Gold = 1001;

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(Mission, false)]
    [InlineData(100001, true)]
    [InlineData(200001, true)]
    [InlineData(170001, true)]
    [InlineData(190001, true)]
    [InlineData(210001, true)]
    [InlineData(220001, true)]
    [InlineData(230001, true)]
    public void WhatABattleHasBroughtIsSavedBeforeItIsTaken(int stage, bool isWon)
    {
        End(stage, isWon);
        var saved = CloudSaveManager.CloudData_Save.Create(FileCryptoHelper.ReadLocalDataFile(nameof(CloudSaveManager), isOfUser: true))!;
        Assert.Equal(Read(PlayDataManager.Instance.OnSave()), Read(saved.playData!));
        Assert.Equal(
            TempDataManager.Instance.GetMyTempPackages().Select(static package => (package.mItemID, package.mItemNum)),
            saved.tempData!.userTempPackageList!.Select(static package => (package.mItemID, package.mItemNum)));

        // Time goes on, and enemies still fall.
        static IEnumerable<(string, int)> Read(PlayData_Save progress)
            => progress.stringIntKVList!.Where(static entry => entry.n is not ("OnlineTime" or "B_KillEnemyCount")).Select(static entry => (entry.n, entry.v));
    }

    [Fact]
    public void TheNextStartPaysWhatWaited()
    {
        End(Mission, isWon: true);
        var loot = TempDataManager.Instance.GetMyTempPackages().Where(static package => package.mItemID == Gold).Sum(static package => package.mItemNum);
        var gold = UserItemControl.I.GetItemNum(Gold);
        player.StartAgain(static () => Arrival.IsOver);
        Assert.True(loot > 0);
        Assert.Equal((gold + loot, MissionFinishState.Pass), (UserItemControl.I.GetItemNum(Gold), PlayDataManager.Instance.GetMissionFinishState(Mission)));
        Assert.DoesNotContain(TempDataManager.Instance.GetMyTempPackages(), static package => package.mItemID == Gold);
    }

    private void End(int stage, bool isWon)
    {
        BattleEntry.Enter(MissionDictionary.GetParam(stage)!);
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        MsgDispatcher.SendMessage(isWon ? MyGlobalEventType.OnModel_Pass : MyGlobalEventType.OnModel_Fail);
        // In some modes an offer of the battle still stands before the result.
        var offers = new OfferTap();
        for (var frame = 0; frame < 300; frame++)
            player.Game.Frame(1, offers.Play());
    }
}
