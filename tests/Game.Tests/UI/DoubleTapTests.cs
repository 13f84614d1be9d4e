using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class DoubleTapTests : IDisposable
{
    private const int MostAlike = 3;

    // Buttons in the examples of these windows, of which the first that is paid for is tried.
    private static readonly (Type Window, string[] Buttons)[] Places =
    [
        (typeof(CallOfShipUI), ["Take", "Buy"]),
        (typeof(ConPackUI), ["Btn_Buy"]),
        (typeof(MilitaryRankUI), ["Rise"]),
        (typeof(ShipMegaEvolveUI), ["Charge"]),
        (typeof(ShopUI), ["Buy", "One", "Ten"]),
    ];

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TwoTapsPayOnce()
    {
        foreach (var (window, button) in Places.SelectMany(static place => place.Buttons.Select(button => (place.Window, button))))
        {
            var tried = from example in WindowExamples.Of(window)
                        from place in Enumerable.Range(0, MostAlike)
                        select (example, place, price: Pay(example, button, place, taps: 1));
            var (paid, at, price) = tried.First(static one => one.price.Length > 0);
            Assert.Equal($"{window.Name}, {button}: {price}", $"{window.Name}, {button}: {Pay(paid, button, at, taps: 2)}");
        }
    }

    private static int[] CountItems() => [.. STRItemDictionary.GetParamList().Select(static row => UserItemControl.I.GetItemNum(row.id))];

    /// <param name="place">Which of several buttons of that name.</param>
    /// <returns>What the taps have cost.</returns>
    private string Pay(WindowExample example, string button, int place, int taps)
    {
        // When boxes close, there may be a reward for having opened so many.
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        example.Prepare();
        // Enough for a second time.
        CallOfShipActControl.ShopTokenId.Hold(100);
        var window = example.Open()!;
        player.Game.Frame(10);
        example.Then?.Invoke(window);
        player.Game.Frame(example.Frames);
        var found = window.gameObject.GetComponentsInChildren<KitButton>().FindAll(shown => shown.Name == button && Finger.FindPlace(shown.SceneObject) is not null);
        var before = CountItems();
        if (place < found.Count)
            player.Game.Tap(found[place].SceneObject, taps);
        var paid = STRItemDictionary.GetParamList().Zip(before, CountItems()).Where(static item => item.Third < item.Second);
        var price = string.Join(", ", paid.Select(static item => $"{item.Second - item.Third} of {item.First.id}"));
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        player.Game.Frame(2);
        return price;
    }
}
