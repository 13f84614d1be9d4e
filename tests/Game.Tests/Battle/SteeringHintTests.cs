using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>What a battle says about steering.</summary>
public sealed class SteeringHintTests
{
    private const int SecondMission = 1002;

    [Fact]
    public void TheHintToDragBesideTheShipGoesOnceThePlayerHasDragged()
    {
        using var player = new PlayerRun();
        var game = player.Game;
        HomeControl.I.EnterBattle(SecondMission, [], BattleMode.LevelMode);
        game.FrameUntil(StageConstData.CheckPlayerAbleControl);
        game.Frame(120);
        var words = WindowHands.Find<BattlePlayerStateUI>()!.Get("Node_Guide_Text");
        Assert.True(words.ActiveSelf);
        // Below the ship, whose way stays free.
        Assert.True(BattleScreen.ToInterface(StageDataManager.GetPlayerPos())!.Value.Y > words.Transform.Position.Y);

        game.Frame(1, new InputEvent(InputKind.Down, new Vector2(540, 1500)));
        game.Frame(1, new InputEvent(InputKind.Move, new Vector2(600, 1500)));
        game.Frame(75);
        Assert.False(words.ActiveSelf);
    }
}
