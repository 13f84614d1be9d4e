namespace Proj_pavik.UI.MainMenu;

/// <summary>The health of the bosses in a battle.</summary>
[StandIn("battle screens")]
public sealed class BossHPUI : UIOrderBase
{
    public void AddEnemy(RunTimeShipData ship, EnemyConfig row) { }

    public void RemoveEnemy(RunTimeShipData ship) { }

    public void HideHP() { }
}
