using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests the hint that tells how to steer.</summary>
public sealed class SteeringHintTests
{
    private const int SecondMissionId = 1002;

    [Fact]
    public void TheSteeringHintDisappearsOnceThePlayerHasDragged()
    {
        using var player = new PlayerRun();
        var game = player.Game;
        HomeControl.I.EnterBattle(SecondMissionId, [], BattleMode.LevelMode);
        game.RunUntil(StageConstData.CheckPlayerAbleControl);
        game.RunFrames(120);
        var words = WindowActions.FindWindow<BattlePlayerStateUI>()!.Get("Node_Guide_Text");
        Assert.True(words.ActiveSelf);
        // The hint stands below the ship, so that the way ahead stays free.
        Assert.True(BattleCoordinates.ToInterfacePoint(StageDataManager.GetPlayerPos())!.Value.Y > words.Transform.Position.Y);

        game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(540, 1500)));
        game.RunFrames(1, new InputEvent(InputKind.PointerMove, new Vector2(600, 1500)));
        game.RunFrames(75);
        Assert.False(words.ActiveSelf);
    }
}
