namespace Proj_pavik.UI.MainMenu;

/// <summary>The players of a survival battle.</summary>
[StandIn("player versus player")]
public sealed class SurPvpMatchInfoUI : BaseUI, IMatchInfoUI
{
    public void UpdateMyScore(int score) { }

    public void UpdateEnemyScore(int score) { }

    public void UpdateMyShipHp(float percent) { }

    public void UpdateEnemyShipHp(float percent) { }

    public void UpdateMyFireLv(int level) { }

    public void UpdateEnemyFireLv(int level) { }

    public void Death_Left(float percent) { }

    public void Death_Right(float percent) { }
}
