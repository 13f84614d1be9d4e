/*
 * Named references from a prefab to its parts are looked up through OutletObjects for windows and
 * ModelOutlet for models. The objects are built from small XML texts, so that the names in them
 * can be compared with the results. Failed lookups give null instead of throwing, and for
 * OutletObjects the exact warnings are checked through the game's log.
 */
namespace Pavik.Game.Tests;

public sealed class OutletTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void OutletsAreFoundByName()
    {
        var panel = TestBundle.CreateObject("""
            <Object Name="Panel" Rect="stretch">
                <Object Name="Label" Outlet="words" Rect="top"> <Text/> </Object>
            </Object>
            """);
        var outlets = new OutletObjects(panel);
        Assert.Equal("Label", outlets.GetGameObject("words")!.Name);
        Assert.NotNull(outlets.GetComponen<Text>("words"));
        Assert.Null(outlets.GetComponen<Image>("words"));
        // Asking for a component that the named object lacks gives null without a warning; an
        // unknown name does warn.
        Assert.Empty(GetOutletWarnings());

        Assert.Null(outlets.GetComponen<Text>("nowhere"));
        // Disposing drops the names and the panel, which is why the later warning has empty
        // brackets, just as with a null panel.
        outlets.Dispose();
        Assert.Null(outlets.GetGameObject("words"));
        Assert.Null(new OutletObjects(null).GetGameObject("words"));
        _ = new OutletObjects(new SceneObject("bare"));
        // The order follows the calls above: unknown name, lookup after Dispose, null panel, and
        // the bare object, which warns as soon as it is wrapped.
        Assert.Equal(
            [
                "在[Panel]未找到GameObject对象,请在UIOutlet中设置:nowhere", "在[]未找到GameObject对象,请在UIOutlet中设置:words",
                "在[]未找到GameObject对象,请在UIOutlet中设置:words", "[bare]对象未挂载Outlet组件"
            ],
            GetOutletWarnings());
    }

    [Fact]
    public void ModelNodesAreFoundByName()
    {
        var ship = TestBundle.CreateObject("""
            <Object Name="Ship">
              <ModelOutlet> <OutletInfos NodeName="gun" transform="Gun"/> </ModelOutlet>
              <Object Name="Gun"> <SpriteRenderer/> </Object>
            </Object>
            """);
        var model = ship.GetComponent<ModelOutlet>()!;
        Assert.Equal("Gun", model.GetNode("gun")!.Name);
        Assert.NotNull(model.GetComponent<SpriteRenderer>("gun"));
        Assert.Null(model.GetComponent<SpriteRenderer>("engine"));
    }

    /// <summary>
    /// Cuts each line after its first closing bracket, which ends the log's own prefix; the
    /// brackets of the message itself stay.
    /// </summary>
    private IEnumerable<string> GetOutletWarnings()
        => game.LogLines.Where(static line => line.Contains("Outlet")).Select(static line => line[(line.IndexOf(']') + 1)..]);
}
