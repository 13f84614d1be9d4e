/*
 * Gives the player just enough stars for the first level of the star collection, then checks the
 * added damage and the window that shows the progress. The stars are recorded per mission, so the
 * total has to be refreshed before level and damage are read.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class StarPowerTests : IDisposable
{
    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void CollectedStarsAddDamageAndAreShownInTheirWindow()
    {
        var first = StarCollectDictionary.GetParamList()[0];
        var damage = PlayerPropertiesManager.Instance.GetAll(force: true).AtkAddPlus;
        // Three stars per mission: a first level at 30 stars would take 10 missions.
        foreach (var mission in MissionDictionary.GetParamList().Where(static row => row.M == 1).Take(first.star / 3))
            PlayDataManager.Instance.SetMissionStarInfo(mission, EvaluateInfo.BuildMissionEva(mission.id).Select(static star => (star.type, 1)));
        StarCollectControl.I.RefreshTotalStar();
        Assert.Equal(
            (first.star, 1, damage + 10),
            (StarCollectControl.I.TotalStar, StarCollectControl.I.GetCurrentStarLevel(), PlayerPropertiesManager.Instance.GetAll(force: false).AtkAddPlus));

        player.Game.PressEntryInGroup("CommenEnterItem", "Btn_StarCollect");
        player.Game.RunUntil(static () => WindowActions.FindWindow<StarCollectUI>() is not null);
        var window = WindowActions.FindWindow<StarCollectUI>()!;
        // Nothing is collected yet towards the second level. With levels at 30 and 75 stars, the
        // progress would read "0/45".
        Assert.Equal(
            ("1", $"0/{StarCollectDictionary.GetParamList()[1].star - first.star}"),
            (window.Get<Text>("Txt_StarCollect").Content, window.Get<Text>("Txt_Jindu").Content));
        player.Game.Press<StarCollectUI>("Btn_Close");
        player.Game.RunUntil(static () => WindowActions.FindWindow<StarCollectUI>() is null);
        Assert.Empty(player.Game.Errors);
    }
}
