namespace Proj_pavik;

/// <summary>Lets a <see cref="LargeDrawing"/> show whoever has a row in the tables. Ships' drawings are called like their icons, all others like the template in the row.</summary>
public static class DrawnRows
{
    /// <summary>Pales whoever the player doesn't have.</summary>
    public static readonly Color Absent = Color.FromBytes(100, 100, 100);

    private const string Ships = "Ships";
    private const string Wrecks = "Wrecks";
    private const string ShipIcon = "ship_";

    private static readonly Color Unmet = Color.FromBytes(10, 16, 48);

    public static void Show(this LargeDrawing drawing, ShipShowData ship, int star) => drawing.ShowShip(Ships, ship, star);

    public static void Show(this LargeDrawing drawing, Wingman wingman, int star) => drawing.Show($"Wingmen/{wingman.Prefab}", StarForm.Of(star));

    public static void Show(this LargeDrawing drawing, PilotShowConfig pilot) => drawing.Show($"Pilots/{pilot.PilotPic}");

    /// <summary>The same; pale and without light as long as the player doesn't have him.</summary>
    public static void Show(this LargeDrawing drawing, PilotShowConfig pilot, bool isOwned)
    {
        drawing.Show(pilot);
        (drawing.Color, drawing.Glow) = isOwned ? (Color.White, 1) : (Absent, 0);
    }

    /// <summary>As its stars have made it.</summary>
    public static void Show(this LargeDrawing drawing, HangarUnit unit)
    {
        if (unit.Look is ShipShowData ship)
            drawing.Show(ship, unit.Star);
        else if (unit.Look is Wingman wingman)
            drawing.Show(wingman, unit.Star);
    }

    /// <summary>Whoever is unlocked with that item, be it plans, pieces or badges, with all that he ever gets.</summary>
    public static void ShowOwnerOf(this LargeDrawing drawing, int part)
    {
        if (ShipShowDataDictionary.GetParamList().FirstOrDefault(row => row.unlockItem.FirstOrDefault() == part) is { } ship)
            drawing.Show(ship, int.MaxValue);
        else if (WingmanDictionary.GetParamList().FirstOrDefault(row => row.unlockItem.FirstOrDefault() == part) is { } wingman)
            drawing.Show(wingman, int.MaxValue);
        else if (PilotShowConfigDictionary.GetParamList().FirstOrDefault(row => row.UnlockItems.FirstOrDefault() == part) is { } pilot)
            drawing.Show(pilot);
    }

    /// <summary>Of enemies only bosses have one.</summary>
    public static void Show(this LargeDrawing drawing, EnemyConfig boss) => drawing.Show(boss.IsBoss == 1 ? $"Bosses/{boss.Prefab}" : "");

    /// <summary>Who waits in the boss's stage.</summary>
    public static void ShowBoss(this LargeDrawing drawing, BossInfo boss)
    {
        if (StageDictionary.GetParam(boss.id) is { } stage && StageBoss.Find(stage) is { } enemy)
            drawing.Show(enemy);
    }

    /// <summary>The same; of somebody who is still to be met there is only a shape with burning lamps.</summary>
    public static void ShowBoss(this LargeDrawing drawing, BossInfo boss, bool isMet)
    {
        drawing.Color = isMet ? Color.White : Unmet;
        drawing.ShowBoss(boss);
    }

    /// <summary>The ship that fights, or else the first of the line-up, with its stars.</summary>
    public static (ShipShowData? Ship, int Star) FindOwnShip()
    {
        var ship = StageDataManager.SourceShipID == 0 ? PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1) : StageDataManager.GetShipShowData();
        return (ship, ship is null ? 0 : PlayerShipControl.I.GetShipStar(ship.id));
    }

    /// <summary>The same ship, as its stars have made it.</summary>
    /// <param name="isWreck">Shows what is left of it.</param>
    public static void ShowOwnShip(this LargeDrawing drawing, bool isWreck = false)
    {
        if (FindOwnShip() is ({ } ship, var star))
            drawing.ShowShip(isWreck ? Wrecks : Ships, ship, star);
    }

    private static void ShowShip(this LargeDrawing drawing, string folder, ShipShowData ship, int star)
        => drawing.Show($"{folder}/{ship.icon.Replace(ShipIcon, "", StringComparison.Ordinal)}", StarForm.Of(star));
}
