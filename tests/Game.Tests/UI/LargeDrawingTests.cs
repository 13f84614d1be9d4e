/*
 * Checks that LargeDrawing builds ships, pilots, wingmen and bosses from layers, and shows them
 * only while its object is active. Loading takes several frames, so a test calls Show and then
 * lets time pass, either with RunLoaders or by waiting for the first child. Two of the tests first
 * start the whole game, because they need its tables and the player's ships.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class LargeDrawingTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ALargeDrawingShowsItsLayersOnlyWhileActive()
    {
        var drawing = new SceneObject("ship", hasRect: true).AddComponent<LargeDrawing>();
        drawing.Show("Ships/Kestrel", form: 2);
        RunLoaders();
        // The names come in the order of the children, so this checks the order of the layers as
        // well as their presence.
        Assert.Equal(["engines", "hull2", "hull1", "lamps"], GetShownLayerNames());

        drawing.Show("Ships/Kestrel");
        // No loader runs in between, so the other form of a ship already on display must appear at
        // once.
        Assert.Contains("hull3", GetShownLayerNames());
        drawing.Show("Pilots/Bo");
        // The second call comes before the first has loaded. Only the layers of the last drawing
        // may appear, however the loads end.
        drawing.Show("Pilots/Oda");
        RunLoaders();
        Assert.Equal(["back", "body", "face", "collar", "hair", "lampsOfHead"], GetShownLayerNames());

        drawing.SceneObject.SetActive(false);
        game.RunFrames();
        Assert.Empty(GetShownLayerNames());
        drawing.SceneObject.SetActive(true);
        // The object goes inactive again while its layers may still be loading; a load that ends
        // later must neither show them nor log an error.
        drawing.SceneObject.SetActive(false);
        RunLoaders();
        Assert.Empty(GetShownLayerNames());
        Assert.Empty(game.Errors);

        IEnumerable<string> GetShownLayerNames()
            => drawing.SceneObject.GetComponentsInChildren<Image>().Where(static layer => layer.Enabled).Select(static layer => layer.SceneObject.Name);
    }

    [Fact]
    public void EveryShipWingmanPilotAndBossHasADrawing()
    {
        GameStart.Begin();
        game.RunUntilHome();
        var shown = new SceneObject("somebody", hasRect: true).AddComponent<LargeDrawing>();
        foreach (var ship in ShipShowDataDictionary.GetParamList())
            ShowAndWait(() => shown.Show(ship, star: 1));
        foreach (var wingman in WingmanDictionary.GetParamList())
            ShowAndWait(() => shown.Show(wingman, star: 1));
        foreach (var pilot in PilotShowConfigDictionary.GetParamList())
            ShowAndWait(() => shown.Show(pilot));
        // Only rows with IsBoss set to 1 are asked for a drawing; other enemies have no part in
        // this check.
        foreach (var boss in EnemyConfigDictionary.GetParamList().Where(static row => row.IsBoss == 1))
            ShowAndWait(() => shown.Show(boss));
        ShowAndWait(() => shown.ShowOwnShip(isWreck: true));
        Assert.Empty(game.Errors);

        void ShowAndWait(Action show)
        {
            shown.Show("");
            show();
            // A drawing counts as shown once it has a child. Load errors are gathered in
            // game.Errors and checked once after all rows.
            game.RunUntil(() => shown.Transform.ChildCount > 0);
        }
    }

    [Fact]
    public void TheOwnShipDrawingFollowsTheLeadingShip()
    {
        GameStart.Begin();
        game.RunUntilHome();
        var shown = new SceneObject("own", hasRect: true).AddComponent<LargeDrawing>();
        shown.SceneObject.AddComponent<OwnShipView>();
        game.RunFrames();
        var before = shown.DrawingPath;
        // A ship that the player doesn't own can't be the leading one, so the path is sure to
        // change.
        var other = ShipShowDataDictionary.GetParamList().First(static ship => !PlayerShipControl.I.CheckOwnShip(ship.id));
        // The ship is unlocked before it takes the leading place, so the line-up never holds a
        // ship that isn't owned.
        PlayerShipControl.I.UnlockShip(other.id, star: 1, level: 1);
        PlayerShipControl.I.SetBattleShipId(GlobalConst.SetShip1, other.id);
        game.RunFrames();
        Assert.NotEqual(before, shown.DrawingPath);
        // An icon named "ship_kestrel" gives the path "Ships/kestrel".
        Assert.Equal(other.icon.Replace("ship_", "Ships/"), shown.DrawingPath);
    }

    /// <summary>
    /// Each round updates the resource module and then runs frames, so that loads which depend on
    /// earlier ones can follow. Ten rounds are a fixed limit, not a wait for the end.
    /// </summary>
    private void RunLoaders()
    {
        for (var i = 0; i < 10; i++)
        {
            FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
            game.RunFrames();
        }
    }
}
