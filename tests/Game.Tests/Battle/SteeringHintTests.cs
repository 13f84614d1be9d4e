using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests the hint that tells how to steer.</summary>
public sealed class SteeringHintTests
{
    private const int SecondMission = 1002;

    [Fact]
    public void TheSteeringHintDisappearsOnceThePlayerHasDragged()
    {
        using var player = new PlayerRun();
        var game = player.Game;
        HomeControl.I.EnterBattle(SecondMission, [], BattleMode.LevelMode);
        game.FrameUntil(StageConstData.CheckPlayerAbleControl);
        game.Frame(120);
        var words = WindowHands.Find<BattlePlayerStateUI>()!.Get("Node_Guide_Text");
        Assert.True(words.ActiveSelf);
        // The hint stands below the ship, so that the way ahead stays free.
        Assert.True(BattleCoordinates.ToInterface(StageDataManager.GetPlayerPos())!.Value.Y > words.Transform.Position.Y);

        game.Frame(1, new InputEvent(InputKind.Down, new Vector2(540, 1500)));
        game.Frame(1, new InputEvent(InputKind.Move, new Vector2(600, 1500)));
        game.Frame(75);
        Assert.False(words.ActiveSelf);
    }
}
