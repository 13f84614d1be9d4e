namespace Proj_pavik;

/// <summary>
/// Shows ships, wingmen, pilots and bosses in a <see cref="LargeDrawing"/> by their rows.
/// The drawing of a ship has the name of its icon, all others that of the template in the row.
/// </summary>
public static class LargeDrawingExtensions
{
    /// <summary>The colour of ships, wingmen and pilots that the player doesn't have.</summary>
    public static readonly Color UnownedColor = Color.FromBytes(100, 100, 100);

    private const string ShipsFolder = "Ships";
    private const string WrecksFolder = "Wrecks";
    private const string ShipIconPrefix = "ship_";

    private static readonly Color UnmetBossColor = Color.FromBytes(10, 16, 48);

    public static void Show(this LargeDrawing drawing, ShipShowData ship, int star) => drawing.ShowShip(ShipsFolder, ship, star);

    public static void Show(this LargeDrawing drawing, Wingman wingman, int star)
        => drawing.Show($"Wingmen/{wingman.Prefab}", StarAppearance.GetAppearanceNumber(star));

    public static void Show(this LargeDrawing drawing, PilotShowConfig pilot) => drawing.Show($"Pilots/{pilot.PilotPic}");

    /// <summary>Shows a pilot; pale and without lights if the player doesn't have this pilot.</summary>
    public static void Show(this LargeDrawing drawing, PilotShowConfig pilot, bool isOwned)
    {
        drawing.Show(pilot);
        (drawing.Color, drawing.Glow) = isOwned ? (Color.White, 1) : (UnownedColor, 0);
    }

    /// <summary>Shows a ship or wingman in the form that it has with its present stars.</summary>
    public static void Show(this LargeDrawing drawing, HangarUnit unit)
    {
        if (unit.AppearanceRow is ShipShowData ship)
            drawing.Show(ship, unit.Star);
        else if (unit.AppearanceRow is Wingman wingman)
            drawing.Show(wingman, unit.Star);
    }

    /// <summary>Shows the ship, wingman or pilot that is unlocked with this item (plans, pieces or badges), in the last form.</summary>
    public static void ShowUnitUnlockedBy(this LargeDrawing drawing, int part)
    {
        if (ShipShowDataDictionary.GetParamList().FirstOrDefault(row => row.unlockItem.FirstOrDefault() == part) is { } ship)
            drawing.Show(ship, int.MaxValue);
        else if (WingmanDictionary.GetParamList().FirstOrDefault(row => row.unlockItem.FirstOrDefault() == part) is { } wingman)
            drawing.Show(wingman, int.MaxValue);
        else if (PilotShowConfigDictionary.GetParamList().FirstOrDefault(row => row.UnlockItems.FirstOrDefault() == part) is { } pilot)
            drawing.Show(pilot);
    }

    /// <summary>Shows a boss; for other enemies, which have no drawing, shows nothing.</summary>
    public static void Show(this LargeDrawing drawing, EnemyConfig boss) => drawing.Show(boss.IsBoss == 1 ? $"Bosses/{boss.Prefab}" : "");

    /// <summary>Shows a boss of the boss challenge.</summary>
    public static void ShowBoss(this LargeDrawing drawing, BossInfo boss)
    {
        if (StageDictionary.GetParam(boss.id) is { } stage && StageBoss.Find(stage) is { } enemy)
            drawing.Show(enemy);
    }

    /// <summary>Shows a boss of the boss challenge; if the player hasn't met it yet, only as a dark shape with lit lamps.</summary>
    public static void ShowBoss(this LargeDrawing drawing, BossInfo boss, bool isMet)
    {
        drawing.Color = isMet ? Color.White : UnmetBossColor;
        drawing.ShowBoss(boss);
    }

    /// <summary>Finds the ship that fights at present or, outside of battles, the first ship of the line-up, with its stars.</summary>
    public static (ShipShowData? Ship, int Star) FindOwnShip()
    {
        var ship = StageDataManager.SourceShipID == 0 ? PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1) : StageDataManager.GetShipShowData();
        return (ship, ship is null ? 0 : PlayerShipControl.I.GetShipStar(ship.id));
    }

    /// <summary>Shows the ship of <see cref="FindOwnShip"/> in the form that it has with its stars.</summary>
    /// <param name="isWreck">Whether the ship is shown as a wreck.</param>
    public static void ShowOwnShip(this LargeDrawing drawing, bool isWreck = false)
    {
        if (FindOwnShip() is ({ } ship, var star))
            drawing.ShowShip(isWreck ? WrecksFolder : ShipsFolder, ship, star);
    }

    private static void ShowShip(this LargeDrawing drawing, string folder, ShipShowData ship, int star)
        => drawing.Show($"{folder}/{ship.icon.Replace(ShipIconPrefix, "", StringComparison.Ordinal)}", StarAppearance.GetAppearanceNumber(star));
}
