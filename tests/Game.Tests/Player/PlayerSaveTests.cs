using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class PlayerSaveTests
{
    [Fact]
    public void WhatAPlayerHasSurvivesTheProgram()
    {
        using var player = new PlayerRun();
        UserDataManager.Instance.UserNickName = "Ada \"星\"";
        UserDataManager.Instance.RunTimeData.userItem_EncryptList[1001] = 77;
        SetDataManager.Instance.SetData("Music_", 1);
        ExploreDataManager.ExploreSave = "far";
        for (var i = 0; i < 10; i++)
            player.Return(TimeSpan.FromDays(1));
        Assert.Equal(("Ada \"星\"", 77, 1, "far", 2000), (UserDataManager.Instance.UserNickName, UserDataManager.Instance.RunTimeData.userItem_EncryptList[1001],
            SetDataManager.Instance.GetData("Music_"), ExploreDataManager.ExploreSave, CloudSaveManager.Instance.CreateVersion));
        Assert.Empty(player.Game.Errors);
    }
}
