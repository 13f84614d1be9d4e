namespace Ferrox;

/// <summary>How the game is being played.</summary>
public enum MineGameModel
{
    None = 0,
    LevelModel = 1,
    InterminableModel = 2,
    PVPModel = 3,
    Customize = 4,
}
