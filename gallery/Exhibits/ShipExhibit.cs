using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>One of the player's ships with the weapons of a level.</summary>
internal sealed class ShipExhibit(PlayerShip ship, int level) : TestBattleExhibit("Ships", ship.id)
{
    private const int FullPowerLevel = StageDataManager.PlayerLevelMax + 1;

    // The weapon levels at which the ship and its bullets change their looks.
    private static readonly int[] DisplayedWeaponLevels = [1, 4, 7, 10, FullPowerLevel];

    private const int FramesUntilArrived = 110;

    public static IEnumerable<ShipExhibit> All
        => from ship in PlayerShipDictionary.GetParamList()
           where ship.Star == 1
           from level in DisplayedWeaponLevels
           select new ShipExhibit(ship, level);

    protected override string Detail => $"{FerroxEntry.GetModule<LangModule>().Get(ship.Name)}, weapon level {level}";

    // The picture is taken when the first shots reach the enemy, which isn't destroyed yet at that moment.
    protected override IReadOnlyList<int> CaptureFrameNumbers => [45];

    protected override int[] ShipIds => [ship.id, 0, 0];

    protected override void ConfigureBattle() => TestBattle.ChooseEnemyTeam(TargetTeamId);

    protected override void OnEnemiesAppeared(Studio studio)
    {
        StageConstData.EnemyCanShoot = false;
        StopPlayerFireAndClearBullets();
        StageDataManager.AddOneLevel(level - 1);
        if (level == FullPowerLevel)
            StageDataManager.RuntimePlayer!.SwitchInfinitePower(true);
        studio.RunFrames(FramesUntilArrived);
        StageConstData.PlayerCanShoot = true;
    }
}
