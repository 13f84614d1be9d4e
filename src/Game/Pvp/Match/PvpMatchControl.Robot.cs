namespace Proj_pavik;

/// <content>The robot that takes the place of whoever is missing.</content>
public sealed partial class PvpMatchControl
{
    /// <summary>Makes an opponent.</summary>
    public void ConfigRobot() { }

    /// <summary>The opponent is silent: a robot goes on in his place.</summary>
    public void SwitchEnemyToRobot()
    {
        IsRobot = true;
        ConfigRobotByEnemy();
    }

    private void ConfigRobotByEnemy() => EnemyCurHp = (long)(enemyHpPercent * ConfigMgr.Instance.constSettingConfig.PvpBaseHp / WholeHealth);
}
