namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows both players while they fly, the own one on the left; each mode of matches has such a window.</summary>
public interface IMatchInfoUI
{
    void UpdateMyScore(int score);

    void UpdateEnemyScore(int score);

    void UpdateMyShipHp(float percent);

    void UpdateEnemyShipHp(float percent);

    void UpdateMyFireLv(int level);

    void UpdateEnemyFireLv(int level);

    /// <summary>Marks the player as fallen when there is no health left.</summary>
    void Death_Left(float percent);

    /// <summary>The same for the opponent.</summary>
    void Death_Right(float percent);
}
