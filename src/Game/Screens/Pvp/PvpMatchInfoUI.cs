namespace Proj_pavik.UI.MainMenu;

/// <summary>The two players of a ranked battle.</summary>
[StandIn("player versus player")]
public sealed class PvpMatchInfoUI : UIOrderBase, IMatchInfoUI
{
    public void UpdateMyScore(int score) { }

    public void UpdateEnemyScore(int score) { }

    public void UpdateMyShipHp(float percent) { }

    public void UpdateEnemyShipHp(float percent) { }

    public void UpdateMyFireLv(int level) { }

    public void UpdateEnemyFireLv(int level) { }

    public void Death_Left(float percent) { }

    public void Death_Right(float percent) { }

    public void UpdateMyWave(int wave) { }

    public void UpdateEnemyWave(int wave) { }
}
