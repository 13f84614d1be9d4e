using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>One of the player's ships with the weapons of a level.</summary>
internal sealed class ShipExhibit(PlayerShip ship, int level) : TrialExhibit("Ships", ship.id)
{
    // Each brings another weapon, and the last one all of them in full.
    private static readonly int[] TellingLevels = [1, 4, 7, 11];

    private const int FramesOfArrival = 110;

    public static IEnumerable<ShipExhibit> All
        => from ship in PlayerShipDictionary.GetParamList()
           where ship.Star == 1
           from level in TellingLevels
           select new ShipExhibit(ship, level);

    protected override string Detail => $"{FerroxEntry.GetModule<LangModule>().Get(ship.Name)}, weapon level {level}";

    // By then the first shots arrive, and the enemy still stands.
    protected override IReadOnlyList<int> Moments => [45];

    protected override int[] Ships => [ship.id, 0, 0];

    protected override void Choose() => TestBattle.Choose(Target);

    protected override void Begin(Studio studio)
    {
        StageConstData.EnemyCanShoot = false;
        HoldPlayersFire();
        StageDataManager.AddOneLevel(level - 1);
        studio.Run(FramesOfArrival);
        StageConstData.PlayerCanShoot = true;
    }
}
